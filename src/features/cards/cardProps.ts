import type { LayoutChangeEvent } from 'react-native';
import type { CtaStyle } from '@/config/ctaStatics';
import type { CartItem, Id, ProductMini } from '@/records';

/** The props of both cards: where in the app the card is, for test ids and reports, and its callbacks. */
export type CardContextProps = {
  /** The screen's route. Its `collectionTitle` is reported when the product is added to the wishlist. */
  route?: { params?: object };

  /** For test ids and for the reports of cart and wishlist. */
  page?: string;
  sectionIndex?: number | null;
  /** The card's position in its list. */
  index?: number;
  pageName?: string;
  sectionName?: string;
  collectionId?: Id | null;
  collectionName?: string | null;
  /** Identifies the recommendation or the search that the product came from. */
  attributionToken?: string | null;
  /** Names of extra events to report when the product is added to the cart or to the wishlist. */
  customA2CEvent?: string | null;
  customWishEvent?: string | null;
  /** Marks the product as personalised when it is added to the wishlist. */
  isPersonalised?: boolean;

  /** Called whenever the card is pressed. */
  handleOnPress?: () => void;
  /** Instead of opening the product's page, the card calls `onPress` with whether the product is personalised. */
  handleOnPressOutside?: boolean;
  onPress?: (isPersonalised: boolean) => void;

  /** `checkOos` checks the stock when the card appears. If there is none, `hideOos` hides the card and calls `onOos`. */
  checkOos?: boolean;
  hideOos?: boolean;
  onOos?: () => void;

  /** Called with the cart's line after an add. `fromWishlist` tells that the product was also removed from the wishlist. */
  updateCart?: (line: CartItem, fromWishlist?: boolean) => void;
};

type CommonCardProps = CardContextProps & {
  item: ProductMini;
  /** The width that is available for the card. The card itself is a little narrower. */
  width?: number;
  smallMargin?: number;
  hideRating?: boolean;
  /** The section's own style for the cart button. */
  dynamicAddToCartStyles?: { styles?: CtaStyle | null } | null;
  isZennoMember?: boolean;
};

export type ProductCardProps = CommonCardProps & {
  leftMargin?: number;
  /** The margin on the right of every other card. */
  additionalMargin?: number;
  /** The look of cards in listings. */
  enableCollectionStyles?: boolean;
  fullWidth?: boolean;
  hideCartButton?: boolean;
  hideImage?: boolean;
  isLoading?: boolean;
  /** Set it to false to show when the sale ends and how soon the piece arrives. */
  hideSaleEnd?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;

  /** Shows several pictures to swipe through. With `autoScroll` they also scroll by themselves. */
  showCarousel?: boolean;
  autoScroll?: boolean;
  /** For `autoScroll`: how many steps, and the milliseconds between two. */
  scrollLoops?: number;
  scrollTimeOut?: number;

  /** The card is in the wishlist. */
  wishMode?: boolean;
  removeFromWish?: () => void;
  /** Adding the product to the cart also removes it from the wishlist. */
  isWish?: boolean;
  onAddToCart?: () => void;
  /** The product is known to be out of stock, without a check. */
  isOos?: boolean;

  /** An offer after an order: the button buys it at once. */
  afterSellItem?: boolean;

  /** The card is in the box builder. */
  buildBoxMode?: boolean;
  builBoxTitle?: string;
  isSelected?: boolean;
  handleAddToBox?: (line: CartItem, isFromBox: boolean | undefined, stock: number) => void;
};

export type NewProductCardProps = CommonCardProps & {
  /** The look of products that belong to a celebrity's video. */
  celebProdMode?: boolean;
};
