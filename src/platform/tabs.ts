/** Ends a reservation. Resolves when others can make it. */
export type Release = () => Promise<void>;

/** The app's tabs, of which only a browser has several: on a phone nothing ever waits, is refused or changes from outside. */
export const tabs = {
  /** Runs `work` when no other tab is running any under this name. */
  takeTurn: <Result>(_name: string, work: () => Promise<Result>): Promise<Result> => work(),

  /** Reserves a name for this tab, until it is released or the tab closes. Undefined if another tab has reserved it. Never rejects. */
  reserve:
    async (_name: string): Promise<Release | undefined> =>
    async () =>
      undefined,

  /** Calls `onChange` when another tab has stored something, and when this one comes to the front. Returns the function that stops this. */
  follow:
    (_onChange: () => void): (() => void) =>
    () => {},

  /** Whether the shopper can see this tab. */
  isInFront: (): boolean => true,

  /** Starts the app again in this tab, at its address. */
  restart: (): void => {},

  /** Calls `listener` with the key and the text of each value that another tab has stored; null if it has removed it. */
  watchStored: (_listener: (key: string, text: string | null) => void): void => {},
};
