import type { CtaStyle } from '@/config/ctaStatics';
import type { RemoteConfig } from '@/config/remoteConfig';
import { EDGE } from '@/utils/colors';
import { getGradientColors } from '@/utils/lists';
import { getDynamicHeight } from '@/utils/sizing';

/** What `TransButton` takes for one of the footer's buttons: the server's style first, then the remote configuration. */
export function buttonLook(button: 'buy_now' | 'add_to_cart', config: RemoteConfig, style: CtaStyle | undefined, isReady: boolean) {
  const remote = (ending: string) => String(config[`product_${button}_${ending}`] ?? '');
  const colour = isReady ? style?.fontColor || remote('color_new') : 'grey';
  const size = parseInt(String(style?.fontSize || remote('font_size')), 10);
  const borderWidth = style?.borderWidth ?? (button === 'buy_now' ? 1 : 0);
  return {
    colorFlavor: colour,
    gradientColors: isReady ? getGradientColors(style?.linearGradient, remote('bg_new')) : [EDGE, EDGE],
    start: style?.start ?? { x: 0, y: 0 },
    end: style?.end ?? { x: 1, y: 0 },
    ctaImage: style?.ctaImage,
    disabled: !isReady,
    borderRadius: 12,
    containerStyle: {
      marginBottom: 0,
      minHeight: 48,
      borderWidth: isReady && !style?.ctaImage ? borderWidth : 0,
      borderColor: style?.borderColor || remote('border') || colour,
    },
    Styles: {
      fontFamily: remote('font_family') || 'demi',
      ...(size > 0 && { fontSize: getDynamicHeight(size), lineHeight: getDynamicHeight(size + 4) }),
    },
  };
}
