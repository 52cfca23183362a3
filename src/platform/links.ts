import { Linking } from 'react-native';

export const links = {
  /** The link that started the app. */
  launchLink: (): Promise<string | null> => Linking.getInitialURL(),

  /** Links that arrive while the app runs. */
  onLink(listener: (url: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },

  /** Hands the address to the app that takes it; rejects when there is none. */
  async open(url: string): Promise<void> {
    await Linking.openURL(url);
  },

  canOpen: (url: string): Promise<boolean> => Linking.canOpenURL(url),

  /** The device's settings of this app. */
  openSettings: (): Promise<void> => Linking.openSettings(),
};
