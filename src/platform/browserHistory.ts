/** Screens are named by the keys of their routes. */
type Screens = {
  /** The top screen. */
  top: () => string | undefined;
  /** Closes the screens above the given one, or else only the top one, unless that refuses. Returns false if the top one is the first. */
  goBack: (screen?: string) => boolean;
  /** Opens a closed screen again, or else what the address links to, if that has changed. Returns false if nothing opens. */
  reopen?: (screen: string | undefined, isOtherLink: boolean) => boolean;
};

/** Does nothing on phones, which have their own way to go back and no address bar. */
export const browserHistory = {
  follow:
    (_screens: Screens): (() => void) =>
    () => {},
  show: (_screens: string[], _link?: () => string | undefined): void => {},
  keep: (): void => {},
};
