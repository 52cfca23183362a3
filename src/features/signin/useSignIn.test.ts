import { act, renderHook, waitFor } from '@testing-library/react-native';
import { fetchToken, updateToken } from '@/api/identity';
import { FirebaseTokenData } from '@/api/pushToken';
import { UserApi } from '@/api/user';
import { keyValue } from '@/platform/keyValue';
import { cartContents, cartList } from '@/shopper/cart';
import { loadCart } from '@/shopper/sync';
import { openTestShop } from '@/shopper/testShop';
import { registerToastFunction } from '@/utils/toast';
import type { LoginScreenProps } from './loginView';
import { useSignIn } from './useSignIn';

const SEND = 'apps/users/appLogin';
const VERIFY = 'apps/users/verifyLoginOtp';

let shop: ReturnType<typeof openTestShop>;
const toast = jest.fn();

beforeEach(async () => {
  shop = openTestShop();
  shop.instead['v2/onlyPhoneLogin'] = () => ({ data: false });
  shop.instead[VERIFY] = () => ({ data: { token: 'asha', userProfile: { id: 7, first_name: 'Asha' } } });
  await updateToken('');
  toast.mockClear();
  registerToastFunction(toast);
});

async function open(props: LoginScreenProps = {}) {
  const { result, unmount } = renderHook(() => useSignIn(props));
  const view = () => result.current.view;
  await waitFor(() => expect(view().disableEmail).toBe(false));
  const press = (action: () => void) => act(async () => action());
  return {
    view,
    press,
    unmount,
    warning: () => result.current.warning,
    answerWarning: (goesOn: boolean) => press(() => result.current.answerWarning(goesOn)),
    async send(contact = '9876543210') {
      await press(() => view().onEmailChange(contact));
      await press(() => view().callToAction());
      await waitFor(() => expect(view().showLoader).toBe(false));
    },
    async verify() {
      await press(() => view().onOtpChange('123456'));
      await press(() => view().callToAction());
    },
  };
}

/** Delays the answer until the returned function is called. */
function delayAnswer(path: string, data = {}) {
  let answer = () => {};
  const answered = new Promise<object>((resolve) => (answer = () => resolve({ data })));
  shop.instead[path] = () => answered;
  return answer;
}

test('a second press sends no second request, and a fourth OTP isn’t requested', async () => {
  const { view, press, send } = await open();
  const answer = delayAnswer(SEND);
  await press(() => view().onEmailChange('9876543210'));
  await press(() => {
    view().callToAction();
    view().callToAction();
  });
  await waitFor(() => expect(shop.countRequests(SEND)).toBe(1));
  await act(async () => answer());
  await waitFor(() => expect(view().otpSent).toBe(true));

  delete shop.instead[SEND];
  for (let times = 0; times < 3; times++) await send();
  expect(shop.countRequests(SEND)).toBe(3);
  expect(toast).toHaveBeenLastCalledWith(expect.stringContaining('Maximum number of attempts'), 'failure', undefined);
});

test('the answer to a request before "Edit" is ignored for the next number', async () => {
  const { view, press } = await open();
  const answer = delayAnswer(SEND);
  const request = jest.spyOn(UserApi, 'createLoginOtp');
  await press(() => view().onEmailChange('9876543210'));
  await press(() => view().callToAction());
  await waitFor(() => expect(shop.countRequests(SEND)).toBe(1));
  await press(() => view().onEdit());
  await press(() => view().onEmailChange('9876500000'));
  await act(() => {
    answer();
    return request.mock.results[0].value;
  });
  expect(view()).toMatchObject({ otpSent: false, emailEditable: true, showLoader: false, email: '9876500000' });
});

test('a new number after the OTP was sent needs a new OTP', async () => {
  const { view, press, send } = await open();
  await send();
  await press(() => view().onEmailChange('9876500000'));
  expect(view()).toMatchObject({ otpSent: false, btn_text: 'Request OTP' });
});

test('an accepted OTP without a token counts as a failure', async () => {
  shop.instead[VERIFY] = () => ({ data: { userProfile: { id: 7 } } });
  const onLoggedIn = jest.fn();
  const { view, send, verify } = await open({ bottomSheetMode: true, onLoggedIn });
  await send();
  await verify();
  await waitFor(() => expect(toast).toHaveBeenLastCalledWith('Oops! something went wrong.', 'plain'));
  expect(view()).toMatchObject({ otpSent: true, showLoader: false });
  expect(onLoggedIn).not.toHaveBeenCalled();
  expect(await fetchToken()).toBe('');
});

