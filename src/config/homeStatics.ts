import { BUILT_IN_STATICS } from './builtInStatics';
import { holder, useHeld } from '@/utils/holder';

export type { GiftCardCategory, TabIcon } from './builtInStatics';

type BuiltIn = typeof BUILT_IN_STATICS;

/** Invites a cart with `activation_range` worth of one collection to reach `trigger_amount`. */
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

/** The server may leave out any field or null it: a reader brings its own fallback. */
export type HomeStatics = { readonly [Key in keyof (BuiltIn & ServerOnly)]?: (BuiltIn & ServerOnly)[Key] | null } & {
  readonly [field: string]: unknown;
};

const content = holder<HomeStatics>({});

/** The server's static content over the built-in values. Empty until the start-up update, and for good when that fails. */
export const HomeStaticsData = {
  /** A field of the server replaces the built-in one whole; readers keep the map they took. */
  update(data: Record<string, unknown>): void {
    content.set({ ...BUILT_IN_STATICS, ...data });
  },
  fetch: content.get,
};

export const useStatics = () => useHeld(content);
