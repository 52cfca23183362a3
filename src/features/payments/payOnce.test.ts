/*
 * Checks that a shopper is charged once for a purchase and gets what she paid for, whatever fails
 * between payment and delivery. The tests run the real `payOnce` with its journal, while `shop`
 * supplies mocked payments and deliveries and `reads` plays the backend's record of an order. The
 * payment id in a result shows which payment it belongs to: "p1" from a second call means that no
 * new charge was made. Module state such as the store and the `running` set lasts from test to
 * test, so each test begins with a new shopper id.
 */
import { Refusal } from '@/api/answers';
import { RequestError } from '@/api/client';
import { updateToken } from '@/api/identity';
import { OrderApi, type TempOrder } from '@/api/orders';
import { UserApi } from '@/api/user';
import { basicCallToActionAlert } from '@/components/alerts/dialogs';
import { KEYS, paymentJournalKey } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { store } from '@/store';
import { setUserProfileAction } from '@/store/actions';
import { forgetOldEntries } from './journal';
import { finishPurchase, payOnce, resumePurchase, type Charge } from './payOnce';

jest.mock('@/components/alerts/dialogs');

type Status = string | undefined;

/** The status of the pending order before and after it is cancelled. Undefined: no answer. "none": the shop has no such order. */
function reads(before: Status, after: Status = before) {
  // Only `cancelTempOrder` flips this, so a test sees `after` only if the code under test has
  // really cancelled the order.
  let isCancelled = false;
  jest.spyOn(OrderApi, 'getTempOrder').mockImplementation(async () => {
    const payment_status = isCancelled ? after : before;
    if (!payment_status) throw new RequestError('No answer');
    return { status: 200, headers: {}, data: { success: payment_status !== 'none', data: { payment_status } as TempOrder } };
  });
  return jest.spyOn(OrderApi, 'cancelTempOrder').mockImplementation(async () => {
    isCancelled = true;
    return { status: 200, headers: {}, data: { success: true } };
  });
}

/**
 * Presses the button at once, from inside the mocked dialog: the fifth argument is the callback
 * for waiting, the sixth the one for paying again.
 */
const answerWith = (button: 'Wait' | 'Pay again') =>
  jest
    .mocked(basicCallToActionAlert)
    .mockImplementation((_title, _message, _first, _second, wait, repeat) => (button === 'Wait' ? wait : repeat)?.());

/**
 * Ids count up within one shop: p1, p2, p3. A `pay` replaced for one call doesn't advance the
 * count. This `pay` ignores `onStarted`, so the journal entry is made from the charge it returns.
 */
function shop(status: 'paid' | 'undecided' = 'paid') {
  let count = 0;
  const pay = jest.fn(async (): Promise<Charge> => ({ status, id: `p${++count}` }));
  const deliver = jest.fn(async () => 'receipt');
  return { pay, deliver, buy: (key = 'thing', thing?: string) => payOnce(key, pay, deliver, thing) };
}

/**
 * The promise must be awaited or returned, as the login is complete only when the token is updated
 * too.
 */
function signIn(id: number) {
  store.dispatch(setUserProfileAction({ id }));
  return updateToken(`token ${id}`);
}

/**
 * Journals are stored by shopper id, so a new number keeps the unfinished purchases of earlier
 * tests out of the next one.
 */
let shopper = 0;
beforeEach(() => signIn(++shopper));
afterEach(() => {
  jest.restoreAllMocks();
  // Removes the chosen button and the count of calls, as a later test expects that no question was
  // asked.
  jest.mocked(basicCallToActionAlert).mockReset();
});

// The lost delivery leaves p1 in the journal, marked as paid. Another key doesn't find it and pays
// with p2. The first key then delivers p1 as a repeat, which removes the entry, so the last call
// pays with p3.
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

// The first call puts payer and key into `running` before the others look there, and no await lies
// between the look and the entry.
test('a second press neither pays nor gets the first one’s result', async () => {
  const { pay, deliver, buy } = shop();
  const results = await Promise.all([buy(), buy(), resumePurchase('thing', deliver)]);
  expect(results.map((result) => result?.status)).toEqual(['delivered', 'underWay', 'underWay']);
  expect([pay.mock.calls.length, deliver.mock.calls.length]).toEqual([1, 1]);
});

