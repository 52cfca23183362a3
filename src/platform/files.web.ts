import type { Folder } from './files';

/** A browser caches downloads itself, so the web address is used as the file's address. */
export const files = {
  find: (_name: string, _folder?: Folder): string | null => null,
  read: async (uri: string): Promise<Blob> => (await fetch(uri)).blob(),
  discard: (uri: string): void => URL.revokeObjectURL(uri),
  download: async (url: string, _name: string, _folder?: Folder): Promise<string> => url,
};
