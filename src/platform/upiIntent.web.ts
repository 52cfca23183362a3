/** A browser sees no apps. */
export const upiIntent = {
  installedApps: async (): Promise<string[]> => [],
  start: (_intentUrl: string, _packageName: string): Promise<void> => Promise.reject(new Error('No UPI app can be opened')),
};
