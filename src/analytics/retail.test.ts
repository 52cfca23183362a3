/*
 * Runs the reports of retail against a replaced fetch and a fake clock, then reads the event back
 * from the address it was sent to. Each test starts signed in as visitor 7, with a guest id stored
 * as well. The clock has to be moved by hand, which also lets pending requests finish; a purchase
 * first needs the full 20 seconds of its tax delay.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { updateToken } from '@/api/identity';
import { retail } from './retail';

/**
 * Backend data by the end of the request's path. A request that matches none, such as the event
 * itself, gets a success without data.
 */
const answers: Record<string, unknown> = {
  'apps/sharing/shareProduct': { sharableLink: 'https://shop.test/products/ring' },
  'v2/products/getSkusForProducts': [{ sku: 'R001' }, { sku: 'ER0002' }],
  'v2/features/orders/totalTaxFromOrderId': 35.5,
};
let requests: URL[];
let tokens: unknown[];

/** The event that reached the service, with the page that it names. */
const reportedEvent = () => {
  // The event travels in the query of the address, not in a body; searchParams has already undone
  // the percent-encoding.
  const { searchParams } = requests.find(({ pathname }) => pathname.endsWith(':collect'))!;
  return { uri: searchParams.get('uri'), ...JSON.parse(searchParams.get('user_event')!) };
};

beforeEach(async () => {
  jest.useFakeTimers({ now: 0 });
  requests = [];
  tokens = [];
  await AsyncStorage.setItem('user_profile', '{"id":7}');
  await AsyncStorage.setItem('guest_id', 'visitor');
  await updateToken('asha');
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, init) => {
    const url = new URL(String(address));
    requests.push(url);
    // Only the tax request has an order_name, so tokens lists the logins used for that request
    // alone.
    if (url.searchParams.has('order_name')) tokens.push(new Headers(init?.headers).get('xaccesstoken'));
    const data = Object.entries(answers).find(([path]) => url.pathname.endsWith(path))?.[1];
    return new Response(JSON.stringify({ success: true, data }));
  });
});
afterEach(() => jest.useRealTimers());

/**
 * The quantity is a string here, although the reports below are given the number 2.
 */
const productDetails = [{ product: { id: 'R001' }, quantity: '2' }];

test.each([
  [
    'a piece added to the cart',
    () => retail.addToCart({ sku: 'R001', product_id: 5, quantity: 2 }),
    0,
    { uri: 'https://shop.test/products/ring', eventType: 'add-to-cart', productDetails, attributionToken: '', visitorId: 7 },
  ],
  [
    'a search with what it showed',
    () => retail.search({ ids: [5, 6], searchQuery: 'ring', attribution_token: 't' }),
    0,
    {
      uri: expect.stringMatching(/\/search$/),
      eventType: 'search',
      visitorId: 7,
      searchQuery: 'ring',
      offset: 0,
      attributionToken: 't',
      filter: '',
      productDetails: ['R001', 'ER0002'].map((id) => ({ product: { id }, quantity: '1' })),
    },
  ],
  [
    'an order, once its tax is known',
    () => retail.purchase({ items: [{ sku: 'R001', quantity: 2 }], order_name: '#ZX1', total: 999, discount: 50 }),
    20_000,
    expect.objectContaining({
      eventType: 'purchase-complete',
      productDetails,
      purchaseTransaction: { id: '#ZX1', revenue: '999', tax: '35.5', cost: 0, currencyCode: 'INR' },
    }),
  ],
])('%s', async (_, report, wait, event) => {
  report();
  await jest.advanceTimersByTimeAsync(wait);
  // One more millisecond lets the requests that follow the delay finish.
  await jest.advanceTimersByTimeAsync(1);
  expect(reportedEvent()).toEqual(event);
  const tax = requests.find(({ searchParams }) => searchParams.has('order_name'));
  if (wait) expect(tax?.searchParams.get('order_name')).toBe('ZX1');
});

test.each([
  ['shopper', undefined, 7, 'asha'],
  ['guest', 'guest', 'visitor', 'guest'],
])(
  'the order of a %s is reported with the visitor who browsed; the tax is requested with the login that ordered',
  async (_, guestToken, visitorId, token) => {
    retail.purchase({ order_name: '#ZX1', guestToken });
    // Signs her out while the report is still waiting, so a token read after the delay would fail
    // the shopper's case.
    await updateToken('');
    await jest.advanceTimersByTimeAsync(20_001);
    expect([reportedEvent().visitorId, tokens]).toEqual([visitorId, [token]]);
  },
);

test('a piece without a SKU is not reported', async () => {
  retail.productPageView({ product_id: 5 });
  await jest.advanceTimersByTimeAsync(1);
  // Not even the share link is requested, as the SKU is checked first.
  expect(requests).toEqual([]);
});
