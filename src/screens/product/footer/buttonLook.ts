import type { CtaStyle } from '@/config/ctaStatics';
import type { RemoteConfig } from '@/config/remoteConfig';
import { EDGE } from '@/utils/colors';
import { getGradientColors } from '@/utils/lists';
import { getDynamicHeight } from '@/utils/sizing';

type Button = 'buy_now' | 'add_to_cart';
type Ending = 'color' | 'color_new' | 'background' | 'bg_new' | 'border' | 'font_size' | 'font_family';

const remoteOf = (button: Button, config: RemoteConfig) => (ending: Ending) => String(config[`product_${button}_${ending}`]);

function lettering(family: string, fontSize: string | number) {
  const size = parseInt(String(fontSize), 10);
  return { fontFamily: family || 'demi', ...(size > 0 && { fontSize: getDynamicHeight(size), lineHeight: getDynamicHeight(size + 4) }) };
}

/** The props of `TransButton` for a button of the footer. The server's style comes first, then the remote configuration. */
export function buttonLook(button: Button, config: RemoteConfig, style: CtaStyle | undefined, isReady: boolean) {
  const remote = remoteOf(button, config);
  const colour = isReady ? style?.fontColor || remote('color_new') : 'grey';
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
    Styles: lettering(remote('font_family'), style?.fontSize || remote('font_size')),
  };
}

/** Not in use. Like `buttonLook`, for the bar's former version, which has its own keys for the colours and takes no style from the server. */
export function olderButtonLook(button: Button, config: RemoteConfig, isReady: boolean) {
  const remote = remoteOf(button, config);
  const background = isReady ? remote('background') : 'lightgrey';
  return {
    colorFlavor: isReady ? remote('color') : 'grey',
    gradientColors: [background, background],
    disabled: !isReady,
    containerStyle: { marginBottom: 0, minHeight: 48 },
    Styles: lettering(remote('font_family'), remote('font_size')),
  };
}
