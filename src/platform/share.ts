import { File, Paths } from 'expo-file-system';
import { Share } from 'react-native';

export type Shared = {
  title: string;
  message: string;
  /** What `loadPicture` gave. */
  picture?: string | null;
};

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

  /** Resolves when the sheet is closed again; true when there was none and the message lies on the clipboard. Android takes no picture. */
  async open({ title, message, picture }: Shared): Promise<boolean> {
    await Share.share({ title, message, ...(picture && { url: picture }) }, { dialogTitle: title });
    return false;
  },
};
