import { createContext, use } from 'react';
import type { EngravingColor, EngravingConfig } from '@/api/personalisation';
import type { ProductInfo, ProductPageDetails, WalletBestPrice } from '@/api/productPage';
import type { MtoConfig } from '@/features/cards/mtoValues';
import { isSameLine } from '@/shopper/lines';
import type { CartItem, ProductMini, Variant } from '@/records';
import type { BoxCoupon } from '@/records/purchase';
import { holder, useHeld } from '@/utils/holder';
import { isSameId } from '@/utils/ids';

export type Stock = { isKnown: boolean; isOut: boolean; activeQuantity: number; hurryUpThreshold: number };

export const UNKNOWN_STOCK: Stock = { isKnown: false, isOut: false, activeQuantity: 10_000, hurryUpThreshold: 10 };

export type SheetName = 'similar' | 'customise' | 'offersLogin' | 'reviewLogin' | 'thanks';

/** What a personalised piece may carry, and the way its names get onto the page. */
export type Engraving = {
  addOn: EngravingConfig;
  finish: EngravingColor;
  updateName(index: number, text: string): void;
  namesSettled(): Promise<void>;
};

export type FooterButton = 'cart' | 'buyNow';

export type PageState = {
  product: ProductMini;
  details: ProductPageDetails;
  variant: Variant;
  /** Only fields that hold something, the remote configuration's say included. A field that did not change stays the same object. */
  info: ProductInfo;
  /** While a new variant's is asked for, these are the former one's figures. */
  stock: Stock;
  showGiftWrap: boolean;
  bestPrice: WalletBestPrice | null;

  youMayLike: ProductMini[];
  nextDay: { title?: string; products?: ProductMini[] };
  recentlyViewed: ProductMini[];

  isPersonalised: boolean;
  engraving?: Engraving;
  /** As they will be made: a Hindi piece's are in its script. */
  names: string[];
  /** What a personalised piece costs with its names. */
  finalPrice: number;
  /** The address of the photo that the shopper uploaded for a photo piece. */
  photo?: string;
  /** While a photo is on its way to the shop. */
  photoUpload?: Promise<unknown>;
  /** Where the shopper has to give something before she can buy; a new object each time she is told. */
  sentTo?: { section: string };
  /** She came to have the piece made to order. */
  isChooseMto: boolean;
  /** What the delivery estimate said last. */
  deliveryMessage: string;

  /** The footer's buttons that are at work. Each blocks only itself: an add can wait long for the server. */
  buying: readonly FooterButton[];
  isSharing: boolean;
  sheet: SheetName | null;
};

export type ByobBoxOrder = { items: CartItem[]; UiItems: CartItem[]; discount_data?: BoxCoupon | null; image_url?: string };

export type Purchase = {
  giftWrap?: boolean;
  /** The make that the shopper chose. */
  mto?: MtoConfig;
  /** Bought although it is out of stock: it will be made as usual. */
  forced?: boolean;
  box?: ByobBoxOrder;
};

/** What each kind of product page does in its own way. None of them rejects. */
export type PageActions = {
  setActiveVariant(variant: Variant): void;
  /** Tells whether the cart took it. */
  addToCart(giftWrap: boolean): Promise<boolean>;
  buyNow(purchase?: Purchase): Promise<unknown>;
  onRemoveFromCart(): Promise<unknown>;
  addToWishList(): void;
  share(): Promise<void>;
};

type Opening = Pick<PageState, 'product' | 'details' | 'variant'> & Partial<PageState>;

/** The state of one open page. It lives outside React, so that a change redraws only those who read the changed part. */
export function pageStore(opening: Opening) {
  const state = holder<PageState>({
    info: {},
    stock: UNKNOWN_STOCK,
    showGiftWrap: false,
    bestPrice: null,
    youMayLike: [],
    nextDay: {},
    recentlyViewed: [],
    isPersonalised: false,
    names: [],
    finalPrice: 0,
    isChooseMto: false,
    deliveryMessage: '',
    buying: [],
    isSharing: false,
    sheet: null,
    ...opening,
  });
  return {
    ...state,
    open: (sheet: SheetName) => state.change({ sheet }),
    closeSheet: () => state.change({ sheet: null }),
  };
}

export type PageStore = ReturnType<typeof pageStore>;
export type Page = PageStore & PageActions;

export const PageContext = createContext<Page | null>(null);

/** The page around, to act on. It never changes, so it redraws nothing. */
export function usePage(): Page {
  const page = use(PageContext);
  if (!page) throw new Error('This belongs inside a product page');
  return page;
}

/** `useHeld` for the page around. */
export const usePageState = <Value>(select: (state: PageState) => Value): Value => useHeld(usePage(), select);

export const isGold = ({ product }: PageState): boolean => product.jewellery_type === 'gold';
export const isRing = ({ product }: PageState): boolean => product.product_type === 'Rings';
export const pagePrice = ({ isPersonalised, finalPrice, variant }: PageState): number => Number(isPersonalised ? finalPrice : variant.price) || 0;

/** Out of stock, but it can be made: buying opens the "customise" sheet. */
export const mustBeMade = ({ stock, info }: PageState): boolean => stock.isOut && !!info.mto_customization;

/** The cart's line for the piece on the page, which `shown` gives as a line: with its names or photo, else the variant's, else the product's. */
export const lineInCart = (lines: CartItem[], shown: CartItem): CartItem | undefined =>
  lines.find((line) => isSameLine(line, shown)) ??
  lines.find((line) => isSameId(line.variant?.id, shown.variant?.id)) ??
  lines.find(({ id }) => isSameId(id, shown.id));
