import { Refusal } from '@/api/answers';
import { updateToken } from '@/api/identity';
import { keptPaymentsKey } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { store } from '@/store';
import { setUserProfileAction } from '@/store/actions';
import { payOnce, resumePurchase, type Charge } from './payOnce';
import { readPendingOrder } from './pendingOrder';

jest.mock('./pendingOrder', () => ({ PAID: 'processing', readPendingOrder: jest.fn() }));

function shop(status: 'paid' | 'undecided' = 'paid') {
  let count = 0;
  const pay = jest.fn(async (): Promise<Charge> => ({ status, id: `p${++count}` }));
  const deliver = jest.fn(async () => 'receipt');
  return { pay, deliver, buy: (key = 'thing', thing?: string) => payOnce(key, pay, deliver, thing) };
}

function signIn(id: number) {
  store.dispatch(setUserProfileAction({ id }));
  return updateToken(`token ${id}`);
}

let shopper = 0;
beforeEach(() => signIn(++shopper));
afterEach(() => jest.restoreAllMocks());

test('after a failed delivery only the delivery is repeated, and then the next purchase is paid for', async () => {
  const { pay, deliver, buy } = shop();
  deliver.mockRejectedValueOnce(new Error('lost'));
  expect(await buy()).toMatchObject({ status: 'owed', id: 'p1' });
  expect(await buy('another thing')).toMatchObject({ status: 'delivered', id: 'p2' });
  expect(await buy()).toEqual({ status: 'delivered', id: 'p1', receipt: 'receipt' });
  expect(deliver).toHaveBeenLastCalledWith('p1', true, undefined);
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

describe('a payment whose good end the app never heard of', () => {
  const reading = (payment_status?: string) => jest.mocked(readPendingOrder).mockResolvedValue(payment_status ? { payment_status } : undefined);

  test('is on the device while the shopper is at her bank', async () => {
    const stored = await new Promise<string>((written) => {
      jest.spyOn(keyValue, 'set').mockImplementation(async (name, text) => void (name === keptPaymentsKey(String(shopper)) && written(text)));
      payOnce('thing', (onStarted) => new Promise(() => onStarted('p1')), shop().deliver);
    });
    expect(JSON.parse(stored)).toMatchObject({ thing: { id: 'p1' } });
  });

  test.each([
    ['pending', 'delivered'],
    [undefined, 'delivered'],
    ['cancelled', undefined],
  ])('bars nothing while it reads %s, and once its money is there it is %s', async (first, end) => {
    const { deliver } = shop();
    await payOnce('thing', async (onStarted) => (onStarted('p1'), { status: 'failed', id: 'p1' }), deliver);
    reading(first);
    expect(await resumePurchase('thing', deliver)).toBeUndefined();
    reading('processing');
    expect((await resumePurchase('thing', deliver))?.status).toBe(end);
  });
});

test('a payment that ends after a sign-out is nobody else’s, and waits for its payer', async () => {
  const { pay, deliver, buy } = shop();
  pay.mockImplementationOnce(() => signIn(-1).then(() => ({ status: 'paid', id: 'late' })));
  expect(await buy()).toMatchObject({ status: 'cancelled' });
  expect(await resumePurchase('thing', deliver)).toBeUndefined();
  expect(deliver).not.toHaveBeenCalled();
  await signIn(shopper);
  expect(await buy()).toMatchObject({ status: 'delivered', id: 'late' });
  expect(pay).toHaveBeenCalledTimes(1);
});

test.each([
  ['a lost answer', new Error('lost'), 'for Meera'],
  ['a refusal', new Refusal('Not for her'), 'for Asha'],
])('after %s the money goes to the right one of two cards', async (_what, error, thing) => {
  const { deliver, buy } = shop();
  deliver.mockRejectedValueOnce(error);
  await buy('card', 'for Meera');
  await buy('card', 'for Asha');
  expect(deliver).toHaveBeenLastCalledWith('p1', true, thing);
});

test('a payment that the shop never honours doesn’t bar the thing for ever', async () => {
  const { deliver, buy } = shop();
  deliver.mockRejectedValueOnce(new Refusal());
  await buy();
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 11 * 24 * 60 * 60 * 1000);
  expect(await buy()).toMatchObject({ status: 'delivered', id: 'p2' });
});
