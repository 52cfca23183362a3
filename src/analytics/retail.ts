/*
 * Sends the shopper's views, searches, cart additions and orders to the retail service, each as
 * one GET request with the event in its address. The methods of retail start a report through
 * quietly and return at once. The report then collects what the event lacks, such as the visitor,
 * a share link, SKUs or the tax, and passes it to send. A failed lookup of links, SKUs or tax is
 * replaced by a fallback, so it doesn't cost the event; other errors end the report.
 */
import { CartApi } from '@/api/cart';
import { fetchToken, getVisitorId, guestId } from '@/api/identity';
import { ProductApi } from '@/api/products';
import { SharingApi } from '@/api/sharing';
import { settings } from '@/config/settings';
import type { Id } from '@/records';
import { quietly } from './quietly';

const SHOP = `https://${settings.shopHost}`;
const CATALOG = `v2/projects/${settings.retailProject}/locations/global/catalogs/default_catalog`;
/**
 * No slash is added after retailEventsUrl, so the setting must end with one.
 */
const COLLECT = `${settings.retailEventsUrl}${CATALOG}/userEvents:collect`;

/** Gives the backend time to work out the order's tax. */
const TAX_DELAY_MS = 20_000;

/**
 * JSON.stringify drops fields that are undefined, so a search whose products couldn't be looked up
 * is sent without productDetails.
 */
const asQueryValue = (value: unknown) => encodeURIComponent(JSON.stringify(value));

type RetailUserEvent = {
  eventType: 'home-page-view' | 'detail-page-view' | 'add-to-cart' | 'search' | 'purchase-complete';
  visitorId: Id;
  [field: string]: unknown;
};

/** The service expects its key and the page's address unencoded. */
async function send(uri: string, event: RetailUserEvent, time: number) {
  const query = `key=${settings.retailKey}&uri=${uri}&user_event=${asQueryValue(event)}&ets=${asQueryValue(time)}`;
  await fetch(`${COLLECT}?${query}`, { headers: { 'Content-Type': 'application/json' } });
}

/**
 * An empty text stands for no link; the event is then sent with an empty uri.
 */
async function shareLink(productId: Id): Promise<string> {
  try {
    const { data: answer } = await SharingApi.shareProduct({ productId });
    return (answer.success === true && answer.data?.sharableLink) || '';
  } catch {
    return '';
  }
}

const details = (sku: string, quantity: number | string) => ({ product: { id: sku }, quantity });

/** Undefined when the request fails. */
async function shownProducts(ids: Id[]) {
  const wanted = ids.map((id) => ({ id }));
  try {
    const { data: answer } = await ProductApi.getProductsSku({ ids: wanted });
    // An answer without a list counts as nothing found and gives an empty list, unlike a failed
    // request.
    return Array.isArray(answer.data) ? answer.data.map(({ sku }) => details(sku, '1')) : [];
  } catch {
    return undefined;
  }
}

async function orderTax(orderName: string, token: string): Promise<string> {
  try {
    // The backend is asked for "ZX1" when the order is "#ZX1". The token is passed in, as the
    // current login may have changed since the order.
    const { data: answer } = await CartApi.getOrderTax(orderName.replace('#', ''), token);
    // 35.5 becomes "35.5"; zero, a negative number or a missing answer becomes "0.0".
    return Number(answer.data) > 0 ? String(answer.data) : '0.0';
  } catch {
    return '0.0';
  }
}

/**
 * The sku names the product in the event, while product_id is used just to fetch its share link.
 * Without a sku nothing is sent.
 */
type ProductEvent = { sku?: string; product_id?: Id; quantity?: number; attribution_token?: string | null };
type SearchEvent = { ids: Id[]; searchQuery?: string; filter?: string; offset?: number; attribution_token?: string };
type PurchaseEvent = {
  items?: { sku: string; quantity: number }[];
  order_name?: string;
  total?: number | string;
  discount?: number | string;
  /** For a guest's order: the token that placed it. The app forgets it at the end of her checkout. */
  guestToken?: string;
};

async function reportProduct(
  eventType: 'detail-page-view' | 'add-to-cart',
  quantity: number | string,
  { sku, product_id = '', attribution_token }: ProductEvent,
) {
  if (!sku) return;
  // Taken before the requests, so that the event carries the time of the action and not that of a
  // slow answer.
  const time = Date.now();
  const uri = await shareLink(product_id);
  const visitorId = await getVisitorId();
  await send(uri, { eventType, productDetails: [details(sku, quantity)], attributionToken: attribution_token || '', visitorId }, time);
}

async function reportSearch({ ids, searchQuery = '', filter = '', offset = 0, attribution_token = '' }: SearchEvent) {
  const time = Date.now();
  const visitorId = await getVisitorId();
  const productDetails = await shownProducts(ids);
  const search = { searchQuery, offset, attributionToken: attribution_token, filter };
  await send(`${SHOP}/search`, { eventType: 'search', visitorId, productDetails, ...search }, time);
}

async function reportPurchase({ items = [], order_name = '', total = 0, discount = 0, guestToken }: PurchaseEvent) {
  // Read now, as she may sign out before the tax is requested.
  const token = guestToken || (await fetchToken());
  // A guest browsed under her guest id; her checkout has created an account with another id.
  const visitorId = await (guestToken ? guestId() : getVisitorId());
  await new Promise((resolve) => setTimeout(resolve, TAX_DELAY_MS));
  const tax = await orderTax(order_name, token);
  const revenue = String(total);
  const event: RetailUserEvent = {
    eventType: 'purchase-complete',
    productDetails: items.map(({ sku, quantity }) => details(sku, String(quantity))),
    attributes: {
      'ecommerce.actionField.order_name': { text: [order_name] },
      'ecommerce.actionField.sub_total': { text: [revenue] },
      'ecommerce.actionField.product_sub_total': { text: [revenue] },
      'ecommerce.actionField.discount_amount': { text: [String(discount)] },
    },
    purchaseTransaction: { id: order_name, revenue, tax, cost: 0, currencyCode: 'INR' },
    visitorId,
  };
  await send(`${SHOP}/checkouts/cn/`, event, Date.now());
}

async function reportHomeView() {
  const time = Date.now();
  await send(`${SHOP}/`, { eventType: 'home-page-view', visitorId: await getVisitorId() }, time);
}

/** Events that improve the shop's recommendations and search. They are sent in the background, and errors are ignored. */
export const retail = {
  homePageView: () => quietly(reportHomeView),
  productPageView: (event: ProductEvent) => quietly(() => reportProduct('detail-page-view', 1, event)),
  // A missing quantity counts as 1, but 0 stays "0".
  addToCart: (event: ProductEvent) => quietly(() => reportProduct('add-to-cart', String(event.quantity ?? 1), event)),
  search: (event: SearchEvent) => quietly(() => reportSearch(event)),
  purchase: (event: PurchaseEvent) => quietly(() => reportPurchase(event)),
};
