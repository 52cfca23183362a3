import { files } from '@/platform/files';

const shortHash = (text: string) => [...text].reduce((hash, letter) => (hash * 31 + letter.charCodeAt(0)) >>> 0, 0).toString(36);

/** Not in use. The address of a picture's copy on the device, or its web address until there is one. Not for `CachedImage`, which has its own cache. */
export async function getCachedImage(address: string): Promise<string> {
  const name = shortHash(address);
  const copy = files.find(name, 'cache');
  if (!copy) files.download(address, name, 'cache').catch(() => undefined);
  return copy ?? address;
}
