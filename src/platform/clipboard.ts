import { setStringAsync } from 'expo-clipboard';

export const clipboard = {
  /** Rejects if the text wasn't copied, which a browser may refuse. */
  async set(text: string): Promise<void> {
    if ((await setStringAsync(text)) === false) throw new Error('The clipboard refused the text');
  },
};
