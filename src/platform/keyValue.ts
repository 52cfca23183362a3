import AsyncStorage from '@react-native-async-storage/async-storage';

/** Stores texts under keys, across launches. `get` never rejects; `set` and `remove` do if the storage fails. */
export const keyValue = {
  /** Like `get`, but rejects if the storage can't be read. For values that would otherwise seem missing and be overwritten. */
  read: (key: string): Promise<string | null> => AsyncStorage.getItem(key),

  async get(key: string): Promise<string | null> {
    try {
      return await AsyncStorage.getItem(key);
    } catch {
      return null;
    }
  },

  async multiGet(keys: readonly string[]): Promise<(string | null)[]> {
    try {
      const found = new Map(await AsyncStorage.multiGet(keys));
      return keys.map((key) => found.get(key) ?? null);
    } catch {
      return keys.map(() => null);
    }
  },

  /** Never rejects. */
  keys: (): Promise<readonly string[]> => AsyncStorage.getAllKeys().catch(() => []),

  set: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),

  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
};