// She still has a token but no profile id, so she can't be told from a guest by id alone. The paid
// p1 must stay in the journal until her id is known again.
test('while her profile can’t be loaded she is charged nothing, and then gets what she had paid for', async () => {
  const { pay, deliver, buy } = shop();
  deliver.mockRejectedValueOnce(new Error('lost'));
  await buy();
  store.dispatch(setUserProfileAction({ id: undefined }));
  const profile = jest.spyOn(UserApi, 'fetchProfile').mockRejectedValue(new RequestError('No answer'));
  expect(await buy()).toMatchObject({ status: 'notStarted' });
  expect(await resumePurchase('thing', deliver)).toMatchObject({ status: 'notStarted' });
  expect(await finishPurchase('thing', deliver)).toBeUndefined();
  profile.mockResolvedValue({ status: 200, headers: {}, data: { success: true, data: { id: shopper } } });
  expect(await buy()).toMatchObject({ status: 'delivered', id: 'p1' });
  expect(pay).toHaveBeenCalledTimes(1);
});

test.each([
  ['out', async () => {}],
  ['out, and another shopper in', () => signIn(++shopper)],
])('who signs %s while her profile is awaited leaves no payment to whoever comes next', async (_, next) => {
  const { pay, buy } = shop();
  // Built before `next` runs: the second row raises `shopper`, and the late answer must still
  // carry the id of the one who pressed.
  const data = { success: true, data: { id: shopper } };
  store.dispatch(setUserProfileAction({ id: undefined }));
  await keyValue.remove(KEYS.user_profile);
  // Resolves once the profile has been requested, with a function that lets the answer arrive. So
  // the sign-out falls within the wait.
  const asked = new Promise<() => void>((ask) => {
    jest.spyOn(UserApi, 'fetchProfile').mockImplementation(() => new Promise((resolve) => ask(() => resolve({ status: 200, headers: {}, data }))));
  });
  const result = buy();
  const answer = await asked;
  await updateToken('');
  await next();
  answer();
  expect([await result, pay.mock.calls]).toMatchObject([{ status: 'notStarted' }, []]);
});

describe('an undecided payment, before a new one', () => {
  // In every row the first call leaves p1 undecided, and p2 is the only payment that can follow.
  // With "pending", then "cancelled", and "Pay again", p1 is over, its entry goes and p2 is paid.
  // Without an answer even "Pay again" neither cancels nor pays.
  test.each([
    // status, status after it is cancelled, what the shopper chooses, the result, of which payment, number of cancellations
    ['processing', '', 'Wait', 'delivered', 'p1', 0],
    ['failed', '', 'Wait', 'delivered', 'p2', 0],
    ['pending', '', 'Wait', 'undecided', 'p1', 0],
    ['pending', 'cancelled', 'Pay again', 'delivered', 'p2', 1],
    ['pending', 'processing', 'Pay again', 'delivered', 'p1', 1],
    [undefined, '', 'Pay again', 'undecided', 'p1', 0],
    ['none', '', 'Wait', 'undecided', 'p1', 0],
    ['none', 'none', 'Pay again', 'delivered', 'p2', 1],
  ] as const)('of status %s (%s once cancelled) and the choice “%s”: %s', async (before, after, choice, status, id, cancellations) => {
    const { pay, buy } = shop();
    pay.mockResolvedValueOnce({ status: 'undecided', id: 'p1' }).mockResolvedValue({ status: 'paid', id: 'p2' });
    await buy();
    const cancel = reads(before, after);
    answerWith(choice);
    expect(await buy()).toMatchObject({ status, id });
    expect(cancel).toHaveBeenCalledTimes(cancellations);
  });

  test('that has arrived after all is delivered, later if the first attempt fails', async () => {
    const { pay, deliver, buy } = shop();
    pay.mockImplementationOnce(async () => ({ status: 'undecided', id: 'p1' }));
    await buy();
    reads('pending', 'processing');
    answerWith('Pay again');
    deliver.mockRejectedValueOnce(new Error('lost'));
    expect(await buy()).toMatchObject({ status: 'owed', id: 'p1' });
    // The journal has marked p1 as paid by now, so only the delivery is left to do.
    expect(await finishPurchase('thing', deliver)).toMatchObject({ status: 'delivered', id: 'p1' });
    expect(pay).toHaveBeenCalledTimes(1);
  });
});

