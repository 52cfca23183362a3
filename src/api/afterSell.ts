import type { ProductMini } from '@/records';

type Heading = `scratch_card_${'' | 'scratched_'}${'title' | 'subtitle'}`;

/** The texts above the scratch card, before and after it is scratched, each with its looks. */
type Headings = Partial<Record<Heading | `${Heading}_font_${'color' | 'family'}`, string> & Record<`${Heading}_font_size`, number>>;

/** A few pieces at a special price, for some minutes after an order. */
export type AfterSellAnswer = Headings & {
  title?: string;
  description?: string;
  /** Minutes. */
  timeout?: number | string;
  products?: ProductMini[];
  scratch_card_description?: string;
  scratch_card_image?: string;
  scratch_card_scratched_image?: string;
  scratched_comp_full_image?: string;
  aftersell_bg?: string;
  /** In percent of the display's width. */
  title_margin_top?: number;
  subtitle_margin_top?: number;
  claim_text?: string;
  claim_text_bg_color?: string;
  timer_font_size?: number;
  timer_size?: number;
};

/** The offer once its time runs. */
export type AfterSellOffer = Omit<AfterSellAnswer, 'timeout' | 'products'> & {
  /** Its end, in milliseconds since 1970. */
  timeout: number;
  timeout_min?: AfterSellAnswer['timeout'];
  products: ProductMini[];
};
