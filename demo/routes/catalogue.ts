/*
 * Answers the shop app's requests about pieces and collections from a table whose keys are a
 * method and a path. Handlers find a product or collection by an id or handle in the query or
 * body, and reply with ok, or with refuse when nothing is found. Routes about one product share
 * forProduct, and lists of products mostly go through minis, which adds delivery days for a
 * pincode. A collection's page passes through listing, then pageOf, then minis, so it is filtered
 * and sorted before it is cut. The handlers read the catalogue and keep no state of their own.
 */
import type { Id } from '../../src/records';
import { findByHandle, findBySku, findProduct, findVariant, picturesOf, productMini, stockOf, type Product } from '../catalogue';
import { collection, collections, findCollection, findCollectionByHandle, type Collection } from '../catalogue/collections';
import { description, goldIsLowest, goldPrice, madeToOrder, madeToOrderExtra, productInfo, shippingDetails } from '../catalogue/details';
import { engraving } from '../catalogue/engraving';
import { filmsOf } from '../catalogue/films';
import { daysFromShelf, filterOptions, filterProducts, sortProducts } from '../catalogue/listing';
import { reviewsOf } from '../catalogue/reviews';
import { bundlesOf } from '../content/bundles';
import { promotions, sectionOrder } from '../content/productOffers';
import { ok, refuse, type Call, type Handler, type Reply, type Routes } from '../http';
import { pageOf } from '../lookup';
import { ADD_ONS } from '../shoppers/offers';
import { daysTo } from '../shoppers/places';

/**
 * Sent to the app beside the stock count. The server does not compare the two itself.
 */
const HURRY_UP_BELOW = 5;

/** For routes about one product. Refuses when the request names none that exists. */
export const forProduct =
  <Data>(answer: (product: Product, call: Call) => Reply<Data>, key = 'id'): Handler<Data> =>
  (call) => {
    // The id is read from the query alone, under the name given as key, because some routes call
    // it product_id or productId. Routes that send the id in the body have to look the product up
    // themselves.
    const product = findProduct(call.query[key]);
    return product ? answer(product, call) : refuse('We couldn’t find this piece');
  };

/**
 * Bodies arrive unchecked. Whatever is not an array counts as an empty list, so a missing field
 * gives an empty answer instead of an exception in map.
 */
const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);
export const minis = (products: Product[], origin: string, pincode?: unknown) => {
  // The days to the pincode are the same for the whole list, so they are worked out once. Only
  // daysFromShelf depends on the piece.
  const days = daysTo(pincode);
  return products.map((product) => productMini(product, origin, daysFromShelf(product, days)));
};
/**
 * The type predicate makes filter(known) return T[] without undefined, which spares its users a
 * cast.
 */
const known = <T>(entry: T | undefined): entry is T => entry !== undefined;
/**
 * Unknown ids drop out, so the result can be shorter than the list of ids, while order and repeats
 * are kept. Note that map also passes the index: a second parameter added to findProduct would
 * receive it here.
 */
const productsById = (ids: unknown) => listOf(ids).map(findProduct).filter(known);

/**
 * Positions count from 1, so the pictures of a product with id 12 get the ids 12-1, 12-2 and so
 * on.
 */
const pictures = (product: Product, origin: string) =>
  picturesOf(product, origin).map((src, index) => ({ id: `${product.id}-${index + 1}`, product_id: product.id, src, position: index + 1 }));

/** A collection's products with filter, sort and place of delivery applied. */
function listing(found: Collection, { sort_by, pincode, ...filter }: Record<string, unknown>): Product[] {
  // The filter holds whatever else the body contains, including collection_id and page, so a new
  // field in the body reaches filterProducts without a change here. The pincode is taken out
  // because filtering works with days, not with the code.
  return sortProducts(filterProducts(found.products, filter, daysTo(pincode)), sort_by);
}

const productPage = ({ body, origin }: Call) => {
  // Paging comes after filtering and sorting, as otherwise each page would be sorted on its own.
  // Minis are built for the one page only. The refusal carries an empty list, so the data has the
  // same shape either way.
  const found = findCollection(body.collection_id);
  return found ? ok(minis(pageOf(listing(found, body), body.page), origin, body.pincode)) : refuse('We couldn’t find this collection', []);
};

const QUICK_FILTERS = [
  'bestseller_60',
  'new',
  'top_rated',
  'budget_buys',
  'rose_gold',
  'trending',
  'fast_delivery',
  'express_delivery',
  'price_drop',
];
/**
 * Compared with the general list, this one leaves out the budget, delivery and price drop filters
 * and adds gold.
 */
const GOLD_QUICK_FILTERS = ['bestseller_60', 'new', 'top_rated', 'rose_gold', 'gold', 'trending'];

