/** Ends a reservation. Resolves when others can make it. */
export type Release = () => Promise<void>;

/** Agreements with the app's other tabs, which only a browser has: on a phone nothing ever waits or is refused. */
export const tabs = {
  /** Runs `work` when no other tab is running any under this name. */
  takeTurn: <Result>(_name: string, work: () => Promise<Result>): Promise<Result> => work(),

  /** Reserves a name for this tab, until it is released or the tab closes. Undefined if another tab has reserved it. Never rejects. */
  reserve:
    async (_name: string): Promise<Release | undefined> =>
    async () =>
      undefined,
};
