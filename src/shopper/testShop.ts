import type { CartWishItem } from '@/api/cart';
import type { Id } from '@/records';

type Body = { id: Id; item: CartWishItem; product_id: Id; product_ids: Id[] };
/** Some answers repeat their `status` in the body. */
type Answer = { status?: number; data?: unknown; success?: boolean };

let nextRow = 100;

/** A backend in memory that holds one shopper's lists, for tests of what the device keeps. */
export function openTestShop() {
  const shop = {
    cart: [] as { id: Id; item: CartWishItem }[],
    wishlist: [] as Id[],
    /** "VERB path" of every request, oldest first. */
    requests: [] as string[],
    /** Answers that replace the shop's own, by path. */
    instead: {} as Record<string, () => Answer | Promise<Answer>>,
    countRequests: (path: string) => shop.requests.filter((request) => request.includes(path)).length,
  };

  const answers: Record<string, (body: Body, query: URLSearchParams) => unknown> = {
    'v2/features/cart/add': ({ item }) => {
      const row = { id: nextRow++, item };
      shop.cart.push(row);
      return { id: row.id };
    },
    'v2/features/cart/update': ({ id, item }) => shop.cart.filter((row) => row.id === id).forEach((row) => (row.item = item)),
    'v2/features/cart/remove': (_, query) => void (shop.cart = shop.cart.filter((row) => String(row.id) !== query.get('id'))),
    'v2/features/cart/fetch': () => shop.cart,
    'v2/omnichannel/addToWishlist': ({ product_id }) => void (shop.wishlist = [...new Set([...shop.wishlist, product_id])]),
    'v2/omnichannel/removeFromWishlist': ({ product_id }) => void (shop.wishlist = shop.wishlist.filter((id) => id !== product_id)),
    'v2/omnichannel/getWishlist': () => shop.wishlist.map((product_id) => ({ product_id })),
    'apps/productScreen/fetchMultipleProductMini': ({ product_ids }) => product_ids.map((id) => ({ id, title: `Piece ${id}` })),
  };

  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, init) => {
    const url = new URL(String(address));
    const path = url.pathname.slice(1);
    shop.requests.push(`${init?.method} ${path}`);
    // POST takes longer, so that a removal overtakes an addition that was sent just before it.
    await new Promise((resolve) => setTimeout(resolve, init?.method === 'POST' ? 5 : 0));
    const body = init?.body ? JSON.parse(String(init.body)) : {};
    const aborted = new Promise<never>((_, reject) => init?.signal?.addEventListener('abort', () => reject(new Error('Aborted'))));
    const given = shop.instead[path] && (await Promise.race([shop.instead[path](), aborted]));
    const answer: Answer = given ?? { data: answers[path]?.(body, url.searchParams) };
    return new Response(JSON.stringify({ success: true, ...answer }), { status: answer.status });
  });
  return shop;
}
