import * as Location from 'expo-location';
import { Platform } from 'react-native';
import { showDialog } from './dialog';

export type Position = { latitude: number; longitude: number };

/** "refused" was said just now; "barred" stands from earlier, or the question was put off. */
export type Permission = 'granted' | 'refused' | 'barred';

const FIX = Platform.OS === 'ios' ? { accuracy: Location.Accuracy.High, limit: 15_000 } : { accuracy: Location.Accuracy.Low, limit: 20_000 };

/** Android wants the reason given before a question is put a second time. */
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
  /** Without asking. A rough position, which Android lets the shopper grant instead, doesn't count. */
  async isAllowed(): Promise<boolean> {
    const { granted, android } = await Location.getForegroundPermissionsAsync();
    return granted && android?.accuracy !== 'coarse';
  },

  ask: async (): Promise<boolean> => (await Location.requestForegroundPermissionsAsync()).granted,

  /** Can take very long indoors: the caller sets its own limit. */
  async current(): Promise<Position> {
    const { coords } = await Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.High, mayShowUserSettingsDialog: false });
    return { latitude: coords.latitude, longitude: coords.longitude };
  },

  /** Asks, where the system still lets it. A rough position will do. */
  async request(): Promise<Permission> {
    const { granted, status, canAskAgain } = await Location.getForegroundPermissionsAsync();
    if (granted) return 'granted';
    const wasRefused = status === Location.PermissionStatus.DENIED;
    if (wasRefused && (!canAskAgain || !(await explain()))) return 'barred';
    return (await position.ask()) ? 'granted' : 'refused';
  },

  /** Good enough to tell what is near; rejects when none comes in time. */
  fix: (): Promise<Position> =>
    new Promise((resolve, reject) => {
      const timer = setTimeout(() => reject(new Error('No position in time')), FIX.limit);
      Location.getCurrentPositionAsync({ accuracy: FIX.accuracy })
        .then(({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }), reject)
        .finally(() => clearTimeout(timer));
    }),
};
