/*
 * Runs the sign-in hook against a test shop, in which an entry of `shop.instead` replaces the
 * answer for a path. Tests call `open` for the hook, then `send` to get an OTP and `verify` to
 * enter it, in this order. They judge the result by the hook's view, the stored token and the
 * requests that reached the shop. The token and the referral text live outside the hook and
 * outlast a test, so they are reset before the tests that depend on them.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { fetchToken, updateToken } from '@/api/identity';
import { FirebaseTokenData } from '@/api/pushToken';
import { UserApi } from '@/api/user';
import { keyValue } from '@/platform/keyValue';
import { cartContents, cartList } from '@/shopper/cart';
import { loadCart } from '@/shopper/sync';
import { openTestShop } from '@/shopper/testShop';
import { registerToastFunction } from '@/utils/toast';
import { keepInvitation, referralText } from './invitation';
import type { LoginScreenProps, LoginViewProps } from './loginView';
import { useSignIn } from './useSignIn';

/**
 * The paths for requesting an OTP and for verifying it, as keys of `shop.instead` and for counting
 * requests.
 */
const SEND = 'apps/users/appLogin';
const VERIFY = 'apps/users/verifyLoginOtp';

let shop: ReturnType<typeof openTestShop>;
const toast = jest.fn();

beforeEach(async () => {
  shop = openTestShop();
  // `open` waits for `disableEmail` to be false, which this answer stands for.
  shop.instead['v2/onlyPhoneLogin'] = () => ({ data: false });
  shop.instead[VERIFY] = () => ({ data: { token: 'asha', userProfile: { id: 7, first_name: 'Asha' } } });
  // A token left by an earlier test would spoil those that expect an empty one.
  await updateToken('');
  toast.mockClear();
  registerToastFunction(toast);
});

/**
 * Renders the hook and returns helpers that act on it as the shopper would.
 */
async function open(props: LoginScreenProps = {}) {
  const { result, unmount } = renderHook(() => useSignIn(props));
  // A function, as `result.current` is replaced with each render. A view kept in a variable would
  // hold old values and callbacks.
  const view = () => result.current.view;
  await waitFor(() => expect(view().disableEmail).toBe(false));
  // The asynchronous `act` also applies state changes that follow from promises already settled.
  const press = (action: () => void) => act(async () => action());
  return {
    view,
    press,
    unmount,
    warning: () => result.current.warning,
    answerWarning: (goesOn: boolean) => press(() => result.current.answerWarning(goesOn)),
    // Returns once the loader is gone, so the request has been answered or refused by then.
    async send(contact = '9876543210') {
      await press(() => view().onEmailChange(contact));
      await press(() => view().callToAction());
      await waitFor(() => expect(view().showLoader).toBe(false));
    },
    // Doesn't wait for the answer, so that a test can act while the OTP is being verified. Tests
    // wait for the outcome themselves.
    async verify() {
      await press(() => view().onOtpChange('123456'));
      await press(() => view().callToAction());
    },
  };
}

/** Delays the answer until the returned function is called. */
function delayAnswer(path: string, data = {}) {
  // The promise's executor runs at once, so `answer` is already the real function when it is
  // returned.
  let answer = () => {};
  const answered = new Promise<object>((resolve) => (answer = () => resolve({ data })));
  // Requests to this path share one promise: a single call answers them all, and later ones get
  // the same answer at once.
  shop.instead[path] = () => answered;
  return answer;
}

test('a second press sends no second request, and a fourth OTP isn’t requested', async () => {
  const { view, press, send } = await open();
  const answer = delayAnswer(SEND);
  await press(() => view().onEmailChange('9876543210'));
  // Both presses happen in one `act`, before a new render, so the second still sees the view in
  // which nothing is loading.
  await press(() => {
    view().callToAction();
    view().callToAction();
  });
  await waitFor(() => expect(shop.countRequests(SEND)).toBe(1));
  await act(async () => answer());
  await waitFor(() => expect(view().otpSent).toBe(true));

  // Brings back the test shop's own answer in place of the delayed one.
  delete shop.instead[SEND];
  for (let times = 0; times < 3; times++) await send();
  // The first request and two of the three sends make 3. The last send gets the message instead of
  // a request.
  expect(shop.countRequests(SEND)).toBe(3);
  expect(toast).toHaveBeenLastCalledWith(expect.stringContaining('Maximum number of attempts'), 'failure', undefined);
});

