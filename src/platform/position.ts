import * as Location from 'expo-location';
import { Platform } from 'react-native';
import { showDialog } from './dialog';

export type Position = { latitude: number; longitude: number };

/** "refused": the shopper has just refused. "blocked": she refused earlier, or wants to be asked later. */
export type Permission = 'granted' | 'refused' | 'blocked';

const FIX = Platform.OS === 'ios' ? { accuracy: Location.Accuracy.High, limit: 15_000 } : { accuracy: Location.Accuracy.Low, limit: 20_000 };

/** Android requires apps to give a reason before they ask for permission a second time. */
const explain = () =>
  new Promise<boolean>((resolve) =>
    showDialog('Location Permission', 'This app needs access to your location.', [
      { text: 'Ask Me Later', onPress: () => resolve(false) },
      { text: 'Cancel', onPress: () => resolve(false), isCancel: true },
      { text: 'OK', onPress: () => resolve(true) },
    ]),
  );

/** Where the device is. */
export const position = {
  /** Whether the exact position is allowed, without asking. Android also lets the shopper allow only a rough one. */
  async isAllowed(): Promise<boolean> {
    const { granted, android } = await Location.getForegroundPermissionsAsync();
    return granted && android?.accuracy !== 'coarse';
  },

  ask: async (): Promise<boolean> => (await Location.requestForegroundPermissionsAsync()).granted,

  /** Can take very long indoors, so callers should set a time limit. */
  async current(): Promise<Position> {
    const { coords } = await Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.High, mayShowUserSettingsDialog: false });
    return { latitude: coords.latitude, longitude: coords.longitude };
  },

  /** Asks for permission if the system still allows that. A rough position is enough. */
  async request(): Promise<Permission> {
    const { granted, status, canAskAgain } = await Location.getForegroundPermissionsAsync();
    if (granted) return 'granted';
    const wasRefused = status === Location.PermissionStatus.DENIED;
    if (wasRefused && (!canAskAgain || !(await explain()))) return 'blocked';
    return (await position.ask()) ? 'granted' : 'refused';
  },

  /** A position that is exact enough to find what is near. Rejects after a time limit. */
  fix: (): Promise<Position> =>
    new Promise((resolve, reject) => {
      const timer = setTimeout(() => reject(new Error('No position in time')), FIX.limit);
      Location.getCurrentPositionAsync({ accuracy: FIX.accuracy })
        .then(({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }), reject)
        .finally(() => clearTimeout(timer));
    }),
};
