import type { Side } from '@/platform/device';

const REFERENCE = { width: 414, height: 861 };

/** Sizes are measured on a 414 by 861 screen and cut to whole points before the tablet division. */
export function designScale(window: Side, tabletFactor: number) {
  const horizontal = Math.round(window.width) / REFERENCE.width;
  const vertical = Math.round(window.height) / REFERENCE.height;
  return {
    getDynamicWidth: (size: number) => Math.trunc(horizontal * size) / tabletFactor,
    getDynamicHeight: (size: number) => Math.trunc(vertical * size) / tabletFactor,
  };
}

/** Percentages of the window's shorter and longer side, however the device was held when the app started. */
export function percentScale(window: Side, tabletFactor: number) {
  const shorter = Math.min(window.width, window.height);
  const longer = Math.max(window.width, window.height);
  return {
    responsiveWidth: (percent: number) => ((percent / 100) * shorter) / tabletFactor,
    responsiveHeight: (percent: number) => ((percent / 100) * longer) / tabletFactor,
    exactWidth: (percent: number) => (percent / 100) * shorter,
    exactHeight: (percent: number) => (percent / 100) * longer,
  };
}
