/** Phones bring their own way back. */
export const browserBack = {
  follow:
    (_goBack: () => boolean): (() => void) =>
    () => {},
  keep: (_hasScreensBelow: boolean): void => {},
};
