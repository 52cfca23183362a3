import { OrderApi } from '@/api/orders';
import { fetchOrderHistory, WHOLE_HISTORY } from './history';
import { statusLine } from './statuses';

const answering = (data: object[]) => ({ data: { success: true, data } }) as never;

test('a pending payment has a row only when it is for jewellery, made to order or not', async () => {
  const payments = ['order', 'wallet', 'mto', 'zenno', 'replating'].map((type) => ({
    id: type,
    transaction_type: type,
    order_data: { isMtoOrder: type === 'mto' },
  }));
  jest.spyOn(OrderApi, 'getTempOrders').mockResolvedValue(answering(payments));
  jest.spyOn(OrderApi, 'getMtoOrders').mockResolvedValue(answering([]));
  jest.spyOn(OrderApi, 'fetchOrdersItem').mockResolvedValue(answering([]));

  const { items } = await fetchOrderHistory(WHOLE_HISTORY, 1);
  expect(items.map(({ order }) => [order.id, statusLine(order)])).toEqual([
    ['order', 'Verifying Payment'],
    ['mto', 'Verifying Payment'],
  ]);
});