test('the answer to a request before "Edit" is ignored for the next number', async () => {
  const { view, press } = await open();
  const answer = delayAnswer(SEND);
  // The spy still calls the real method. It keeps the returned promise, which is awaited below.
  const request = jest.spyOn(UserApi, 'createLoginOtp');
  await press(() => view().onEmailChange('9876543210'));
  await press(() => view().callToAction());
  await waitFor(() => expect(shop.countRequests(SEND)).toBe(1));
  await press(() => view().onEdit());
  await press(() => view().onEmailChange('9876500000'));
  // Waits until the late answer has arrived. Without this the check could pass simply because
  // nothing had come yet.
  await act(() => {
    answer();
    return request.mock.results[0].value;
  });
  expect(view()).toMatchObject({ otpSent: false, emailEditable: true, showLoader: false, email: '9876500000' });
});

test('a new number after the OTP was sent needs a new OTP', async () => {
  const { view, press, send } = await open();
  await send();
  // The OTP belongs to the number to which it was sent, so a change of the number leads back to
  // requesting one.
  await press(() => view().onEmailChange('9876500000'));
  expect(view()).toMatchObject({ otpSent: false, btn_text: 'Request OTP' });
});

test('an accepted OTP without a token counts as a failure', async () => {
  // `storeLogin` rejects this before it stores anything, so `proceedLoginFlow` never gets to
  // `goOnward`, which would call `onLoggedIn`.
  shop.instead[VERIFY] = () => ({ data: { userProfile: { id: 7 } } });
  const onLoggedIn = jest.fn();
  const { view, send, verify } = await open({ bottomSheetMode: true, onLoggedIn });
  await send();
  await verify();
  await waitFor(() => expect(toast).toHaveBeenLastCalledWith('Oops! something went wrong.', 'plain'));
  // The OTP field stays, so she can try again without a new OTP.
  await waitFor(() => expect(view()).toMatchObject({ otpSent: true, showLoader: false }));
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
  // The sheet is gone before the answer with the token "asha" comes. Had the flow gone on, that
  // token would be stored.
  unmount();
  await act(() => {
    answer();
    return request.mock.results[0].value;
  });
  expect(await fetchToken()).toBe('');
});

/**
 * One line with quantity 2, which the tests later look for on the server or in the local cart.
 */
const fillGuestsCart = () => cartList.change(() => ({ items: [{ id: 1, quantity: 2, row_id: 5, variant: { id: 100 } }], removed: [] }));

// `pairVisitor` returns false both for a failed call and for an answer whose `success` isn't true.
test.each([
  ['fails', { status: 500 }],
  ['is refused', { success: false }],
])('a guest’s cart lines are kept, even when the pairing %s on the way to the checkout', async (_how, answer) => {
  await fillGuestsCart();
  // Without a visitor's id `pairVisitor` would send no request, and the answer set below would go
  // unused.
  await keyValue.set('random_id', 'visitor');
  shop.instead['apps/users/pairRandomUsers'] = () => answer;
  const onLoggedIn = jest.fn();
  // `disableCartRefresh` normally spares the cart a reload. As the pairing doesn't succeed,
  // `updateRandomUserId` fetches it all the same.
  const { send, verify } = await open({ bottomSheetMode: true, disableCartRefresh: true, onLoggedIn });
  await send();
  await verify();
  // Needs waiting, as the pairing starts only 300 ms after the next screen has opened.
  await waitFor(() => expect(shop.cart.map(({ item }) => item.quantity)).toEqual([2]));
  expect(onLoggedIn).toHaveBeenCalledTimes(1);
  expect(await fetchToken()).toBe('asha');
  expect((await cartContents()).length).toBe(1);
});

test('a guest’s cart lines are kept when the cart is refreshed before the pairing', async () => {
  await fillGuestsCart();
  // `goOnward` calls this before the 300 ms have passed, so the cart is loaded while the guest
  // isn't paired yet.
  const onLoggedIn = jest.fn(loadCart);
  const { send, verify } = await open({ bottomSheetMode: true, onLoggedIn });
  await send();
  await verify();
  await waitFor(() => expect(onLoggedIn).toHaveBeenCalled());
  expect(await onLoggedIn.mock.results[0].value).toHaveLength(1);
  // The wishlist is fetched last in `updateRandomUserId`. Waiting for it keeps that work from
  // running on into the next test.
  await waitFor(() => expect(shop.countRequests('getWishlist')).toBe(1));
});

