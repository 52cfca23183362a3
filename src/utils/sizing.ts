import { appWindow, isTablet } from '@/platform/device';
import { INK } from './colors';
import { designScale, percentScale } from './scale';

const tabletFactor = isTablet ? 1.5 : 1;

/** For a size from the design, which is drawn on a screen 414 by 861. */
export const { getDynamicWidth, getDynamicHeight } = designScale(appWindow, tabletFactor);
/** For a percentage of the window. A tablet gets two thirds of it, unless the size is exact. */
export const { responsiveWidth, responsiveHeight, exactWidth, exactHeight } = percentScale(appWindow, tabletFactor);
export const { width, height } = appWindow;

const preset = (size: number, lineHeight?: number) => ({
  fontSize: getDynamicHeight(size),
  ...(lineHeight ? { lineHeight: getDynamicHeight(lineHeight) } : null),
  color: INK,
});

/** Not in use. */
export const FONT_SIZE_8 = preset(8.7);
/** Not in use. */
export const FONT_SIZE_10 = preset(10);
/** Not in use. */
export const FONT_SIZE_12 = preset(12);
/** Not in use. */
export const FONT_SIZE_13 = preset(14);
export const FONT_SIZE_14 = preset(14);
export const FONT_SIZE_16 = preset(16, 20);
/** Not in use. */
export const FONT_SIZE_18 = preset(18);
/** Not in use. */
export const FONT_SIZE_20 = preset(20);
/** Not in use. */
export const FONT_SIZE_25 = preset(25);
/** Not in use. */
export const FONT_SIZE_28 = preset(28);

/** Not in use. */
export const homeView = { width: '100%', flex: 1, backgroundColor: '#FBFBFB' } as const;
