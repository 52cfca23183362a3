import type { Banner, ProductInfo, Swatch } from '@/api/productPage';
import type { RemoteConfig } from '@/config/remoteConfig';
import type { Id } from '@/records';
import { isSameId } from '@/utils/ids';
import { parseJson } from '@/utils/json';

/** Then a page opens without its extras, as it does when they fail. They appear when they arrive. */
export const EXTRAS_LIMIT_MS = 5000;

type Rule = (value: unknown) => boolean;

const text: Rule = (value) => typeof value === 'string' && value !== '';
const list: Rule = (value) => Array.isArray(value) && value.length > 0;
const record: Rule = (value) => !!value && typeof value === 'object' && Object.keys(value).length > 0;
const count: Rule = (value) => Number(value) > 0;
const yes: Rule = (value) => value === true;
const title: Rule = (value) => text(value) || list(value);
const having =
  (rule: Rule, ...fields: string[]): Rule =>
  (value) =>
    record(value) && fields.every((field) => rule((value as Record<string, unknown>)[field]));

/** When a field counts as filled. */
const RULES: { [Field in keyof ProductInfo]: Rule } = {
  info_title: text,
  offer_text_new: list,
  offer_text_new_gradient: list,
  limited_offer_texts: list,
  text_strip: having(list, 'items'),
  chain_text: text,
  orders_in_week: count,
  orders_in_month: count,
  sale_end_date: count,
  swatch: list,
  wallet_offer: record,
  show_promo_offer: yes,
  banner_config: having(text, 'url'),
  new_images: list,
  new_ui_specifications: list,
  price_breakup_new: record,
  lgd_info_url: text,
  lgd_benefits_url: text,
  lgd_faq_questions: list,
  photo_booth_active: yes,
  mto_customization: record,
  frequently_bought: list,
  frequently_bought_gold: list,
  fbt_title: title,
  fbt_title_gold_extra: title,
  fbt_bottom_text: text,
  pair_it_with_config: having(list, 'products'),
  build_your_box_config: having(list, 'steps', 'categories'),
};

/** Fields that belong to a single variant. All others keep their value if a later answer lacks them. */
const OF_ONE_VARIANT: (keyof ProductInfo)[] = ['mto_customization', 'show_promo_offer', 'price_breakup_new', 'wallet_offer'];

/** The extras without the amounts that were calculated for a price. */
export const withoutAmounts = ({ price_breakup_new, wallet_offer, ...rest }: ProductInfo): ProductInfo => rest;

export type ColourRanks = Record<string, number>;
const COLOUR_RANKS: ColourRanks = { 'Rose Gold': 1, Golden: 2, Silver: 3 };

function ranked(swatch: Swatch[], ranks: ColourRanks): Swatch[] {
  const rank = ({ color = '' }: Swatch) => ranks[color] ?? 1;
  return swatch.filter(Boolean).sort((a, b) => rank(a) - rank(b));
}

type Switches = Pick<RemoteConfig, 'pdp_show_wallet_redemption_offer' | 'pdp_custom_banner_product_id' | 'pdp_custom_banner_config'>;

/** The answer as the page shows it: the remote configuration overrides the offer and the banner, and the colours are sorted. */
export function asShown(answer: ProductInfo, productId: Id, config: Switches, ranks = COLOUR_RANKS): ProductInfo {
  const promo = config.pdp_show_wallet_redemption_offer;
  const hasOwnBanner = isSameId(productId, config.pdp_custom_banner_product_id);
  return {
    ...answer,
    show_promo_offer: promo === 'default' ? answer.show_promo_offer : promo === 'yes',
    banner_config: hasOwnBanner ? parseJson<Banner>(config.pdp_custom_banner_config) : answer.banner_config,
    swatch: Array.isArray(answer.swatch) ? ranked(answer.swatch, ranks) : undefined,
  };
}

/** The extras after another variant's answer. An unchanged value stays the same object, so that its section doesn't render again. */
export function withAnswer(previous: ProductInfo, answer: ProductInfo): ProductInfo {
  const fields = Object.entries(RULES).map(([name, isFilled]) => {
    const field = name as keyof ProductInfo;
    if (!isFilled(answer[field])) return [field, OF_ONE_VARIANT.includes(field) ? undefined : previous[field]];
    return [field, JSON.stringify(answer[field]) === JSON.stringify(previous[field]) ? previous[field] : answer[field]];
  });
  return Object.fromEntries(fields.filter(([, value]) => value !== undefined));
}
