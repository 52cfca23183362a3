import { View } from 'react-native';
import type { PageSection } from '@/api/home';
import type { CardNavigation, ProductCardProps } from '@/screens/products';
import type { Id, ProductMini } from '@/store/models';

export type DynamicHomeContentProps = {
  /** The page as the server sent it. While it is null, what is drawn stays. */
  data?: readonly PageSection[] | null;
  /** Names the page in test ids and reports. */
  pageName?: string;
  /** The owner's route, to which a product page returns. */
  navigationPageName?: string;
  navigation?: CardNavigation;
  route?: { params?: object };
  /** Whether the owner's screen is in front. */
  inFocus?: boolean;
  addonItems?: ProductMini[];
  addonTitle?: string;
  wishlistItems?: ProductMini[];
  updateCart?: ProductCardProps['updateCart'];
  /** Product rails leave out what is not in stock. */
  removeOos?: boolean;
  collectionId?: Id | null;
  handleShowProducts?: (filter: Record<string, unknown>, titles: string[], isEmpty: boolean) => void;
  initialNewFilterState?: string[] | null;
  afterSellData?: object | null;
  showAfterSell?: boolean | null;
  onTimeout?: () => void;
};

export function DynamicHomeContent(_props: DynamicHomeContentProps) {
  return <View />;
}
