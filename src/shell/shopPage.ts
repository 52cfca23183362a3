import { CollectionApi } from '@/api/products';
import { parseAddress } from '@/platform/pageAddress';
import { settings } from '@/config/settings';

type ShopPage = { kind: 'product' | 'collection'; handle: string };

/** The page of the shop's web site that the app has a screen of its own for. */
export function shopPage(address: string): ShopPage | undefined {
  const url = parseAddress(address);
  if (!url || url.host.replace(/^www\./, '') !== settings.shopHost) return undefined;
  const [area, name, ...rest] = url.pathname.split('/').filter(Boolean);
  if (!name) return undefined;
  if (area === 'products') return { kind: 'product', handle: name };
  if (area !== 'collections') return undefined;
  const isProduct = rest[0] === 'products' && rest[1];
  return isProduct ? { kind: 'product', handle: rest[1] } : { kind: 'collection', handle: [name, ...rest].join('/') };
}

/** Text from a link as it is meant, however it was written there. */
function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** What the collection's screen is opened with; nothing when the backend knows no such collection. Rejects when it can't be asked. */
export async function findCollection(handle: string) {
  const { data: answer } = await CollectionApi.fetchIdFromHandle({ handle: decoded(handle) });
  return answer.success === true && answer.data ? { id: answer.data.id, name: answer.data.name } : undefined;
}

/** The same page, whichever way its address is written. */
export function isSamePage(one: string, other: string): boolean {
  const [a, b] = [shopPage(one), shopPage(other)];
  if (a && b) return a.kind === b.kind && a.handle === b.handle;
  const href = parseAddress(one)?.href;
  return one === other || (!!href && href === parseAddress(other)?.href);
}

/** Who may speak to the app: the site that was opened, and the shop itself. */
export function isTrusted(origin: string, openedUrl: string): boolean {
  const sender = parseAddress(origin);
  return !!sender && (sender.host === settings.shopHost || sender.origin === parseAddress(openedUrl)?.origin);
}
