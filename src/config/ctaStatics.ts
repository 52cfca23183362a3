import { PINK } from '@/utils/colors';
import { holder, useHeld } from '@/utils/holder';

type Point = { x: number; y: number };

export type CtaStyle = {
  title?: string;
  /** It is then scaled to the device. */
  fontSize?: number;
  fontColor?: string;
  /** One colour alone fills the button. */
  linearGradient?: string[];
  /** Fractions of the button's width and height. */
  start?: Point;
  end?: Point;
  borderWidth?: number;
  borderColor?: string;
  backgroundColor?: string;
  ctaImage?: string;
};

const button = (title: string, fontSize: number, fontColor: string, fill = PINK, more: CtaStyle = {}) => ({
  styles: { title, fontSize, fontColor, linearGradient: [fill, fill], start: { x: 0, y: 0 }, end: { x: 1, y: 0 }, ...more } as CtaStyle,
});

const BUILT_IN = {
  cart_checkout: button('Checkout Securely', 16, 'white'),
  pay_now: button('Pay Now', 16, 'white'),
  pay_and_add: button('Pay and Add', 16, 'white'),
  order_again: button('Order Again', 16, 'white'),
  add_new_address: button('Add New Address', 16, '#ffffff'),
  edit_save_address: button('Save Address', 10, '#ffffff'),
  store_locator: button('Check', 12, '#ffffff'),
  empty_cart_start_shopping: button('Start Shopping', 16, '#ffffff'),
  empty_wishlist_start_Browsing: button('Start Browsing', 16, '#ffffff'),
  filter_clear_all: button('Clear All', 16, PINK, '#FFFFFF', { borderWidth: 1, borderColor: PINK }),
  filter_Apply_now: button('Apply', 16, 'white', PINK, { backgroundColor: PINK, borderWidth: 0, borderColor: PINK }),
  variant_modal_choose_options: button('Add To Cart', 14, 'white', PINK, { borderWidth: 0, borderColor: PINK }),
  gift_card_redeem_now: button('Redeem Now', 14, 'white', PINK, { borderWidth: 0, borderColor: PINK }),
};

/** These exist only when the server sends them. */
type ServerOnly = 'add_to_cart' | 'pdp_add_to_cart' | 'pdp_buy_now';
type CtaKey = keyof typeof BUILT_IN | ServerOnly;
type CtaStyles = { readonly [Key in CtaKey]?: { styles?: CtaStyle } | null };

const content = holder<CtaStyles>(BUILT_IN);

/** The styles of the main buttons. One from the server replaces the whole built-in style of the same key. */
export const CtaStatic = {
  update(data: Record<string, unknown>): void {
    content.set({ ...BUILT_IN, ...data });
  },
  fetch: content.get,
};

export const useCtaStyle = (key: CtaKey): CtaStyle | undefined => useHeld(content)[key]?.styles;
