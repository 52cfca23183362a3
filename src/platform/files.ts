import { File, Paths } from 'expo-file-system';

/** The system may empty the cache whenever it needs room. */
export type Folder = 'document' | 'cache';

/** Files that the app keeps, in its documents folder unless another is named. */
export const files = {
  /** The file's own address, or null while there is none. */
  find(name: string, folder: Folder = 'document'): string | null {
    const file = new File(Paths[folder], name);
    return file.exists ? file.uri : null;
  },

  /** Any file of this device, such as the camera's, as a part of a form. */
  read: async (uri: string): Promise<Blob> => new File(uri),

  /** Deletes a file of this device that must not lie about, such as the photo of a document. */
  discard(uri: string): void {
    try {
      new File(uri).delete();
    } catch {
      // It is gone already.
    }
  },

  /** Half a download never takes the file's place. */
  async download(url: string, name: string, folder: Folder = 'document'): Promise<string> {
    const part = await File.downloadFileAsync(url, new File(Paths[folder], `${name}_temp`), { idempotent: true });
    const file = new File(Paths[folder], name);
    await part.move(file, { overwrite: true });
    return file.uri;
  },
};
