/*
 * Tests how `withGoldInMaking` swaps in the rows of gold in the making, and what it does when
 * their list fails.
 */
import { RequestError } from '@/api/client';
import { OrderApi } from '@/api/orders';
import { answer } from '@/api/testAnswer';
import type { OrderMini } from '@/records/orders';
import { withGoldInMaking } from './making';

const orders: OrderMini[] = [{ id: 70 }, { id: 71 }];
/**
 * The id is text here but a number in `orders`, so the match must not depend on the type.
 */
const made: OrderMini = { id: '70', order_data: { isMtoOrder: true } };
const failure = (status: number) => new RequestError('Failed', { status, headers: {}, data: {} });

test('gold that is being made is told from other orders, unless nobody knows which it is', async () => {
  // The row with id 7 belongs to none of the orders and must not be added.
  const list = jest.spyOn(OrderApi, 'getMtoOrders').mockResolvedValueOnce(answer([{ ...made, id: 7 }, made]));
  expect(await withGoldInMaking(orders)).toEqual([made, orders[1]]);
  list.mockRejectedValueOnce(failure(404));
  expect(await withGoldInMaking(orders)).toEqual(orders);
  // A 404 counts as an answer, "no such gold", but a 502 leaves it open, so the call rejects.
  list.mockRejectedValueOnce(failure(502));
  await expect(withGoldInMaking(orders)).rejects.toThrow('Failed');
});
