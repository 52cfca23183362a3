import { Platform, ToastAndroid } from 'react-native';

/** The system's own short message. False where the system has none. */
export function showShortMessage(text: string): boolean {
  if (Platform.OS !== 'android') return false;
  ToastAndroid.show(text, ToastAndroid.SHORT);
  return true;
}
