/*
 * Runs the device services over fake native modules and checks what the app gets back from them.
 * Each service is required inside a callback given to `overNative` or `overExpo`, so a test can
 * prepare the fakes and the screen before the service's own top-level code runs. The tests then
 * call the service and compare its answer, or the calls that reached the fake.
 */
import { overNative } from './vendors/fakeNative';

const SMS = 'com.faizalshap.otpVerify:otpReceived';

describe('on Android', () => {
  // Each row has the messages sent and the listener's expected calls. A call is a list of
  // arguments, hence the nested arrays.
  test.each([
    ['only the first text message is reported', ['482913 is your password', 'another'], [['482913 is your password']]],
    ['the end of the waiting time is not taken for a message', ['Timeout Error.', 'late'], []],
  ])('%s', (_, messages, reported) => {
    const { form, emit } = overNative(
      'android',
      { OtpVerify: { getOtp: async () => true } },
      () => require('./smsRetriever.android') as typeof import('./smsRetriever'),
    );
    const listener = jest.fn();
    // Has to be registered before the messages are emitted.
    form.smsRetriever.next(listener);
    messages.forEach((message) => emit(SMS, message));
    expect(listener.mock.calls).toEqual(reported);
  });

  // The last row's promise never settles, so only the app's return to the front can end that
  // request.
  test.each([
    ['a picked number', () => Promise.resolve('+919876543210'), '+919876543210'],
    ['a phone without a SIM', () => Promise.reject(new Error('No Sim')), null],
    ['a shopper who declines, which the package does not report', () => new Promise(() => undefined), null],
  ])('the phone’s number for %s', async (_, requestHint, number) => {
    const { form, phone } = overNative(
      'android',
      { OtpVerify: { requestHint } },
      () => require('./phoneNumberHint.android') as typeof import('./phoneNumberHint'),
    );
    // Catches the listener, so that the test can play the app's return itself. It must be in place
    // before the request.
    const watched = jest.spyOn(phone.AppState, 'addEventListener').mockReturnValue({ remove: jest.fn() });
    const request = form.requestPhoneNumber();
    // Sent in every row, before any promise callback has run. A picked number must still win over
    // the null that stands for declining.
    watched.mock.calls[0][1]('active');
    expect(await request).toBe(number);
  });
});

test('Android shares a picture with its text, and cancelling is no failure', async () => {
  // The package resolves with `success: false` when the shopper cancels, and `open` must turn that
  // into false instead of rejecting.
  const RNShare = { getConstants: () => ({}), isBase64File: async () => false, open: jest.fn(async () => ({ success: false, message: 'CANCELED' })) };
  const { form } = overNative('android', { RNShare }, () => require('./share') as typeof import('./share'));
  expect(await form.sharing.open({ title: 'Share via', message: 'Look', picture: 'file:///cache/ring.webp' })).toBe(false);
  expect(RNShare.open).toHaveBeenCalledWith(expect.objectContaining({ message: 'Look', url: 'file:///cache/ring.webp' }));
});

test('a phone that lies sideways when the app starts is measured upright', () => {
  // The window is set before `device` is required, because that file measures it once, while
  // loading.
  const { form } = overNative('android', {}, () => {
    require('react-native').Dimensions.set({ window: { width: 844, height: 390, scale: 3, fontScale: 1 } });
    return require('./device') as typeof import('./device');
  });
  // The shorter side becomes the width: 844 by 390 is read as 390 by 844.
  expect(form.appWindow).toEqual({ width: 390, height: 844 });
});

/** Loads a file over a fake Expo module. In other tests, Expo's modules do nothing. */
function overExpo<Form>(name: string, native: object, load: () => Form): Form {
  return overNative('android', {}, () => {
    // The real packages have to load here, so that their calls reach the fake put into
    // `globalThis.expo.modules`.
    jest.dontMock('expo-in-app-updates').dontMock('expo-alternate-app-icons');
    Object.assign(globalThis.expo.modules, { [name]: native });
    return load();
  }).form;
}

test('the normal icon, which the package doesn’t name, is "Default" both ways', async () => {
  // The native side stands for the normal icon with null, both when it is read and when it is set.
  const native = { getAppIconName: () => null, setAlternateAppIcon: jest.fn() };
  const { iconSwitcher } = overExpo(
    'ExpoAlternateAppIcons',
    native,
    () => require('./vendors/iconSwitcher') as typeof import('./vendors/iconSwitcher'),
  );
  expect(await iconSwitcher.getIcon()).toBe('Default');
  await iconSwitcher.changeIcon('Diwali');
  await iconSwitcher.changeIcon('Default');
  expect(native.setAlternateAppIcon.mock.calls).toEqual([['Diwali'], [null]]);
});

// The last column lists the expected calls of `startUpdate`; its 1 is the fake's own `IMMEDIATE`.
test.each([
  ['a newer version is fetched at once', () => Promise.resolve({ updateAvailable: true }), [[1]]],
  ['the newest stays', () => Promise.resolve({ updateAvailable: false }), []],
  ['a phone without the store causes no failure', () => Promise.reject(new Error('no store')), []],
])('%s', async (_, checkForUpdate, started) => {
  const native = { IMMEDIATE: 1, checkForUpdate, startUpdate: jest.fn() };
  const form = overExpo('ExpoInAppUpdates', native, () => require('./vendors/storeUpdate') as typeof import('./vendors/storeUpdate'));
  // True in all three rows, even if the store's check fails.
  expect(await form.checkPlaystoreUpdate()).toBe(true);
  // Lets waiting promise callbacks run first, as the update may start after the answer is given.
  await new Promise(process.nextTick);
  expect(native.startUpdate.mock.calls).toEqual(started);
});
