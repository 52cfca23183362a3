import { files } from '@/platform/files';

const shortHash = (text: string) => [...text].reduce((hash, letter) => (hash * 31 + letter.charCodeAt(0)) >>> 0, 0).toString(36);

/** A picture's copy on the device; until there is one, its web address. `CachedImage` doesn't need it: it has a cache of its own. */
export async function getCachedImage(address: string): Promise<string> {
  const name = shortHash(address);
  const copy = files.find(name, 'cache');
  if (!copy) files.download(address, name, 'cache').catch(() => undefined);
  return copy ?? address;
}
