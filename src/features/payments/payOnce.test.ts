import { updateToken } from '@/api/identity';
import { payOnce, resumePurchase, type Charge } from './payOnce';
import { readPendingOrder } from './pendingOrder';

jest.mock('./pendingOrder', () => ({ PAID: 'processing', readPendingOrder: jest.fn() }));

function shop(status: 'paid' | 'undecided' = 'paid') {
  let count = 0;
  const pay = jest.fn(async (): Promise<Charge> => ({ status, id: `p${++count}` }));
  const deliver = jest.fn(async () => 'receipt');
  return { pay, deliver, buy: (key = 'thing') => payOnce(key, pay, deliver) };
}

beforeEach(() => updateToken('token'));

test('after a failed delivery only the delivery is repeated, and then the next purchase is paid for', async () => {
  const { pay, deliver, buy } = shop();
  deliver.mockRejectedValueOnce(new Error('lost'));
  expect(await buy()).toMatchObject({ status: 'owed', id: 'p1' });
  expect(await buy('another thing')).toMatchObject({ status: 'delivered', id: 'p2' });
  expect(await buy()).toEqual({ status: 'delivered', id: 'p1', receipt: 'receipt' });
  expect(deliver).toHaveBeenLastCalledWith('p1', true);
  expect(pay).toHaveBeenCalledTimes(2);
  expect(await buy()).toMatchObject({ id: 'p3' });
});

test('a second press neither pays nor hears the first one’s result', async () => {
  const { pay, deliver, buy } = shop();
  const results = await Promise.all([buy(), buy(), resumePurchase('thing', deliver)]);
  expect(results.map((result) => result?.status)).toEqual(['delivered', 'underWay', 'underWay']);
  expect([pay.mock.calls.length, deliver.mock.calls.length]).toEqual([1, 1]);
});

test.each([
  ['processing', 'delivered', 'p1'],
  ['pending', 'undecided', 'p1'],
  [undefined, 'undecided', 'p1'],
  ['failed', 'undecided', 'p2'],
])('an undecided payment that now reads %s gives %s of %s', async (payment_status, status, id) => {
  const { buy } = shop('undecided');
  await buy();
  jest.mocked(readPendingOrder).mockResolvedValue(payment_status ? { payment_status } : undefined);
  expect(await buy()).toMatchObject({ status, id });
});

test('the next shopper inherits no payment, kept or under way', async () => {
  const { pay, deliver, buy } = shop();
  deliver.mockRejectedValueOnce(new Error('lost'));
  await buy();
  await updateToken('another');
  expect(await resumePurchase('thing', deliver)).toBeUndefined();
  pay.mockImplementationOnce(() => updateToken('').then(() => ({ status: 'paid', id: 'late' })));
  expect(await buy()).toMatchObject({ status: 'cancelled' });
  expect(deliver).toHaveBeenCalledTimes(1);
});