test('the guest’s back-in-stock messages are cancelled, and the phone is registered for the shopper’s own', async () => {
  // This token identifies the phone in a guest's "Notify Me" and in every request.
  const token = await FirebaseTokenData.get();
  const { send, verify } = await open({ bottomSheetMode: true });
  await send();
  await verify();
  // The bodies of the requests whose address ends with `path`; the empty arrays drop the others.
  const sentTo = (path: string) =>
    jest.mocked(fetch).mock.calls.flatMap(([url, init]) => (String(url).endsWith(path) ? [JSON.parse(String(init?.body))] : []));
  await waitFor(() => expect(sentTo('/unsubscribeNewUser')).toContainEqual({ firebaseToken: token }));
  expect(sentTo('/updateFirebaseToken')).toContainEqual({ firebase_token: token });
});

describe('the referral code of a new shopper', () => {
  const CHECK = 'apps/users/checkReferral';
  const CHECK_AT_VERIFY = 'apps/referral/validatedReferral';
  const followLink = () => keepInvitation('https://shop.ruvo.example/refer/friend');
  const type = (text: string) => (view: LoginViewProps) => view.onReferralChange(text);
  /** The button in the field: "APPLY", and once the code is applied, the cross. */
  const tapButton = (view: LoginViewProps) => view.referralLoading || view.handleReferral(view.referralActive ? undefined : view.referralText);

  // `sentCodes` reads all recorded calls of `fetch`, and the referral text is shared by all
  // sign-ins, so both start empty. `newUser` makes the shopper one who may enter a code.
  beforeEach(() => {
    shop.instead[SEND] = () => ({ data: { newUser: true } });
    jest.mocked(fetch).mockClear();
    referralText.set('');
  });
  // Runs even after a failed test, so fake timers don't reach the next one.
  afterEach(() => jest.useRealTimers());

  /** The codes with which the shop was asked to sign her in; null for a sign-in without one. */
  const sentCodes = () =>
    jest
      .mocked(fetch)
      .mock.calls.map(([address]) => new URL(String(address)))
      .flatMap(({ pathname, searchParams }) => (pathname.endsWith(VERIFY) ? [searchParams.get('used_referral')] : []));

  // Each row has the steps taken after the OTP was sent and the code expected in the request. A
  // lone blank is trimmed to "", which counts as no code.
  test.each<[string, ((view: LoginViewProps) => void)[], string | null]>([
    ['from a friend’s link counts', [followLink], 'FRIEND'],
    ['that she typed counts without its blanks', [type(' friend ')], 'FRIEND'],
    ['that is still being checked counts', [followLink, tapButton], 'FRIEND'],
    ['that replaces the link’s counts', [followLink, type('sister')], 'SISTER'],
    ['that she deletes doesn’t count', [followLink, type(' ')], null],
  ])('%s', async (_which, steps, code) => {
    const { view, press, send, verify } = await open({ bottomSheetMode: true });
    await send();
    // Reads the view anew for each step, as `tapButton` depends on the text that the step before
    // has left.
    for (const step of steps) await press(() => step(view()));
    await verify();
    await waitFor(() => expect(sentCodes()).toEqual([code]));
  });

  test.each([
    ['the link’s', followLink, 'friend'],
    ['a corrected one', type('sister'), 'sister'],
    ['none if she has deleted it', type(''), ''],
  ])('stands in each sign-in until somebody has signed in: %s', async (_which, step, text) => {
    followLink();
    const first = await open({ bottomSheetMode: true });
    await first.press(() => step(first.view()));
    // Ends the first sign-in without a login. The text survives, as it is held in `referralText`
    // and not in the hook.
    first.unmount();

    const second = await open({ guestMode: true });
    expect(second.view()).toMatchObject({ referralText: text, referralOpen: !!text });
    await second.send();
    await second.verify();
    await waitFor(() => expect(sentCodes()).toHaveLength(1));
    // `proceedLoginFlow` empties the text once the login is stored.
    await waitFor(() => expect(second.view()).toMatchObject({ referralText: '' }));
  });

  test('that comes by another link isn’t taken for the one that she has applied', async () => {
    const { view, press } = await open({ bottomSheetMode: true });
    await press(() => view().onReferralChange('sister'));
    await press(() => tapButton(view()));
    await waitFor(() => expect(view().referralActive).toBe(true));
    // The link writes to `referralText` without calling `change`. The accepted check is for
    // "SISTER" and the code is now "FRIEND", so `useReferral` treats it as unchecked.
    await press(followLink);
    expect(view()).toMatchObject({ referralActive: false, referralText: 'friend' });
  });

  // The field still holds the friend's code, but the second number belongs to an existing shopper,
  // so the request must go without it.
  test('isn’t sent for a number that turns out to be known', async () => {
    followLink();
    const { view, press, send, verify } = await open({ bottomSheetMode: true });
    await send();
    await press(() => view().onEdit());
    shop.instead[SEND] = () => ({ data: { newUser: false } });
    await send('9876500000');
    await verify();
    await waitFor(() => expect(sentCodes()).toEqual([null]));
  });

  test('is sent again after a wrong OTP', async () => {
    // Kept, to be put back after the refused attempt.
    const signIn = shop.instead[VERIFY];
    shop.instead[VERIFY] = () => ({ success: false });
    followLink();
    const { view, send, verify } = await open({ bottomSheetMode: true });
    await send();
    await verify();
    await waitFor(() => expect(view().showLoader).toBe(false));
    shop.instead[VERIFY] = signIn;
    await verify();
    // A refused OTP leaves the text alone, as only a stored login clears it. Hence the same code
    // twice.
    await waitFor(() => expect(sentCodes()).toEqual(['FRIEND', 'FRIEND']));
  });

  test('asks her if it is wrong, and is left out if she goes on', async () => {
    // With empty `data`, `referralWarning` falls back to its own title, "Wrong Referral".
    shop.instead[CHECK_AT_VERIFY] = () => ({ success: false, data: {} });
    followLink();
    const { send, verify, warning, answerWarning } = await open({ bottomSheetMode: true });
    await send();
    await verify();
    await waitFor(() => expect(warning()?.title).toBe('Wrong Referral'));
    // Declining sends no request to verify the OTP, so the list of codes stays empty.
    await answerWarning(false);
    expect(sentCodes()).toEqual([]);

    await verify();
    await waitFor(() => expect(warning()).not.toBeNull());
    // Going on signs her in without the code, which shows as null.
    await answerWarning(true);
    await waitFor(() => expect(sentCodes()).toEqual([null]));
  });

  test('counts if she has corrected it before she is asked about the wrong one', async () => {
    const { view, press, send, verify, warning, answerWarning } = await open({ bottomSheetMode: true });
    await send();
    await press(() => view().onReferralChange('freind'));
    // Plays a correction that comes during the check: removes itself so that a later check gets
    // the shop's own answer, changes the field to "friend", and only then refuses "FREIND".
    shop.instead[CHECK_AT_VERIFY] = async () => {
      delete shop.instead[CHECK_AT_VERIFY];
      await press(() => view().onReferralChange('friend'));
      return { success: false, data: {} };
    };
    await verify();
    await waitFor(() => expect(warning()).not.toBeNull());
    await answerWarning(true);
    // The warning was about the old code, so going on drops that one and not the corrected one.
    await waitFor(() => expect(sentCodes()).toEqual(['FRIEND']));
  });

  test('stays applied after a double tap on "APPLY"; a later tap empties the field', async () => {
    jest.useFakeTimers();
    followLink();
    const { view, press } = await open({ bottomSheetMode: true });
    await press(() => tapButton(view()));
    // 300 ms is less than `SECOND_TAP_MS`, so the check still counts as running although its
    // answer may be there. `tapButton` does nothing while `referralLoading` is true.
    await act(() => jest.advanceTimersByTimeAsync(300));
    await press(() => tapButton(view()));
    // Lets the remaining 100 ms pass, after which the code counts as accepted.
    await act(() => jest.runAllTimersAsync());
    expect(view()).toMatchObject({ referralActive: true, referralText: 'friend' });
    // The button is the cross now: it calls `handleReferral` without a code, which empties the
    // field.
    await press(() => tapButton(view()));
    expect(view()).toMatchObject({ referralActive: false, referralText: '' });
  });

  test('can be corrected and applied while the wrong one is still being checked, whose late answer doesn’t count', async () => {
    jest.useFakeTimers();
    const { view, press } = await open({ bottomSheetMode: true });
    const answer = delayAnswer(CHECK);
    const request = jest.spyOn(UserApi, 'checkReferralCode');
    // `change` resets the status to unchecked, so the second "APPLY" isn't held back by the first
    // check.
    for (const text of ['freind', 'friend']) {
      await press(() => view().onReferralChange(text));
      await press(() => tapButton(view()));
    }
    expect(request.mock.calls).toEqual([['FREIND'], ['FRIEND']]);
    // A further edit outdates both checks before their shared answer comes, so neither may set a
    // status.
    await press(() => view().onReferralChange('friends'));
    answer();
    await act(() => jest.runAllTimersAsync());
    expect(view()).toMatchObject({ referralActive: false, referralLoading: false });
  });
});
