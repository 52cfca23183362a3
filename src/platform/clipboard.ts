import { setStringAsync } from 'expo-clipboard';

export const clipboard = {
  async set(text: string): Promise<void> {
    await setStringAsync(text);
  },
};
