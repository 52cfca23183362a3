import * as SecureStore from 'expo-secure-store';
import { keyValue } from './keyValue';

const KEY = 'token';
const IS_OURS = 'tokenOfThisInstallation';

/**
 * The login token's place: the platform's secure store. An iPhone keeps that store when the app is deleted, so a login
 * counts only beside a mark in the app's own storage, which goes with the app.
 */
export const tokenStore = {
  read: async (): Promise<string | null> => ((await keyValue.read(IS_OURS)) ? SecureStore.getItemAsync(KEY) : null),

  async write(token: string): Promise<void> {
    await SecureStore.setItemAsync(KEY, token);
    await keyValue.set(IS_OURS, 'true');
  },
};
