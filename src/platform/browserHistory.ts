type Screens = {
  /** The one on top. */
  top: () => string | undefined;
  /** Leaves the screens above the named one, or only the one on top, unless it refuses. False when it is the first. */
  goBack: (screen?: string) => boolean;
  /** Opens a screen that was left, or else what the address links to when that is another one. False when nothing opens. */
  reopen?: (screen: string | undefined, isOtherLink: boolean) => boolean;
};

/** Phones bring their own way back, and have no address bar. */
export const browserHistory = {
  follow:
    (_screens: Screens): (() => void) =>
    () => {},
  show: (_screens: string[], _link?: () => string | undefined): void => {},
  keep: (): void => {},
};
