/*
 * Claims run through `claimRequestService` against spied endpoints, to show that a lost, refused
 * or repeated request neither files a claim twice nor books a courier too many. Each press of the
 * button sets how the shop answers the filing and what the order's lines show afterwards. Later
 * presses of a test build on what earlier ones left stored, so their order matters. The tests
 * compare the result of each press and the number of requests sent.
 */
import { RequestError } from '@/api/client';
import { OrderApi, ReplatingApi, WarrantyApi } from '@/api/orders';
import { answer as answerOf } from '@/api/testAnswer';
import { warrantyPickupKey } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import type { OrderLineItem } from '@/records/orders';
import type { Claim } from './claim';
import { claimRequestService } from './claimRequestService';

/**
 * `NoInfer` keeps `data` from deciding the type, so it is checked against the type that the caller
 * expects.
 */
const answer = <Data>(success: boolean, data?: NoInfer<Data>) => answerOf<Data>(data, success);
/**
 * These are functions, so that a rejected promise exists only once a request is made, and each
 * press gets a new one.
 */
const FILINGS = {
  taken: async () => answer(true),
  refused: async () => answer(false),
  // An instance made without the constructor has no response set, which stands for an answer that
  // never came. `tooMany` does carry a response, with status 429.
  lost: () => Promise.reject(Object.create(RequestError.prototype)),
  tooMany: () => Promise.reject(new RequestError('', { status: 429, headers: {}, data: {} })),
};
type Filing = keyof typeof FILINGS;

const book = jest.spyOn(WarrantyApi, 'initiateReturn');
const file = jest.spyOn(WarrantyApi, 'createWarrantyRequest');
let orders = 0;

/**
 * Bookings are stored by order id, so a new id for each claim keeps the tests from finding each
 * other's couriers.
 */
const newClaim = (): Claim => ({ lines: [{ order_item_id: 5, id: 1 }], order: { id: ++orders }, pickup: { id: 1 } });

/**
 * The default status doesn't match `/warranty/i`, so the order shows no claim unless a test says
 * so. It is read only if the claim may have been filed.
 */
async function press(claim: Claim, filing: Filing, item_status = 'archived') {
  file.mockImplementation(FILINGS[filing]);
  jest.spyOn(OrderApi, 'getOrderItems').mockResolvedValue(answer(true, [{ order_item_id: 5, id: 1, item_status }]));
  return (await claimRequestService.initiateWarranty(claim)).status;
}

beforeEach(() => {
  jest.spyOn(WarrantyApi, 'checkPincodeAvailability').mockResolvedValue(answer(true));
  // The reset also clears the counted calls, so each test counts only its own couriers.
  book.mockReset().mockResolvedValue(answer(true, { awb: 'A1' }));
});

// Each press has its result at the same index. In the second case the lost answer leaves
// `mayBeFiled` in the stored booking, so the later refusal still has the order read, and 'warranty
// requested' turns it into `filed`. In the last case no answer was lost, so the matching status
// 'warranty pickup' is ignored.
test.each<[string, [Filing, string?][], string[]]>([
  ['whose answer is lost, but which shows in the order', [['lost', 'warranty requested']], ['filed']],
  ['whose answer is lost, and whose retry is refused because it was filed', [['lost'], ['refused', 'warranty requested']], ['failed', 'filed']],
  ['that never arrived', [['lost'], ['refused'], ['taken']], ['failed', 'failed', 'filed']],
  [
    'that was refused, although the booking changed the line’s status',
    [
      ['refused', 'warranty pickup'],
      ['refused', 'warranty pickup'],
    ],
    ['failed', 'failed'],
  ],
])('a warranty claim %s', async (_, presses, results) => {
  const claim = newClaim();
  for (const [index, [filing, status]] of presses.entries()) expect(await press(claim, filing, status)).toBe(results[index]);
  expect(book).toHaveBeenCalledTimes(1);
});

// The first refusal marks the booking and the second drops it, so the third press books again: two
// couriers. Status 429 leaves the booking unmarked, and one courier serves all three presses.
test.each([
  ['refused', 'a new courier is booked', 2],
  ['tooMany', 'the courier stays booked, as the shop hasn’t looked at the claim', 1],
] as const)('after a claim was twice %s, %s', async (filing, _what, couriers) => {
  const claim = newClaim();
  for (const each of [filing, filing, 'taken'] as const) await press(claim, each);
  expect(book).toHaveBeenCalledTimes(couriers);
});

