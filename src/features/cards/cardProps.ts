import type { LayoutChangeEvent } from 'react-native';
import type { CtaStyle } from '@/config/ctaStatics';
import type { CartItem, Id, ProductMini } from '@/records';

/** What an owner tells both cards about the place they stand in, and what it wants to hear. */
export type CardOwnerProps = {
  /** Without one the card uses the screen around it. */
  /** The screen's route: its `collectionTitle` goes into the wishlist's reports. */
  route?: { params?: object };

  /** For test ids and for the reports of cart and wishlist. */
  page?: string;
  sectionIndex?: number | null;
  /** The position in the owner's list. */
  index?: number;
  pageName?: string;
  sectionName?: string;
  collectionId?: Id | null;
  collectionName?: string | null;
  /** Names the recommendation or search that brought the product. */
  attributionToken?: string | null;
  /** Further events on an add to the cart and to the wishlist. */
  customA2CEvent?: string | null;
  customWishEvent?: string | null;
  /** A product saved to the wishlist from here is marked personalised. */
  isPersonalised?: boolean;

  /** Called at every press of the card. */
  handleOnPress?: () => void;
  /** The card opens nothing and calls `onPress` with whether the product is personalised. */
  handleOnPressOutside?: boolean;
  onPress?: (isPersonalised: boolean) => void;

  /** Asks for the stock when the card first shows; `hideOos` hides the card when there is none and calls `onOos`. */
  checkOos?: boolean;
  hideOos?: boolean;
  onOos?: () => void;

  /** Told the line after an add; the second value says that it left the wishlist too. */
  updateCart?: (line: CartItem, fromWishlist?: boolean) => void;
};

type CardLook = {
  item: ProductMini;
  /** What the owner allots; the card takes a little less. */
  width?: number;
  smallMargin?: number;
  hideRating?: boolean;
  /** The section's own look of the cart button. */
  dynamicAddToCartStyles?: { styles?: CtaStyle | null } | null;
  isZennoMember?: boolean;
};

export type ProductCardProps = CardOwnerProps &
  CardLook & {
    leftMargin?: number;
    /** On the right of every other card. */
    additionalMargin?: number;
    /** The look in listings. */
    enableCollectionStyles?: boolean;
    fullWidth?: boolean;
    hideCartButton?: boolean;
    hideImage?: boolean;
    isLoading?: boolean;
    /** Set it to false to show when the sale ends and how soon the piece arrives. */
    hideSaleEnd?: boolean;
    onLayout?: (event: LayoutChangeEvent) => void;

    /** Several pictures to swipe through, by themselves too with `autoScroll`. */
    showCarousel?: boolean;
    autoScroll?: boolean;
    /** How many steps they take by themselves, and the milliseconds between two. */
    scrollLoops?: number;
    scrollTimeOut?: number;

    /** The card stands in the wishlist. */
    wishMode?: boolean;
    removeFromWish?: () => void;
    /** An add also takes the product out of the wishlist. */
    isWish?: boolean;
    onAddToCart?: () => void;
    /** The owner knows that the product is out of stock. */
    isOos?: boolean;

    /** An offer after an order: the button buys it at once. */
    afterSellItem?: boolean;

    /** The card stands in the box builder. */
    buildBoxMode?: boolean;
    builBoxTitle?: string;
    isSelected?: boolean;
    handleAddToBox?: (line: CartItem, isFromBox: boolean | undefined, stock: number) => void;
  };

export type NewProductCardProps = CardOwnerProps &
  CardLook & {
    /** The look in a celebrity's video. */
    celebProdMode?: boolean;
  };
