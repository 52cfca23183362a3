/** A web page can't see which apps are installed. */
export const upiIntent = {
  installedApps: async (): Promise<string[]> => [],
  start: (_intentUrl: string, _packageName: string): Promise<void> => Promise.reject(new Error('No UPI app can be opened')),
};
