import NetInfo from '@react-native-community/netinfo';

export const network = {
  /** Tells, now and at every change, whether the internet can be reached. */
  onReachable: (listener: (reachable: boolean) => void): (() => void) =>
    NetInfo.addEventListener(({ isInternetReachable }) => listener(isInternetReachable !== false)),

  /** What the system tells of the line, which in a browser is nothing. */
  async line(): Promise<{ ipAddress: string | null; carrier: string }> {
    const details = (await NetInfo.fetch()).details as { ipAddress?: string | null; carrier?: string | null } | null;
    return { ipAddress: details?.ipAddress ?? null, carrier: details?.carrier ?? '' };
  },
};
