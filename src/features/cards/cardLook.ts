import type { TextStyle } from 'react-native';
import { CtaStatic, type CtaStyle } from '@/config/ctaStatics';
import { getCurrentRemoteConfig, type RemoteConfig } from '@/config/remoteConfig';
import type { ProductMini } from '@/store/models';
import { PINK } from '@/utils/colors';
import { getGradientColors } from '@/utils/lists';
import { getDynamicWidth } from '@/utils/sizing';

type Switches = Partial<RemoteConfig>;

const isYes = (value: unknown) => value === 'yes';

/** What the shop decides about cards from afar. */
function readLook(config: Switches) {
  return {
    /** The wide card differs only where the key is missing. */
    mrpFirst: (config.plp_price_variant ?? 'mrp_price') === 'mrp_price',
    mrpFirstWhenWide: config.plp_price_variant === 'mrp_price',
    priceFirst: !!config.new_product_card_variant?.includes('swap_title_price'),
    showsGoldOff: isYes(config.show_gold_percent_off),
    showsSilverOff: isYes(config.show_silver_percent_off),
    showsSaleEnd: isYes(config.show_product_card_sale_end_comp),
    background: config.card_add_to_cart_background ?? PINK,
    text: {
      color: config.card_add_to_cart_color,
      fontSize: parseInt(config.card_add_to_cart_font_size ?? '', 10) || 12,
      fontFamily: config.card_add_to_cart_font_family,
    },
  };
}

export type CardLook = ReturnType<typeof readLook>;

let latest: { config: Switches; look: CardLook } | undefined;

/** A card takes it once, when it is first drawn. All cards share one reading. */
export function cardLook(): CardLook {
  const config = getCurrentRemoteConfig();
  if (latest?.config !== config) latest = { config, look: readLook(config) };
  return latest.look;
}

/** Whether the discount is shown on this kind of product. */
export function showsOff({ product_type, jewellery_type }: ProductMini, look: CardLook): boolean {
  if (product_type === 'Anklets') return false;
  return jewellery_type === 'gold' ? look.showsGoldOff : look.showsSilverOff;
}

type ButtonLook = Pick<CtaStyle, 'ctaImage' | 'start' | 'end'> & { colors: string[]; text: TextStyle };

/** The cart button as its section wants it, else as the shop does. */
export function buttonLook(look: CardLook, sectionStyles?: CtaStyle | null): ButtonLook {
  const { ctaImage, start, end, linearGradient, fontColor, fontSize } = sectionStyles ?? CtaStatic.fetch().add_to_cart?.styles ?? {};
  return {
    ctaImage,
    start,
    end,
    colors: getGradientColors(linearGradient, look.background),
    text: { ...look.text, color: fontColor ?? look.text.color, fontSize: getDynamicWidth(Number(fontSize) || look.text.fontSize) },
  };
}
