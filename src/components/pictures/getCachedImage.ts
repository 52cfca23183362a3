import { files } from '@/platform/files';

const shortHash = (text: string) => [...text].reduce((hash, letter) => (hash * 31 + letter.charCodeAt(0)) >>> 0, 0).toString(36);

/** A picture's copy on the device; until there is one, its web address. The slides don't need it: `Picture` has a cache of its own. */
export function getCachedImage(address: string): string {
  const name = shortHash(address);
  const copy = files.find(name, 'cache');
  if (!copy) files.download(address, name, 'cache').catch(() => undefined);
  return copy ?? address;
}
