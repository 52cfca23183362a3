import { Platform } from 'react-native';

/** Browsers have no native animation driver, and asking for one there logs a warning. */
export const nativeMotion = Platform.OS !== 'web';
