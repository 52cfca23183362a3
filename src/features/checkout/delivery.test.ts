/*
 * Checks what a checkout shows first and after how long, and that late answers leave her typing
 * alone. Each test puts its answers into `shop.instead`, then `open` creates a delivery and moves
 * a fake clock until something shows. The expected times follow from `createDelivery`, which
 * repeats a request every 1.5 seconds and starts no more after five.
 */
import { updateToken } from '@/api/identity';
import { saveAddresss } from '@/shopper/addresses';
import { logout } from '@/shopper/logout';
import { openTestShop } from '@/shopper/testShop';
import { createDelivery, type Delivery } from './delivery';
import { ADDRESS } from './testOrder';

type Respond = () => object | Promise<object>;

const LIST = 'apps/users/getMyAddresses';
const LAST_ORDER = 'apps/orders/lastOrdersAddress';

const list: Respond = () => ({ data: [ADDRESS] });
/**
 * Settles the question of the last order at once, so that the times depend on the list alone.
 */
const noOrder: Respond = () => ({ success: false });
const broken: Respond = () => ({ status: 502 });
const noLine: Respond = () => Promise.reject(new TypeError('Network request failed'));
const silence: Respond = () => new Promise<never>(() => {});
const late =
  (ms: number): Respond =>
  () =>
    new Promise((resolve) => setTimeout(() => resolve(list()), ms));

/** Answers each request by the next of these, and all further ones by the last. */
const inTurn =
  (...answers: Respond[]): Respond =>
  () =>
    (answers.length > 1 ? answers.shift()! : answers[0])();

let shop: ReturnType<typeof openTestShop>;

beforeEach(async () => {
  jest.useFakeTimers();
  await updateToken('token');
  // Only with no address on the device does `fetchSaved` repeat its request.
  await saveAddresss([]);
  shop = openTestShop();
  shop.instead = { [LIST]: list, [LAST_ORDER]: noOrder };
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const shownBy = (delivery: Delivery) => {
  const { isLoaded, shipping } = delivery.get();
  return isLoaded ? (shipping.id ?? 'the form') : 'nothing yet';
};

/** Opens a checkout. Tells what it first shows, and after how many seconds. */
async function open() {
  const delivery = createDelivery();
  // Not awaited, as the load may wait for timers that only the loop below moves.
  delivery.load();
  let tenths = 0;
  while (shownBy(delivery) === 'nothing yet' && tenths < 400) {
    await jest.advanceTimersByTimeAsync(100);
    tenths++;
  }
  // A repeat at 1.5 seconds counts as 2, the third at 4.5 as 5, and an answer within the first
  // tenth as 0.
  return { delivery, first: [shownBy(delivery), Math.round(tenths / 10)] };
}

describe('who signs in on a device without addresses', () => {
  // Each row ends with what shows first and after how many seconds. If answers take nine seconds,
  // requests start at 0, 1.5, 3 and 4.5, and the first one ends the wait at 9.
  test.each<[string, Respond, unknown, number]>([
    ['finds hers when the first request gets no line', inTurn(noLine, list), 55, 2],
    ['finds hers when the shop’s first answers are broken', inTurn(broken, broken, broken, list), 55, 5],
    ['finds hers when the shop had no time for the first request', inTurn(() => ({ status: 429 }), list), 55, 2],
    ['finds hers when the first request is never answered', inTurn(silence, list), 55, 2],
    ['finds hers when each answer takes nine seconds', late(9000), 55, 9],
    ['gets the form after five seconds without a line', noLine, 'the form', 5],
    ['gets the form when the first request is given up, if the shop is silent', silence, 'the form', 20],
    ['gets the form at once when the shop refuses', () => ({ status: 404 }), 'the form', 0],
    ['gets the form at once when the answer has no list', () => ({ data: null }), 'the form', 0],
  ])('%s', async (_what, respond, shown, seconds) => {
    shop.instead[LIST] = respond;
    expect((await open()).first).toEqual([shown, seconds]);
  });

  test('gets the form after five seconds also if nothing tells where her last order went', async () => {
    // Both waits run side by side, so it takes five seconds and not ten.
    shop.instead[LIST] = shop.instead[LAST_ORDER] = broken;
    expect((await open()).first).toEqual(['the form', 5]);
  });

  test('and signs out before the shop is asked again gets the form, and nothing more is asked', async () => {
    // She is signed out before the answer fails. A second request would get the list and show 55.
    shop.instead[LIST] = inTurn(() => (logout(), broken()), list);
    expect((await open()).first).toEqual(['the form', 2]);
    expect(shop.countRequests(LIST)).toBe(1);
  });

  test.each<[string, Respond, (delivery: Delivery) => unknown]>([
    ['the list comes after the form', inTurn(broken, late(9000)), () => undefined],
    ['she is back from another screen, and the first answer is lost again', noLine, (delivery) => delivery.load()],
  ])('keeps what she begins to type when %s', async (_what, respond, go) => {
    shop.instead[LIST] = respond;
    const { delivery, first } = await open();
    expect(first).toEqual(['the form', 5]);
    shop.instead[LIST] = inTurn(broken, list);
    go(delivery);
    // With only a phone number the address is still blank to `isBlank`, so a list taken up now
    // would select an address over it.
    delivery.drafts.shipping.change({ phone: '9000000000' });
    await jest.runAllTimersAsync();
    expect(delivery.get().shipping).toEqual({ country: 'India', phone: '9000000000' });
  });
});

test('the addresses that the device has are shown at once when the shop’s list is lost', async () => {
  await saveAddresss([ADDRESS]);
  // With an address on the device the list is requested without `untilAnswered`, so its loss costs
  // no wait.
  shop.instead[LIST] = broken;
  expect((await open()).first).toEqual([55, 0]);
});
