import NetInfo from '@react-native-community/netinfo';

export const network = {
  /** Tells, now and at every change, whether the internet can be reached. */
  onReachable: (listener: (reachable: boolean) => void): (() => void) =>
    NetInfo.addEventListener(({ isInternetReachable }) => listener(isInternetReachable !== false)),
};