test('whoever leaves the sheet while the OTP is verified goes on as a guest', async () => {
  const { send, verify, unmount } = await open({ bottomSheetMode: true, checkoutMode: true });
  await send();
  const answer = delayAnswer(VERIFY, { token: 'asha', userProfile: { id: 7 } });
  const request = jest.spyOn(UserApi, 'verifyLoginOtp');
  await verify();
  await waitFor(() => expect(shop.countRequests(VERIFY)).toBe(1));
  unmount();
  await act(() => {
    answer();
    return request.mock.results[0].value;
  });
  expect(await fetchToken()).toBe('');
});

const fillGuestsCart = () => cartList.change(() => ({ items: [{ id: 1, quantity: 2, row_id: 5, variant: { id: 100 } }], removed: [] }));

test.each([
  ['fails', { status: 500 }],
  ['is refused', { success: false }],
])('a guest’s cart lines are kept, even when the pairing %s on the way to the checkout', async (_how, answer) => {
  await fillGuestsCart();
  await keyValue.set('random_id', 'visitor');
  shop.instead['apps/users/pairRandomUsers'] = () => answer;
  const onLoggedIn = jest.fn();
  const { send, verify } = await open({ bottomSheetMode: true, disableCartRefresh: true, onLoggedIn });
  await send();
  await verify();
  await waitFor(() => expect(shop.cart.map(({ item }) => item.quantity)).toEqual([2]));
  expect(onLoggedIn).toHaveBeenCalledTimes(1);
  expect(await fetchToken()).toBe('asha');
  expect((await cartContents()).length).toBe(1);
});

test('a guest’s cart lines are kept when the cart is refreshed before the pairing', async () => {
  await fillGuestsCart();
  const onLoggedIn = jest.fn(loadCart);
  const { send, verify } = await open({ bottomSheetMode: true, onLoggedIn });
  await send();
  await verify();
  await waitFor(() => expect(onLoggedIn).toHaveBeenCalled());
  expect(await onLoggedIn.mock.results[0].value).toHaveLength(1);
  await waitFor(() => expect(shop.countRequests('getWishlist')).toBe(1));
});

test('the guest’s back-in-stock messages are cancelled, and the phone is registered for the shopper’s own', async () => {
  // This token identifies the phone in a guest's "Notify Me" and in every request.
  const token = await FirebaseTokenData.get();
  const { send, verify } = await open({ bottomSheetMode: true });
  await send();
  await verify();
  const sentTo = (path: string) =>
    jest.mocked(fetch).mock.calls.flatMap(([url, init]) => (String(url).endsWith(path) ? [JSON.parse(String(init?.body))] : []));
  await waitFor(() => expect(sentTo('/unsubscribeNewUser')).toContainEqual({ firebaseToken: token }));
  expect(sentTo('/updateFirebaseToken')).toContainEqual({ firebase_token: token });
});

test('after a warning about the referral code the shopper decides', async () => {
  shop.instead['apps/referral/validatedReferral'] = () => ({ success: false, data: {} });
  const { view, press, send, verify, warning, answerWarning } = await open({ bottomSheetMode: true });
  await press(() => view().handleReferral('friend'));
  await waitFor(() => expect(view().referralActive).toBe(true));
  await send();
  await verify();
  await waitFor(() => expect(warning()?.title).toBe('Wrong Referral'));
  expect(shop.countRequests(VERIFY)).toBe(0);

  await answerWarning(true);
  await waitFor(() => expect(shop.countRequests(VERIFY)).toBe(1));
  expect(jest.mocked(fetch)).not.toHaveBeenCalledWith(expect.stringContaining('used_referral'), expect.anything());
});

test('who signs up while her referral code is still being checked is invited all the same', async () => {
  const { view, press, send, verify } = await open({ bottomSheetMode: true });
  delayAnswer('apps/users/checkReferral');
  await press(() => view().handleReferral('friend'));
  await send();
  await verify();
  await waitFor(() => expect(fetch).toHaveBeenCalledWith(expect.stringContaining('used_referral=FRIEND'), expect.anything()));
});

test('a referral code that she corrects while it is still being checked can be applied at once, and the late answer doesn’t count', async () => {
  const { view, press } = await open({ bottomSheetMode: true });
  const answer = delayAnswer('apps/users/checkReferral');
  const request = jest.spyOn(UserApi, 'checkReferralCode');
  await press(() => view().handleReferral('freind'));
  await press(() => view().onReferralChange('friend'));
  await press(() => view().handleReferral('friend'));
  expect(request.mock.calls).toEqual([['FREIND'], ['FRIEND']]);
  await press(() => view().onReferralChange('friends'));
  await act(() => {
    answer();
    return request.mock.results[1].value;
  });
  expect(view()).toMatchObject({ referralActive: false, referralLoading: false });
});
