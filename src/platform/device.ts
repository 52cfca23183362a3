import * as Device from 'expo-device';
import { Dimensions, Platform } from 'react-native';

export type Side = { width: number; height: number };

/** The operating system as the backend knows it. */
export const platform: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android';

export const isTablet = Device.deviceType === Device.DeviceType.TABLET;

/** The app window, read once: a rotation or a split screen changes no size. */
export const appWindow: Side = (() => {
  const { width, height } = Dimensions.get('window');
  return { width, height };
})();

/** Names the device's model in reports of guests. */
export const deviceModelId = () => Device.modelId ?? Device.modelName ?? 'unknown';
export const deviceBrand = () => Device.brand ?? '';