function quickFiltersOf({ handle, products }: Collection): string[] {
  // The choice goes by the start of the handle, so renaming a collection can change its quick
  // filters. A handle like gold-rings gets the gold list, while mens gets the general one.
  const keys = handle.startsWith('gold') || handle.startsWith('lab') ? GOLD_QUICK_FILTERS : QUICK_FILTERS;
  // Rose gold is offered only if at least one product of the collection has that colour, so the
  // filter never leads to an empty page by itself.
  return keys.filter((key) => key !== 'rose_gold' || products.some(({ colour }) => colour === 'Rose Gold'));
}

/**
 * The default matters for JSON, which leaves out undefined values: is_category is thus sent as
 * false for collections that don't set it.
 */
const card = ({ id, handle, name, isCategory = false }: Collection, origin: string) => ({
  id,
  handle,
  name,
  is_category: isCategory,
  image_url: `${origin}/pictures/tiles/${handle}.webp`,
});

export const catalogueRoutes: Routes = {
  'GET apps/productScreen/fetchProductDetails': forProduct((product, { origin }) =>
    ok({
      content: { ...productMini(product, origin), body_html: description(product) },
      images: pictures(product, origin),
      variants: product.variants,
    }),
  ),
  'GET v4/screens/products/productDetails': forProduct((product, { query, origin }) => {
    // This part is in both the short and the full answer. With mini=yes the handler stops here,
    // before reviews, films and page sections are gathered.
    const summary = { product_mini: productMini(product, origin), variants: product.variants };
    if (query.mini === 'yes') return ok(summary);
    // Kept whole because its length is reported too. With 23 pictured reviews the app gets the
    // first 10 and a count of 23.
    const pictured = reviewsOf(product, origin, { picturesOnly: true });
    return ok({
      ...summary,
      images: pictures(product, origin),
      videos: filmsOf(product, origin),
      body_html: description(product),
      shipping_details: shippingDetails(product, origin),
      recent_reviews: reviewsOf(product, origin).slice(0, 10),
      recent_image_reviews: pictured.slice(0, 10),
      image_reviews_count: pictured.length,
      product_page_order: sectionOrder(product),
    });
  }),
  'GET apps/productScreen/fetchProductMini': forProduct((product, { origin }) => ok(productMini(product, origin))),
  'POST apps/productScreen/fetchMultipleProductMini': ({ body, origin }) => ok(minis(productsById(body.product_ids), origin)),
  'POST apps/productScreen/latestVariants': ({ body }) =>
    ok(
      listOf(body.ids)
        .map((id) => findVariant(id)?.variant)
        .filter(known),
    ),
  'GET apps/productScreen/checkStock1': ({ query }) => {
    const active_quantity = stockOf(query.variant_id);
    const data = { active_quantity, hurryup_count: HURRY_UP_BELOW };
    // A quantity that is missing, zero or not a number counts as 1. With 2 in stock, a request for
    // 3 is refused and a request without a quantity succeeds. The refusal carries the same data,
    // so the app can still show how many are left.
    return active_quantity >= (Number(query.quantity) || 1) ? ok(data) : refuse('This piece is out of stock', data);
  },
  'POST v4/screens/products/checkStockBulk': ({ body }) =>
    ok(listOf(body.variant_ids).map((variant_id) => ({ variant_id: variant_id as Id, active_quantity: stockOf(variant_id) }))),
  'GET apps/productScreen/variantVideo': () => ok([]),
  'GET v2/products/productInfo': forProduct((product, { query, origin }) => {
    // The price in the query wins, as the chosen variant may cost more or less than the first. The
    // first variant's price stands in when the query has none, or one that is zero or not a
    // number.
    const price = Number(query.price) || product.variants[0].price;
    // The three parts are merged into one flat object, so a key that occurs in two of them takes
    // the later value.
    return ok({ ...productInfo(product, price, origin), ...promotions(product, price, origin), ...bundlesOf(product, origin) });
  }),
  'GET apps/productScreen/infoTitle': forProduct((product, { origin }) => ok(productInfo(product, 0, origin).info_title)),
  'GET apps/productScreen/careTip': ({ query, origin }) =>
    findBySku(query.sku) ? ok(`${origin}/pages/jewellery-care`) : refuse('We couldn’t find this piece'),
  'GET v2/products/goldCustomizationOptions': forProduct((product) => ok(madeToOrder(product))),
  'POST v2/products/goldCustomizationPrice': ({ body }) => {
    // Looked up here and not through forProduct, since the id comes in the body.
    const product = findProduct(body.id);
    return product ? ok(madeToOrderExtra(product, body.metal)) : refuse('We couldn’t find this piece');
  },
  'GET v2/products/goldPrice': () => ok(goldPrice()),
  'GET v2/products/getGoldPrice': () => ok({ gold_lowest_in_week: goldIsLowest(7), gold_lowest_in_month: goldIsLowest(30) }),
  'GET v2/products/nextDayDeliveryProducts': ({ query, origin }) => {
    // Being a bestseller is not enough: the delivery filter is applied with the days to this
    // pincode, so the list can differ between places. At most twelve pieces are shown, in the
    // collection's order.
    const soon = filterProducts(collection('bestsellers').products, { delivery: ['Get it by Tomorrow'] }, daysTo(query.pincode));
    return ok({ title: 'Next Day Delivery', products: minis(soon.slice(0, 12), origin, query.pincode) });
  },
  'POST v2/products/getSkusForProducts': ({ body }) =>
    ok(
      productsById(listOf(body.ids).map((entry) => (entry as { id?: unknown })?.id)).map(({ id, variants }) => ({
        id,
        sku: variants[0].sku,
      })),
    ),
  'POST v2/products/checkProductsInCollection': ({ body }) => {
    // The set holds product objects and compares them by identity, so findProduct must return the
    // same objects that collections hold, not copies. For an unknown collection the set is empty,
    // and so is the answer.
    const held = new Set(findCollection(body.collection_id)?.products);
    return ok({
      included_products: productsById(body.product_ids)
        .filter((product) => held.has(product))
        .map(({ id }) => id),
    });
  },
  'GET apps/productScreen/checkDeliveryEstimations': ({ query }) => {
    // Undefined means that the pincode is not served, hence the strict comparison, which lets 0
    // days pass as a real value. If the pincode is 3 days away and the query says 2, the answer is
    // false; without days in the query the limit is 1.
    const days = daysTo(query.pincode);
    return days === undefined ? refuse('We don’t deliver to this pincode yet', false) : ok(days <= (Number(query.days) || 1));
  },

  'GET apps/collectionScreen/personalisedCheck': forProduct(({ jewelleryType }) => ok(jewelleryType === 'personalised')),
  'GET apps/collectionScreen/personalisedAddon2': forProduct(
    (product, { query, origin }) =>
      product.jewelleryType === 'personalised'
        ? ok(engraving(product, query.variant_id || product.variants[0].id, origin))
        : refuse('This piece can’t be engraved'),
    'product_id',
  ),
  'GET apps/collectionScreen/personalisedProducts2': ({ origin }) =>
    ok(
      minis(collection('personalised').products, origin)
        .filter(({ jewellery_type }) => jewellery_type === 'personalised')
        .map((mini) => ({ ...mini, variant_id: mini.default_variant_id })),
    ),

  'GET apps/collectionScreen/list': ({ origin }) => ok(collections.map((found) => card(found, origin))),
  'GET apps/homeScreen/localSearchCollections': ({ origin }) => ok(collections.map((found) => card(found, origin))),
  'GET apps/collectionScreen/details': ({ query, origin }) => {
    const found = findCollection(query.id);
    if (!found) return refuse('We couldn’t find this collection');
    const { handle, products } = found;
    // The number of products is that of the whole collection, before any filter. The item position
    // is 6 for rings, earrings and anklets and 0 for other handles.
    return ok({
      id: found.id,
      name: found.name,
      cover_image: `${origin}/pictures/covers/${handle}.webp`,
      num_products: products.length,
      images: [],
      new_quick_filters: quickFiltersOf(found),
      dynamic_item_position: ['rings', 'earrings', 'anklets'].includes(handle) ? 6 : 0,
      auto_scroll_index: 3,
      max_scroll_rows: 4,
      auto_scroll_loops: 4,
      timeout_duration: 2000,
    });
  },
  'GET apps/collectionScreen/fetchIdFromHandle': ({ query }) => {
    const found = findCollectionByHandle(query.handle);
    return found ? ok({ id: found.id, name: found.name }) : refuse('We couldn’t find this collection');
  },
  'GET apps/productScreen/fetchCollectionFilterNew': ({ query }) => {
    const found = findCollection(query.id);
    return found ? ok(filterOptions(found.products, daysTo(query.pincode))) : refuse('We couldn’t find this collection', []);
  },
  'POST apps/homeScreen/collectionProductsNew': productPage,
  'POST apps/productScreen/fetchFilteredProducts': productPage,
  'POST apps/productScreen/fetchFilteredProductsCount': ({ body }) => {
    // Counts through the same listing as productPage, so the number matches the pages under the
    // same filters. The page in the body has no influence on it.
    const found = findCollection(body.collection_id);
    return found ? ok({ count: listing(found, body).length }) : refuse('We couldn’t find this collection', { count: 0 });
  },
  'GET apps/productScreen/fetchMensCollectionProducts': ({ origin }) => ok(minis(collection('mens').products, origin)),
  // Add-ons that the cart offers.
  'GET apps/collectionScreen/candleProducts': ({ origin }) => ok(minis(ADD_ONS, origin), 'Little extras'),

  'GET apps/sharing/shareProduct': forProduct(
    ({ handle }, { origin }) => ok({ sharableLink: `${process.env.DEMO_SHOP_ADDRESS ?? origin.replace(/\/api$/, '')}/products/${handle}` }),
    'productId',
  ),
  'GET apps/sharing/getProductFromHandle': ({ query, origin }) => {
    const product = findByHandle(query.handle);
    return product ? ok(productMini(product, origin)) : refuse('We couldn’t find this piece');
  },
  'POST apps/sharing/productsByHandle': ({ body, origin }) => ok(minis(listOf(body.handles).map(findByHandle).filter(known), origin)),
};
