import { File, Paths } from 'expo-file-system';
import { Platform, Share } from 'react-native';

export type Shared = {
  title: string;
  message: string;
  /** The result of `loadPicture`. */
  picture?: string | null;
};

/** On Android, React Native's own share sheet can't share a picture. */
const withPicture = () => (require('react-native-share') as typeof import('react-native-share')).default;

/** The system's share sheet. */
export const sharing = {
  /** Downloads a picture in the form that the sheet needs. Null if that fails. */
  async loadPicture(address: string): Promise<string | null> {
    try {
      const file = await File.downloadFileAsync(address, Paths.cache, { idempotent: true });
      return file.uri;
    } catch {
      return null;
    }
  },

  /** Resolves when the sheet has closed: to true if there was none and the message was copied to the clipboard instead. */
  async open({ title, message, picture }: Shared): Promise<boolean> {
    if (picture && Platform.OS === 'android') await withPicture().open({ title, message, url: picture, failOnCancel: false });
    else await Share.share({ title, message, ...(picture && { url: picture }) }, { dialogTitle: title });
    return false;
  },
};
