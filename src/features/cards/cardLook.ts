import type { TextStyle } from 'react-native';
import type { CtaStyle } from '@/config/ctaStatics';
import { useRemoteConfig, type RemoteConfig } from '@/config/remoteConfig';
import type { ProductMini } from '@/records';
import { PINK } from '@/utils/colors';
import { getGradientColors } from '@/utils/lists';
import { getDynamicWidth } from '@/utils/sizing';

type Switches = Partial<RemoteConfig>;

const isYes = (value: unknown) => value === 'yes';

/** The look of product cards, as remote configuration sets it. */
export function cardLook(config: Switches) {
  return {
    /** If the key is missing, the usual card shows the MRP first and the wide card doesn't. */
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

export type CardLook = ReturnType<typeof cardLook>;

export const useCardLook = (): CardLook => cardLook(useRemoteConfig());

/** Whether the discount is shown on this kind of product. */
export function showsDiscount({ product_type, jewellery_type }: ProductMini, look: CardLook): boolean {
  if (product_type === 'Anklets') return false;
  return jewellery_type === 'gold' ? look.showsGoldOff : look.showsSilverOff;
}

type ButtonLook = Pick<CtaStyle, 'ctaImage' | 'start' | 'end'> & { colors: string[]; text: TextStyle };

/** The look of the cart button: the given style, completed by the general look of cards. */
export function buttonLook(look: CardLook, style?: CtaStyle | null): ButtonLook {
  const { ctaImage, start, end, linearGradient, fontColor, fontSize } = style ?? {};
  return {
    ctaImage,
    start,
    end,
    colors: getGradientColors(linearGradient, look.background),
    text: { ...look.text, color: fontColor ?? look.text.color, fontSize: getDynamicWidth(Number(fontSize) || look.text.fontSize) },
  };
}
