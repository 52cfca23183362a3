/*
 * Runs the purchase of the membership with the payment mocked and the server requests spied on, so
 * that each test picks their answers. The tests compare the outcome with the number of requests
 * sent, and some also look at the membership in the store. Before each test a new login and a
 * fresh profile are set.
 */
import { updateToken } from '@/api/identity';
import { OrderApi } from '@/api/orders';
import { answer as answerOf } from '@/api/testAnswer';
import { MembershipApi, UserApi } from '@/api/user';
import type { PaymentResult } from '@/features/payments';
import { payPendingOrder } from '@/features/payments/pay';
import { store } from '@/store';
import { clearUserProfileAction, setUserProfileAction } from '@/store/actions';
import { buyMembership, resumeMembership } from './purchase';

jest.mock('@/platform/WebPage', () => ({}));
// Replaces `payPendingOrder` alone. The rest of the module stays real, since the purchase also
// builds its request with `tokenRequest` from there.
jest.mock('@/features/payments/pay', () => ({ ...jest.requireActual('@/features/payments/pay'), payPendingOrder: jest.fn() }));

const pay = jest.mocked(payPendingOrder);
/**
 * Puts `success` first, so that the data can be left out. `NoInfer` keeps the data from deciding
 * the type, which then comes from the mock that receives the answer.
 */
const answer = <Data>(success: boolean, data?: NoInfer<Data>) => answerOf<Data>(data, success);
const PAID: PaymentResult = { status: 'paid', id: 'T1', order: {} };

const activate = jest.spyOn(MembershipApi, 'activateTuli');
const cashback = jest.spyOn(OrderApi, 'walletRecharge');
const profile = jest.spyOn(UserApi, 'fetchProfile');
const reset = jest.spyOn(UserApi, 'resetZennoPending');
const isMember = () => store.getState().settings.isZennoMember;

beforeEach(async () => {
  jest.clearAllMocks();
  await updateToken('a new login');
  store.dispatch(clearUserProfileAction());
  store.dispatch(setUserProfileAction({ id: 7 }));
  pay.mockResolvedValue(PAID);
  for (const request of [activate, cashback, reset]) request.mockResolvedValue(answer(true));
  // Both profile requests are refused by default, so a test that expects membership gets it from
  // the activation unless it sets another answer.
  profile.mockResolvedValue(answer(false));
  jest.spyOn(UserApi, 'fetchSecondaryProfile').mockResolvedValue(answer(false));
});

test('two presses pay and activate once, and the shopper is a member even if her profile can’t be loaded', async () => {
  // The first call marks the purchase as running before it awaits anything, so the second one
  // returns at once.
  expect(await Promise.all([buyMembership(), buyMembership()])).toEqual(['joined', 'notStarted']);
  expect(await resumeMembership()).toBeUndefined();
  expect([pay, activate, cashback].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1]);
  expect(store.getState().settings).toMatchObject({ isZennoMember: true, userProfile: { is_tuli_member: true } });
});

test('a refused activation is requested again with the same payment', async () => {
  // Refuses the first activation only. The next one gets the successful default, and the single
  // call of `pay` shows that T1 was used again.
  activate.mockResolvedValueOnce(answer(false));
  expect([await buyMembership(), isMember(), cashback.mock.calls.length]).toEqual(['owed', false, 0]);
  expect([await buyMembership(), isMember()]).toEqual(['joined', true]);
  expect(pay).toHaveBeenCalledTimes(1);
  expect(activate).toHaveBeenLastCalledWith({ amount: 50, transaction_id: 'T1' });
});

test('the cashback is credited even if the answer to the activation was lost', async () => {
  // The activation rejects, so the purchase asks the profile instead; that says she is a member,
  // which counts as success.
  activate.mockRejectedValue(new Error('No answer'));
  profile.mockResolvedValue(answer(true, { is_tuli_member: true }));
  expect(await buyMembership()).toBe('joined');
  expect(cashback).toHaveBeenCalledTimes(1);
});

test('a payment that fails after a sign-out doesn’t reset the pending payment of the next shopper', async () => {
  // The login changes while the payment runs. `buyMembership` then skips the handling of the
  // result, which is where a failure would reset the pending payment.
  pay.mockImplementation(() => updateToken('the next login').then(() => ({ status: 'failed', id: 'T1' })));
  expect(await buyMembership()).toBe('notStarted');
  expect(reset).not.toHaveBeenCalled();
});

// `isError` separates the two results that never started: true is handled like a failed payment,
// with one reset, while false only shows the message.
test.each([
  [{ status: 'failed', id: 'T1' }, 'unpaid', 1],
  [{ status: 'notStarted', message: '', isError: true }, 'unpaid', 1],
  [{ status: 'notStarted', message: 'Not today', isError: false }, 'notStarted', 0],
  [{ status: 'undecided', id: 'T1' }, 'awaited', 0],
] as const)(
  'the payment result %o activates nothing, and only a failure resets the pending payment on the server',
  async (result, outcome, resets) => {
    pay.mockResolvedValue(result);
    expect(await buyMembership()).toBe(outcome);
    expect(activate).not.toHaveBeenCalled();
    expect(reset).toHaveBeenCalledTimes(resets);
  },
);

test('once an earlier payment has failed, the server no longer waits for it, and a new one can begin', async () => {
  // Leaves an undecided payment behind. Once the order is reported as failed, resuming yields no
  // result for it, and that is what triggers the single reset.
  pay.mockResolvedValue({ status: 'undecided', id: 'T1' });
  await buyMembership();
  jest.spyOn(OrderApi, 'getTempOrder').mockResolvedValue(answer(true, { payment_status: 'failed' }));
  expect(await resumeMembership()).toBeUndefined();
  expect(reset).toHaveBeenCalledTimes(1);
});
