import { holder, useHeld } from '@/utils/holder';
import { BUILT_IN_STATICS } from './builtInStatics';

export type { GiftCardCategory, TabIcon } from './builtInStatics';

type BuiltIn = typeof BUILT_IN_STATICS;

/** While the cart's pieces of one collection cost an amount within `activation_range`, she is offered a coupon from `trigger_amount` on. */
export type ShopMoreSettings = {
  collection_id?: string | number;
  activation_range?: number[];
  trigger_amount?: number;
  eligible_coupons?: { name?: string; value_type?: string; value?: number }[];
  more_discount_amount?: number;
  dynamic_more_discount_amount?: boolean;
};

/** Fields that only the server sends. */
type ServerOnly = {
  login: { app_logo?: string; launcherImages?: { img: string }[]; bottom_sheet_banner?: string };
  profile: { bottom_banner_config?: Record<string, unknown> };
  cartVariables: {
    mandatory_login?: boolean;
    sku_pairs?: { parent: string; child: string }[];
    gift_card_max_chars?: number;
    gift_card_cta?: string;
  };
  /** Each a whole number, or its text. */
  shippingCharges: Partial<Record<'min_amount' | 'shipping_charges' | 'international_shipping_charges', number | string>>;
  cart_texts: Record<string, unknown>;
  shop_more_coupon_data: ShopMoreSettings;
  wallet_cashback_texts: { text: string; color?: string; fontFamily?: string }[][];
};

/** The server may leave out any field or send null, so each reader needs a fallback. */
export type HomeStatics = { readonly [Key in keyof (BuiltIn & ServerOnly)]?: (BuiltIn & ServerOnly)[Key] | null } & {
  readonly [field: string]: unknown;
};

// The tab bar has tabs of its own for when the server's aren't known. The built-in ones complete what the server has sent.
const content = holder<HomeStatics>({ ...BUILT_IN_STATICS, tab_icons: undefined });

/** The server's static content, completed by the built-in values: the last that this device has received. */
export const HomeStaticsData = {
  /** A field from the server replaces the whole built-in one. Objects that were fetched before don't change. */
  update(data: Record<string, unknown>): void {
    content.set({ ...BUILT_IN_STATICS, ...data });
  },
  fetch: content.get,
};

export const useStatics = () => useHeld(content);
