import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { CardNavigation, ProductCardProps } from '@/screens/products';
import type { Id, ProductMini } from '@/store/models';
import type { DynamicSection } from './types';

type FromCards = Pick<ProductCardProps, 'isZennoMember' | 'isWish' | 'updateCart' | 'customA2CEvent' | 'customWishEvent' | 'attributionToken'>;

export type BestSellerBlockSecondProps = FromCards & {
  /** Read once, when the rail is created: a new list needs a new rail (another `key`). */
  data?: ProductMini[] | null;
  /** Shows the first products of `collectionData` instead. */
  isCollection?: boolean;
  collectionData?: { id?: Id | null; name?: string; displayTitle?: string } | null;
  sectionItem?: DynamicSection | null;
  title?: string;
  page?: string;
  sectionIndex?: number | null;
  /** Leaves out what is not in stock. */
  hideOos?: boolean;
  hideMore?: boolean;
  seeAll?: () => void;
  backgroundColor?: string;
  /** The cards hand their presses to the rail, which opens the product. */
  handleOnPressOutside?: boolean;
  /** Such a press also reports a product view. */
  customProdView?: boolean;
  /** Two columns instead of a row. */
  isVertical?: boolean;
  /** The rail stands in a sheet of similar products. */
  similarModal?: boolean;
  handleCloseSimilarModal?: () => void;
  customStyles?: StyleProp<ViewStyle>;
  scrollStyles?: StyleProp<ViewStyle>;
  navigation?: CardNavigation;
  route?: { params?: object };
};

export function BestSellerBlockSecond(_props: BestSellerBlockSecondProps) {
  return <View />;
}
