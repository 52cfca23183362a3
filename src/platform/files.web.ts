import type { Folder } from './files';

/** A browser keeps downloads in its own cache: the web address serves as the file's. */
export const files = {
  find: (_name: string, _folder?: Folder): string | null => null,
  read: async (uri: string): Promise<Blob> => (await fetch(uri)).blob(),
  discard: (uri: string): void => URL.revokeObjectURL(uri),
  download: async (url: string, _name: string, _folder?: Folder): Promise<string> => url,
};
