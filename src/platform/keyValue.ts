import AsyncStorage from '@react-native-async-storage/async-storage';

/** Text values under text keys, kept across launches. `get` never throws; writing rejects when the device refuses. */
export const keyValue = {
  /** For what must not be overwritten because it could not be read: rejects then. */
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
