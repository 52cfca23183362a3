import * as Location from 'expo-location';

export type Position = { latitude: number; longitude: number };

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
};
