import { createContext, use } from 'react';
import type { EngravingColor, EngravingConfig } from '@/api/personalisation';
import type { ProductInfo, ProductPageDetails, WalletBestPrice } from '@/api/productPage';
import type { MtoConfig } from '@/features/cards/mtoValues';
import type { CartItem, ProductMini, Variant } from '@/records';
import type { BoxCoupon } from '@/records/purchase';
import { isSameLine } from '@/shopper/lines';
import { holder, useHeld } from '@/utils/holder';
import { isSameId } from '@/utils/ids';

export type PageStock = { isKnown: boolean; isOut: boolean; activeQuantity: number; hurryUpThreshold: number };

export const UNKNOWN_STOCK: PageStock = { isKnown: false, isOut: false, activeQuantity: 10_000, hurryUpThreshold: 10 };

export type SheetName = 'similar' | 'customise' | 'offersLogin' | 'reviewLogin' | 'thanks';

/** What can be engraved on a personalised product, and the functions that change its names. */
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
  /** Contains only filled fields, with the remote configuration's changes applied. An unchanged field stays the same object. */
  info: ProductInfo;
  /** While a new variant's stock loads, these are the numbers of the former variant. */
  stock: PageStock;
  /** Whether the shop wraps this variant. Undefined until it has said so. */
  showGiftWrap?: boolean;
  /** Whether the footer's gift-wrap checkbox is ticked, and the variant can be wrapped. */
  giftWrap: boolean;
  /** The best price that was loaded last, and the price that it was calculated for. Read it with `bestPriceOf`. */
  bestPrice: { of: number; deal: WalletBestPrice } | null;

  youMayLike: ProductMini[];
  nextDay: { title?: string; products?: ProductMini[] };
  recentlyViewed: ProductMini[];

  isPersonalised: boolean;
  engraving?: Engraving;
  /** The names as the shopper has typed them. */
  typedNames: string[];
  /** The names as they will be engraved: in Hindi script, if the product has that. */
  names: string[];
  /** The price of a personalised product with its names. */
  finalPrice: number;
  /** The address of the uploaded photo, for a product that is made with one. */
  photo?: string;
  /** She is changing the photo, so nothing is sold with the former one. */
  isPhotoChanging?: boolean;
  /** The section where something is missing before the shopper can buy. The page scrolls there each time this is a new object. */
  jumpTarget?: { section: string };
  /** The page was opened to have the product made to order. */
  isChooseMto: boolean;
  /** The latest text of the delivery estimate. */
  deliveryMessage: string;

  /** The footer's buttons whose work is running. Each blocks only itself, as adding to the cart can wait long for the server. */
  buying: readonly FooterButton[];
  isSharing: boolean;
  sheet: SheetName | null;
};

export type ByobBoxOrder = { items: CartItem[]; UiItems: CartItem[]; discount_data?: BoxCoupon | null; image_url?: string };

export type Purchase = {
  giftWrap?: boolean;
  /** The made-to-order options that the shopper chose. */
  mto?: MtoConfig;
  /** Buys the product although it is out of stock. It will be made with its default options. */
  forced?: boolean;
  box?: ByobBoxOrder;
};

/** The actions that differ between the kinds of product page. None of them rejects. */
export type PageActions = {
  setActiveVariant(variant: Variant): void;
  /** Resolves with whether the cart took it. */
  addToCart(giftWrap: boolean): Promise<boolean>;
  buyNow(purchase?: Purchase): Promise<unknown>;
  onRemoveFromCart(): Promise<unknown>;
  addToWishList(): void;
  share(): Promise<void>;
};

type Opening = Pick<PageState, 'product' | 'details' | 'variant'> & Partial<PageState>;

/** The state of one open page. It is kept outside React, so that a change renders only the components that read the changed part. */
export function pageStore(opening: Opening) {
  const state = holder<PageState>({
    info: {},
    stock: UNKNOWN_STOCK,
    giftWrap: false,
    bestPrice: null,
    youMayLike: [],
    nextDay: {},
    recentlyViewed: [],
    isPersonalised: false,
    typedNames: [],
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

/** The surrounding page, with its actions. It is always the same object, so reading it causes no rendering. */
export function usePage(): Page {
  const page = use(PageContext);
  if (!page) throw new Error('This belongs inside a product page');
  return page;
}

/** `useHeld` for the surrounding page. */
export const usePageState = <Value>(select: (state: PageState) => Value): Value => useHeld(usePage(), select);

export const isGold = ({ product }: PageState): boolean => product.jewellery_type === 'gold';
export const showsRing = ({ product }: PageState): boolean => product.product_type === 'Rings';
export const pagePrice = ({ isPersonalised, finalPrice, variant }: PageState): number => Number(isPersonalised ? finalPrice : variant.price) || 0;

/** Null until the amounts belong to the price that the page shows. */
export const bestPriceOf = (state: PageState): WalletBestPrice | null => (state.bestPrice?.of === pagePrice(state) ? state.bestPrice.deal : null);

/** Out of stock, but can be made to order: buying then opens the "customise" sheet. */
export const mustBeMade = ({ stock, info }: PageState): boolean => stock.isOut && !!info.mto_customization;

/** Whether a product that is made with a photo can be sold. */
export const hasPhoto = ({ photo, isPhotoChanging }: PageState): boolean => !!photo && !isPhotoChanging;

/** The cart line of the page's product (`shown`): the one with the same names or photo, or else of the same variant, or else of the same product. */
export const lineInCart = (lines: CartItem[], shown: CartItem): CartItem | undefined =>
  lines.find((line) => isSameLine(line, shown)) ??
  lines.find((line) => isSameId(line.variant?.id, shown.variant?.id)) ??
  lines.find(({ id }) => isSameId(id, shown.id));
