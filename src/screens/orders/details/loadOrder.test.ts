/*
 * Runs `loadOrder` against the demo backend, with single API calls made to fail or stall. Each
 * test opens a row of the order history, changes something behind its back and compares what a
 * load or reload gives. The rows keep the status they had when they were read, which is how an
 * outdated order is produced.
 */
import { updateToken } from '@/api/identity';
import { OrderApi, ReplatingApi } from '@/api/orders';
import { readOrder } from '@/features/orders/order';
import type { OrderMini } from '@/records/orders';
import { openWire } from '../../../../demo/wire';
import { loadOrder } from './loadOrder';

const wire = openWire();

/** Reads the first matching row of the shopper's order history. */
async function openRow(isWanted: (row: OrderMini) => boolean) {
  const { data: answer } = await OrderApi.fetchOrdersItem({ page: 1 });
  return readOrder(answer.data!.find(isWanted)!);
}

// A new shopper for each test, so orders moved in one test don't affect the next.
beforeEach(() => updateToken(wire.newShopper().login.token));
afterEach(() => jest.restoreAllMocks());

test('an order that has aged since the history was loaded is checked for the claim of its present age', async () => {
  const gold = await openRow(({ tags, item }) => !!tags?.includes('Gold_Gold') && item?.item_status === 'delivered');
  // Gold can be returned but not re-plated.
  expect((await loadOrder(gold)).lines).toMatchObject([{ blackListed: false }]);
  await wire.asStaff('orders/move', { order: gold.name, to: 'six months old' });
  // Only the first call fails: the early request, chosen by the outdated status 'delivered'. The
  // load has to ignore it and ask again for 'closed'.
  jest.spyOn(OrderApi, 'returnBlacklist').mockRejectedValueOnce(new Error('Of the former age'));
  expect(await loadOrder(gold)).toMatchObject({ order: { status: 'closed' }, lines: [{ blackListed: true }] });
});

test.each([
  ['getTempOrderFromOrderName', 'archived', { storedBill: expect.anything() }],
  ['warrantyBlacklist', 'archived', { action: 'Claim Warranty' }],
  ['getRefundItems', 'refunded', { refunds: [expect.anything()] }],
] as const)('a reload whose %s fails keeps what was shown', async (part, status, expected) => {
  const order = await openRow(({ item }) => item?.item_status === status);
  const before = await loadOrder(order);
  expect(before).toMatchObject(expected);
  jest.spyOn(OrderApi, part).mockRejectedValueOnce(new Error('Lost'));
  // Everything but the time of loading must equal the first result.
  expect(await loadOrder(order, before)).toEqual({ ...before, loadedAt: expect.any(Number) });
});

const PARTS = [
  'getTempOrderFromOrderName',
  'getOrderItems',
  'getRefundItems',
  'getWarrantyOrderCount',
  'warrantyBlacklist',
  'returnBlacklist',
] as const;

test('an order opens without the parts that stall, and its reload keeps which pieces can’t be claimed', async () => {
  const isGold = ({ item, tags }: OrderMini) => !!tags?.includes('Gold') && item?.item_status !== 'received';
  await wire.asStaff('orders/move', { order: (await openRow(isGold)).name, to: 'six months old' });
  // Read again, as the row from before the move has the old status.
  const order = await openRow(isGold);
  const before = await loadOrder(order);
  // The fake clock must be in place before the loads start, or their timeouts would run in real
  // time.
  jest.useFakeTimers();
  const stall = () => new Promise<never>(() => undefined);
  PARTS.forEach((part) => jest.spyOn(OrderApi, part).mockImplementation(stall));
  jest.spyOn(ReplatingApi, 'getReplatingStatus').mockImplementation(stall);
  const loading = [loadOrder(order), loadOrder(order, before)];
  // The limit of 5000 ms starts only when the details have arrived, and these aren't stalled. The
  // async variant lets promises settle between timers, and 6000 leaves a margin.
  await jest.advanceTimersByTimeAsync(6000);
  jest.useRealTimers();
  // The first load has no earlier result, so nothing is blacklisted; the second takes `true` from
  // `before`.
  expect(await Promise.all(loading)).toMatchObject([false, true].map((blackListed) => ({ lines: [{ title: order.line.title, blackListed }] })));
});
