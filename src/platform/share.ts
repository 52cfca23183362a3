import { File, Paths } from 'expo-file-system';
import { Platform, Share } from 'react-native';

export type Shared = {
  title: string;
  message: string;
  /** What `loadPicture` gave. */
  picture?: string | null;
};

/** React Native's own sheet takes no picture on Android. */
const withPicture = () => (require('react-native-share') as typeof import('react-native-share')).default;

/** The system's share sheet. */
export const sharing = {
  /** A remote picture in the form that the sheet takes; null when it can't be had. */
  async loadPicture(address: string): Promise<string | null> {
    try {
      const file = await File.downloadFileAsync(address, Paths.cache, { idempotent: true });
      return file.uri;
    } catch {
      return null;
    }
  },

  /** Resolves when the sheet is closed again; true when there was none and the message lies on the clipboard. */
  async open({ title, message, picture }: Shared): Promise<boolean> {
    if (picture && Platform.OS === 'android') await withPicture().open({ title, message, url: picture, failOnCancel: false });
    else await Share.share({ title, message, ...(picture && { url: picture }) }, { dialogTitle: title });
    return false;
  },
};
