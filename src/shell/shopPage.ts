import { CollectionApi } from '@/api/products';
import { settings } from '@/config/settings';
import { parseAddress } from '@/platform/pageAddress';

type ShopPage = { kind: 'product' | 'collection'; handle: string };

const isShopHost = ({ host }: URL) => host.replace(/^www\./, '') === settings.shopHost;

function decoded(part: string): string {
  try {
    return decodeURIComponent(part);
  } catch {
    return part;
  }
}

/** The decoded parts of a path on the shop's web site. They must be encoded again for a request. */
function shopPath(address: string): string[] {
  const url = parseAddress(address);
  return url && isShopHost(url) ? url.pathname.split('/').filter(Boolean).map(decoded) : [];
}

export function reelOf(address: string): string | undefined {
  const [area, id] = shopPath(address);
  return area === 'reels' ? id : undefined;
}

/** The ids in a link to a shared wishlist or letter, if the link is on the shop's own host and not one of the attribution service. */
export function sharedIds(address: string): { wl_id?: string; ll_id?: string } | undefined {
  if (shopPath(address).join('/') !== 'shared') return undefined;
  const query = parseAddress(address)?.searchParams;
  return { wl_id: query?.get('wl_id') ?? undefined, ll_id: query?.get('ll_id') ?? undefined };
}

/** The product or collection that an address on the shop's web site leads to, as the app has screens of its own for these. */
export function shopPage(address: string): ShopPage | undefined {
  const [area, name, ...rest] = shopPath(address);
  if (!name) return undefined;
  if (area === 'products') return { kind: 'product', handle: name };
  if (area !== 'collections') return undefined;
  const isProduct = rest[0] === 'products' && rest[1];
  return isProduct ? { kind: 'product', handle: rest[1] } : { kind: 'collection', handle: [name, ...rest].join('/') };
}

/** What the collection's screen needs; undefined if the backend doesn't know the collection. Rejects if the request fails. */
export async function findCollection(handle: string) {
  const { data: answer } = await CollectionApi.fetchIdFromHandle({ handle });
  return answer.success === true && answer.data ? { id: answer.data.id, name: answer.data.name } : undefined;
}

/** Whether two addresses lead to the same page, even if they are written differently. */
export function isSamePage(one: string, other: string): boolean {
  const [a, b] = [shopPage(one), shopPage(other)];
  if (a && b) return a.kind === b.kind && a.handle === b.handle;
  const href = parseAddress(one)?.href;
  return one === other || (!!href && href === parseAddress(other)?.href);
}

/** Whether the app accepts a message from this origin: only the site that was opened and the shop itself may send any. */
export function isTrusted(origin: string, openedUrl: string): boolean {
  const sender = parseAddress(origin);
  return !!sender && (isShopHost(sender) || sender.origin === parseAddress(openedUrl)?.origin);
}
