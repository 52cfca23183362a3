import { CollectionApi } from '@/api/products';
import { parseAddress } from '@/platform/pageAddress';
import { settings } from '@/config/settings';

type ShopPage = { kind: 'product' | 'collection'; handle: string };

const isShopHost = ({ host }: URL) => host.replace(/^www\./, '') === settings.shopHost;

function decoded(step: string): string {
  try {
    return decodeURIComponent(step);
  } catch {
    return step;
  }
}

/** The steps of a path on the shop's web site, as plain text: whoever puts one into a request encodes it. */
function shopPath(address: string): string[] {
  const url = parseAddress(address);
  return url && isShopHost(url) ? url.pathname.split('/').filter(Boolean).map(decoded) : [];
}

export function reelOf(address: string): string | undefined {
  const [area, id] = shopPath(address);
  return area === 'reels' ? id : undefined;
}

/** The ids in the link of a shared wishlist or letter that came by the shop's own host, not through the attribution service. */
export function sharedIds(address: string): { wl_id?: string; ll_id?: string } | undefined {
  if (shopPath(address).join('/') !== 'shared') return undefined;
  const query = parseAddress(address)?.searchParams;
  return { wl_id: query?.get('wl_id') ?? undefined, ll_id: query?.get('ll_id') ?? undefined };
}

/** The page of the shop's web site that the app has a screen of its own for. */
export function shopPage(address: string): ShopPage | undefined {
  const [area, name, ...rest] = shopPath(address);
  if (!name) return undefined;
  if (area === 'products') return { kind: 'product', handle: name };
  if (area !== 'collections') return undefined;
  const isProduct = rest[0] === 'products' && rest[1];
  return isProduct ? { kind: 'product', handle: rest[1] } : { kind: 'collection', handle: [name, ...rest].join('/') };
}

/** What the collection's screen is opened with; nothing when the backend knows no such collection. Rejects when it can't be asked. */
export async function findCollection(handle: string) {
  const { data: answer } = await CollectionApi.fetchIdFromHandle({ handle });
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
  return !!sender && (isShopHost(sender) || sender.origin === parseAddress(openedUrl)?.origin);
}
