import { Linking } from 'react-native';

export const links = {
  /** The link that started the app. */
  launchLink: (): Promise<string | null> => Linking.getInitialURL(),

  /** Links that arrive while the app runs. */
  onLink(listener: (url: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },

  /** Opens the address in the app that handles it; rejects if there is none. */
  async open(url: string): Promise<void> {
    await Linking.openURL(url);
  },

  canOpen: (url: string): Promise<boolean> => Linking.canOpenURL(url),

  /** Opens the device's settings for this app. */
  openSettings: (): Promise<void> => Linking.openSettings(),
};
