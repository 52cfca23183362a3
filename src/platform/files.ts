import { File, Paths } from 'expo-file-system';

/** The system may empty the cache whenever it needs space. */
export type Folder = 'document' | 'cache';

/** Files that the app keeps, in its documents folder unless another is named. */
export const files = {
  /** The file's address on the device, or null if it doesn't exist. */
  find(name: string, folder: Folder = 'document'): string | null {
    const file = new File(Paths[folder], name);
    return file.exists ? file.uri : null;
  },

  /** Any file on the device, such as a photo, in the form that an upload needs. */
  read: async (uri: string): Promise<Blob> => new File(uri),

  /** Deletes a file that must not stay on the device, such as the photo of a document. */
  discard(uri: string): void {
    try {
      new File(uri).delete();
    } catch {
      // It is gone already.
    }
  },

  /** Downloads to a temporary file first, so that an interrupted download never replaces the file. */
  async download(url: string, name: string, folder: Folder = 'document'): Promise<string> {
    const part = await File.downloadFileAsync(url, new File(Paths[folder], `${name}_temp`), { idempotent: true });
    const file = new File(Paths[folder], name);
    await part.move(file, { overwrite: true });
    return file.uri;
  },
};
