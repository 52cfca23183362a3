import * as SecureStore from 'expo-secure-store';

const KEY = 'token';

/** The login token's place: the platform's secure store. */
export const tokenStore = {
  read: (): Promise<string | null> => SecureStore.getItemAsync(KEY),
  write: (token: string): Promise<void> => SecureStore.setItemAsync(KEY, token),
};