const ORDERS = {
  untouched: async () => answer<OrderLineItem[]>(true, [{ order_item_id: 5, id: 1, item_status: 'delivered', quantity: 3 }]),
  claimed: async () => answer<OrderLineItem[]>(true, [{ order_item_id: 5, id: 1, item_status: 'exchange requested', quantity: 3 }]),
  split: async () =>
    answer<OrderLineItem[]>(true, [
      { order_item_id: 6, id: 1, item_status: 'return requested', quantity: 1 },
      { order_item_id: 5, id: 1, item_status: 'delivered', quantity: 2 },
    ]),
  silent: FILINGS.lost,
};
type Press = [Filing, keyof typeof ORDERS, result: string, line?: object];

// The last number counts the requests sent over all presses. In the third case it is 1: the second
// press sends nothing while the order can't be read, and the third finds the first claim in the
// split lines.
test.each<[string, 'Return' | 'Exchange', Press[], number]>([
  ['that shows in the order counts as filed', 'Exchange', [['lost', 'claimed', 'filed']], 1],
  ['of one piece of three is seen in the line’s quantity', 'Return', [['lost', 'split', 'filed']], 1],
  [
    'is not sent again until the order’s lines can be read',
    'Return',
    [
      ['lost', 'silent', 'failed'],
      ['taken', 'silent', 'failed'],
      ['taken', 'split', 'filed'],
    ],
    1,
  ],
  [
    'that never arrived is sent again',
    'Return',
    [
      ['lost', 'untouched', 'failed'],
      ['taken', 'untouched', 'filed'],
    ],
    2,
  ],
  [
    'does not count as a different one',
    'Return',
    [
      ['lost', 'silent', 'failed'],
      ['taken', 'split', 'failed', { selectedQuantity: 2 }],
    ],
    1,
  ],
  [
    'is still known after a claim for another line',
    'Return',
    [
      ['lost', 'silent', 'failed'],
      ['taken', 'untouched', 'filed', { order_item_id: 6 }],
      ['taken', 'split', 'filed'],
    ],
    2,
  ],
  [
    'does not block the next piece of the reloaded order',
    'Return',
    [
      ['lost', 'split', 'filed'],
      ['taken', 'split', 'filed', { quantity: 2 }],
    ],
    2,
  ],
])('a return or exchange without an answer %s', async (_, mode, presses, sent) => {
  // All presses share this order, so that a later one meets the claim left without an answer.
  const { order } = newClaim();
  jest.spyOn(ReplatingApi, 'checkPickupAvailabilityNew').mockResolvedValue(answer(true));
  // One mock serves both endpoints, so the count at the end holds for returns and exchanges alike.
  const request = jest.fn();
  jest.spyOn(OrderApi, 'initiateReturn').mockImplementation(request);
  jest.spyOn(ReplatingApi, 'initiateExchangeAndReplacementReturn').mockImplementation(request);
  for (const [filing, state, result, line] of presses) {
    request.mockImplementation(FILINGS[filing]);
    jest.spyOn(OrderApi, 'getOrderItems').mockImplementation(ORDERS[state]);
    const claim = { order, lines: [{ order_item_id: 5, id: 1, quantity: 3, selectedQuantity: 1, ...line }] };
    const { status } = await (mode === 'Return' ? claimRequestService.returnOrder(claim) : claimRequestService.exchangeOrReplaceOrder(claim));
    expect(status).toBe(result);
  }
  expect(request).toHaveBeenCalledTimes(sent);
});

// Each row gives the change to the claim, the days that pass and the couriers expected in total. A
// booking lasts four days, so after five a second courier is needed.
test.each([
  ['the same parcel', {}, 0, 1],
  ['another address', { pickup: { id: 2 } }, 0, 2],
  ['a booking that is too old', {}, 5, 2],
])('after a restart, for %s, the right number of couriers is booked', async (_, change, days, couriers) => {
  const claim = newClaim();
  // One refusal files nothing but keeps the booking stored, which the restart needs.
  await press(claim, 'refused');
  // The second order isn't in memory, so its booking comes from what was stored.
  const restarted = { ...newClaim(), ...change };
  await keyValue.set(warrantyPickupKey(restarted.order.id), (await keyValue.get(warrantyPickupKey(claim.order.id)))!);
  // The inner `Date.now()` runs before the mock value is set and still gives the real time, to
  // which the days are added in milliseconds.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + days * 86_400_000);
  expect(await press(restarted, 'taken')).toBe('filed');
  clock.mockRestore();
  expect(book).toHaveBeenCalledTimes(couriers);
  expect(file.mock.lastCall?.[0].awb).toBe('A1');
  // The courier of a filed claim isn't used for the next claim.
  await press(restarted, 'taken');
  expect(book).toHaveBeenCalledTimes(couriers + 1);
});