describe('when the app ends while the shopper is at her bank', () => {
  // Gives the journal text at the moment it is written. The payment never settles, so its name
  // stays in `running`, which does no harm as the next test has another shopper.
  const leaveAtBank = (deliver: () => Promise<string>) =>
    new Promise<string>((written) => {
      jest.spyOn(keyValue, 'set').mockImplementation(async (name, text) => void (name === paymentJournalKey(String(shopper)) && written(text)));
      payOnce('thing', (onStarted) => onStarted('p0').then(() => new Promise(() => {})), deliver);
    });

  test('the payment is stored on the device', async () => {
    expect(JSON.parse(await leaveAtBank(shop().deliver))).toMatchObject([{ id: 'p0', key: 'thing' }]);
  });

  test.each([
    ['pending', 'undecided'],
    [undefined, 'undecided'],
    ['processing', 'delivered'],
    ['failed', undefined],
  ])('at the next launch the status %s gives %s, without a question', async (status, end) => {
    const { deliver } = shop();
    // The entry is written through `onStarted` and kept when the charge comes back undecided, as
    // it would be found after a restart.
    await payOnce('thing', async (onStarted) => (await onStarted('p1'), { status: 'undecided', id: 'p1' }), deliver);
    const cancel = reads(status);
    expect((await finishPurchase('thing', deliver))?.status).toBe(end);
    expect([jest.mocked(basicCallToActionAlert).mock.calls.length, cancel.mock.calls.length]).toEqual([0, 0]);
  });
});

test('a payment that ends after a sign-out is kept for its payer', async () => {
  const { pay, deliver, buy } = shop();
  // The login changes while the payment runs. The id -1 can't clash with `shopper`, which counts
  // up from 1.
  pay.mockImplementationOnce(() => signIn(-1).then(() => ({ status: 'paid', id: 'late' })));
  expect(await buy()).toMatchObject({ status: 'cancelled' });
  expect(await resumePurchase('thing', deliver)).toBeUndefined();
  expect(deliver).not.toHaveBeenCalled();
  await signIn(shopper);
  expect(await buy()).toMatchObject({ status: 'delivered', id: 'late' });
  expect(pay).toHaveBeenCalledTimes(1);
});

// Both calls use the key "card", so the second delivers p1 instead of paying. After a lost answer
// the first card may already have been made, so its details are sent again. A refusal rules that
// out, and the money goes to the card wanted now.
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

test('a payment for which the shop never delivers doesn’t block the purchase for ever', async () => {
  const { deliver, buy } = shop();
  deliver.mockRejectedValueOnce(new Refusal());
  await buy();
  // The argument is computed while the spy still passes through to the real clock, which then
  // stands still eleven days ahead, one more than an entry is kept.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 11 * 24 * 60 * 60 * 1000);
  expect(await buy()).toMatchObject({ status: 'delivered', id: 'p2' });
});

test('an unfinished purchase is deleted from the device after ten days, even if its payer never comes back', async () => {
  const { deliver, buy } = shop();
  deliver.mockRejectedValueOnce(new Refusal());
  await buy('card', 'for Meera');
  // Looks under the payer's id, whoever is signed in.
  const stored = () => keyValue.get(paymentJournalKey(String(shopper)));
  await signIn(-1);
  // A fresh entry has to survive this first call, or the null at the end would prove nothing about
  // its age.
  await forgetOldEntries();
  expect(await stored()).toContain('Meera');
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 11 * 24 * 60 * 60 * 1000);
  await forgetOldEntries();
  expect(await stored()).toBeNull();
});
