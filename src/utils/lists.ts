type ScrollEvent = {
  layoutMeasurement: { height: number };
  contentOffset: { y: number };
  contentSize: { height: number };
};

/** Not in use. Whether a view is scrolled to within `threshold` points of its end. */
export const isCloseToBottom = (event: ScrollEvent | null | undefined, threshold = 200): boolean =>
  !!event && event.layoutMeasurement.height + event.contentOffset.y >= event.contentSize.height - threshold;

/** A gradient needs two colours, so a single one or the fallback is repeated. */
export function getGradientColors(colors: unknown, fallback: string): string[] {
  if (!Array.isArray(colors) || colors.length === 0) return [fallback, fallback];
  return colors.length === 1 ? [colors[0], colors[0]] : colors;
}

/** Not in use. */
export const findIndexByKey = <Item extends object>(items: Item[], key: keyof Item, value: unknown): number =>
  items.findIndex((item) => item[key] === value);
