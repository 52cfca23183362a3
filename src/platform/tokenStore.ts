import * as SecureStore from 'expo-secure-store';
import { keyValue } from './keyValue';

const KEY = 'token';
const IS_OURS = 'tokenOfThisInstallation';

/**
 * Keeps the login token in the system's secure store. An iPhone keeps that store even after the app is deleted. So the token
 * only counts with a mark in the app's own storage, which is deleted with the app.
 */
export const tokenStore = {
  read: async (): Promise<string | null> => ((await keyValue.read(IS_OURS)) ? SecureStore.getItemAsync(KEY) : null),

  async write(token: string): Promise<void> {
    await SecureStore.setItemAsync(KEY, token);
    await keyValue.set(IS_OURS, 'true');
  },

  /** The token that another tab of the browser has stored since this one first read or last wrote it; "" if it has signed out. On phones always undefined. */
  replacement: (): string | undefined => undefined,
};
