import AsyncStorage from '@react-native-async-storage/async-storage';

const KEY = 'token';

/** Browsers have no secure store. */
export const tokenStore = {
  read: (): Promise<string | null> => AsyncStorage.getItem(KEY),
  write: (token: string): Promise<void> => AsyncStorage.setItem(KEY, token),
};
