import NetInfo from '@react-native-community/netinfo';

export const network = {
  /** Calls the listener now and at every change with whether the internet can be reached. */
  onReachable: (listener: (reachable: boolean) => void): (() => void) =>
    NetInfo.addEventListener(({ isInternetReachable }) => listener(isInternetReachable !== false)),

  /** What the system knows about the connection. */
  async connection(): Promise<{ ipAddress: string | null; carrier: string }> {
    const details = (await NetInfo.fetch()).details as { ipAddress?: string | null; carrier?: string | null } | null;
    return { ipAddress: details?.ipAddress ?? null, carrier: details?.carrier ?? '' };
  },
};
