import * as Device from 'expo-device';
import { Dimensions, Platform } from 'react-native';

export type Side = { width: number; height: number };

/** The operating system, as it is named to the backend. */
export const platform: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android';

export const isTablet = Device.deviceType === Device.DeviceType.TABLET;

/**
 * The app's window, read only once: sizes don't change when the phone is turned. The app is always upright, but a push message can
 * start it before it has a window, and then these are the sides of a phone that may lie sideways.
 */
export const appWindow: Side = (() => {
  const { width, height } = Dimensions.get('window');
  return { width: Math.min(width, height), height: Math.max(width, height) };
})();

/** The device's model. Load times are reported with it if nobody is signed in. */
export const deviceModelId = () => Device.modelId ?? Device.modelName ?? 'unknown';
export const deviceBrand = () => Device.brand ?? '';
