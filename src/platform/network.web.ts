import NetInfo from '@react-native-community/netinfo';

// Chrome on a computer tells only the window that the connection has gone or is back, and NetInfo doesn't listen there.
const lookAgain = () => void NetInfo.refresh();
addEventListener('online', lookAgain);
addEventListener('offline', lookAgain);

export const network = {
  onReachable: (listener: (reachable: boolean) => void): (() => void) =>
    NetInfo.addEventListener(({ isInternetReachable }) => listener(isInternetReachable !== false)),

  connection: async () => ({ ipAddress: null, carrier: '' }),
};
