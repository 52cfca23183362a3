/*
 * Answers searches and product recommendations. Two ways of choosing feed the recommendation
 * routes: `similarTo` ranks pieces by what they share with a given one, and `chosenFor` ranks a
 * collection by popularity plus a share that depends on the visitor. The `secondary/retail` routes
 * wrap the result with `recommendation`, which gives page addresses and a token, whereas
 * `youMayLike` and the outside service send product details made by `minis`. A product or category
 * that can't be found gives an empty list, not a refusal.
 */
import { findBySku, findProduct, products, stockOf, type Product } from '../catalogue';
import { collection, collections } from '../catalogue/collections';
import { search, suggest } from '../catalogue/search';
import { seed, share } from '../catalogue/seeded';
import { ok, plain, type Handler, type Routes } from '../http';
import { entry, PAGE_SIZE } from '../lookup';
import { minis } from './catalogue';

/** An answer of the retail service: page addresses, and a token that later analytics events contain. */
const recommendation = (found: Product[], visitor: unknown) => ({
  prods: found.map(({ handle }) => `/products/${handle}`),
  token: seed(`${visitor}/${found.length}`).toString(36),
});

/**
 * Looks only at the first variant, so each product needs at least one, and asks for two or more
 * pieces of it.
 */
const inStock = (product: Product) => stockOf(product.variants[0].id) > 1;

/** Pieces similar to one: the same design first, then the same style, colour and metal. */
function similarTo(piece: Product, sameKind: boolean): Product[] {
  const name = piece.design.split('/')[0];
  // With `sameKind`, a piece of the same product type that shares design, style, colour and metal
  // scores 3 + 2 + 1.5 + 2 = 8.5 plus its popularity. Without it, only the other product types
  // score. The wrong kind gets 0 but isn't removed, so it can still fill up a short list.
  const score = (other: Product) =>
    (other.productType === piece.productType) === sameKind
      ? (other.design.split('/')[0] === name ? 3 : 0) +
        (other.style === piece.style ? 2 : 0) +
        (other.colour === piece.colour ? 1.5 : 0) +
        (other.jewelleryType === piece.jewelleryType ? 2 : 0) +
        other.popularity
      : 0;
  // `filter` makes a new array, so `sort` doesn't reorder the shared catalogue.
  return products
    .filter((other) => other.id !== piece.id && other.gender === piece.gender && inStock(other))
    .sort((a, b) => score(b) - score(a))
    .slice(0, 12);
}

/** Each visitor gets a different selection, which stays the same. */
const chosenFor = (visitor: unknown, from: Product[]) =>
  from
    .filter(inStock)
    .map((product) => ({ product, rank: product.popularity + share(`${visitor}/${product.id}`) }))
    .sort((a, b) => b.rank - a.rank)
    .slice(0, 15)
    .map(({ product }) => product);

/**
 * Maps the category names that the app sends to handles of collections. Each handle must exist in
 * the catalogue, as `getCategoryReco` reads its products straight away.
 */
const RECOMMENDED_FROM: Record<string, string> = {
  Anklets: 'anklets',
  Rings: 'rings',
  Partnerships: 'bestsellers',
  Rakhis: 'rakhi-gifts',
  Pendants: 'necklaces',
  Earrings: 'earrings',
  Men: 'mens',
  Gold: 'gold-jewellery',
};

/** Stands in for the outside recommendation service, whose picture addresses have no scheme. */
const outsideService: Handler = ({ body, origin }) => {
  // A missing, zero or unreadable `num` becomes 15.
  const count = Math.min(30, Number(body.query?.num) || 15);
  const chosen = chosenFor(body.query?.boxx_token_id, collections.find(({ handle }) => handle === 'all')!.products).slice(0, count);
  return plain({
    result: minis(chosen, origin).map((mini) => ({
      id: mini.id,
      properties: {
        name: mini.title,
        msp_val: mini.price,
        mrp_val: mini.compare_at_price,
        rating: mini.avg_review,
        num_reviews: mini.review_count,
        image: mini.image_url.replace(/^https?:/, ''),
        category: [mini.product_type],
        lastUpdatedFromFeedOn: new Date(mini.created_at).toISOString(),
      },
    })),
  });
};

export const searchRoutes: Routes = {
  'GET apps/recommendations/searchSuggestions': ({ query }) => ok({ predictiveSearch: suggest(query.search_term ?? '') }),
  'GET apps/homeScreen/trendingList': () =>
    ok(['Evil eye', 'Jhumkas', 'Mangalsutra', 'Name necklace', 'Rose gold rings', 'Silver anklets', 'Lab diamond studs', 'Kada for men']),
  'POST secondary/retail/getSearch': ({ body }) => {
    const { found, facets } = search(String(body.query ?? ''), { filter: String(body.filter ?? ''), order: String(body.order ?? '') });
    // Pages count from 0: page 2 skips the first 2 × `PAGE_SIZE` pieces. Negative or unreadable
    // pages give the first one. `total` below counts all matches, not just this page.
    const first = Math.max(0, Math.floor(Number(body.page) || 0)) * PAGE_SIZE;
    const { prods, token } = recommendation(found.slice(first, first + PAGE_SIZE), body.id);
    return plain({ products: prods, facets, total: found.length, token });
  },

  'POST secondary/retail/getReco': ({ body }) => plain(recommendation(chosenFor(body.id, collection('bestsellers').products), body.id)),
  'POST secondary/retail/getOthersReco': ({ body }) => {
    const piece = findProduct(body.productId);
    return plain(recommendation(piece ? similarTo(piece, true) : [], body.id));
  },
  'POST secondary/retail/getFBT': ({ body }) => {
    // The app sends product ids or SKUs.
    const lines = (Array.isArray(body.products) ? body.products : []).flatMap(
      (line: { id?: unknown }) => findProduct(line?.id) ?? findBySku(line?.id)?.product ?? [],
    );
    // Sets compare objects by identity, so both look-ups must return the same product objects that
    // `products` holds. Otherwise a piece that was sent could be recommended again.
    const held = new Set(lines);
    // Each piece adds up to six of other product types. Three pieces give at most 18, from which
    // duplicates and the pieces sent are removed before the cut to 12. Those for the first piece
    // come first.
    const together = new Set<Product>(lines.flatMap((piece: Product) => similarTo(piece, false).slice(0, 6)));
    return plain(recommendation([...together].filter((piece) => !held.has(piece)).slice(0, 12), body.id));
  },
  'POST secondary/retail/getCategoryReco': ({ body }) => {
    // A category without an entry gets an empty recommendation.
    const handle = entry(RECOMMENDED_FROM, body.category);
    return plain(recommendation(handle ? chosenFor(body.id, collection(handle).products) : [], body.id));
  },
  'GET apps/recommendations/youMayLike': ({ query, origin }) => {
    const piece = findProduct(query.product_id);
    return ok(piece ? minis(similarTo(piece, true), origin) : []);
  },

  'POST recommendations': outsideService,
  'POST recommendations/': outsideService,
};
