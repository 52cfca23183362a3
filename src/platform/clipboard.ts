import { setStringAsync } from 'expo-clipboard';

export const clipboard = {
  /** Rejects when the text was not taken, as a browser may decide. */
  async set(text: string): Promise<void> {
    if ((await setStringAsync(text)) === false) throw new Error('The clipboard refused the text');
  },
};
