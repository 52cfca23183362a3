import { File, Paths } from 'expo-file-system';

const documents = (name: string) => new File(Paths.document, name);

/** Files that the app keeps in its documents folder. */
export const files = {
  /** The file's own address, or null while there is none. */
  find(name: string): string | null {
    const file = documents(name);
    return file.exists ? file.uri : null;
  },

  /** Any file of this device, such as the camera's, as a part of a form. */
  read: async (uri: string): Promise<Blob> => new File(uri),

  /** Half a download never takes the file's place. */
  async download(url: string, name: string): Promise<string> {
    const part = await File.downloadFileAsync(url, documents(`${name}.part`), { idempotent: true });
    const file = documents(name);
    await part.move(file, { overwrite: true });
    return file.uri;
  },
};
