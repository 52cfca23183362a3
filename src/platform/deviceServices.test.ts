import { overNative } from './vendors/fakeNative';

const SMS = 'com.faizalshap.otpVerify:otpReceived';

describe('Android’s text messages and numbers', () => {
  test.each([
    ['tell the first message alone', ['482913 is your password', 'another'], [['482913 is your password']]],
    ['take the end of the wait for no message', ['Timeout Error.', 'late'], []],
  ])('%s', (_, messages, told) => {
    const { form, emit } = overNative('android', { OtpVerify: { getOtp: async () => true } }, () => require('./smsRetriever.android') as typeof import('./smsRetriever'));
    const listener = jest.fn();
    form.smsRetriever.next(listener);
    messages.forEach((message) => emit(SMS, message));
    expect(listener.mock.calls).toEqual(told);
  });

  test.each([
    ['a picked number', () => Promise.resolve('+919876543210'), '+919876543210'],
    ['a phone without a SIM', () => Promise.reject(new Error('No Sim')), null],
    ['a shopper who declines, of whom the package says nothing', () => new Promise(() => undefined), null],
  ])('answer for %s', async (_, requestHint, number) => {
    const { form, phone } = overNative('android', { OtpVerify: { requestHint } }, () => require('./phoneNumberHint.android') as typeof import('./phoneNumberHint'));
    const watched = jest.spyOn(phone.AppState, 'addEventListener').mockReturnValue({ remove: jest.fn() });
    const asked = form.requestPhoneNumber();
    watched.mock.calls[0][1]('active');
    expect(await asked).toBe(number);
  });
});

test('Android shares a picture with its text, and a shopper who thinks better of it is no failure', async () => {
  const RNShare = { getConstants: () => ({}), isBase64File: async () => false, open: jest.fn(async () => ({ success: false, message: 'CANCELED' })) };
  const { form } = overNative('android', { RNShare }, () => require('./share') as typeof import('./share'));
  expect(await form.sharing.open({ title: 'Share via', message: 'Look', picture: 'file:///cache/ring.webp' })).toBe(false);
  expect(RNShare.open).toHaveBeenCalledWith(expect.objectContaining({ message: 'Look', url: 'file:///cache/ring.webp' }));
});

/** Expo's own kind of module, which the other tests have without any behaviour. */
function overExpo<Form>(name: string, native: object, load: () => Form): Form {
  return overNative('android', {}, () => {
    jest.dontMock('expo-in-app-updates').dontMock('expo-alternate-app-icons');
    Object.assign(globalThis.expo.modules, { [name]: native });
    return load();
  }).form;
}

test('the normal icon, which the package doesn’t name, is "Default" both ways', async () => {
  const native = { getAppIconName: () => null, setAlternateAppIcon: jest.fn() };
  const { iconSwitcher } = overExpo('ExpoAlternateAppIcons', native, () => require('./vendors/iconSwitcher') as typeof import('./vendors/iconSwitcher'));
  expect(await iconSwitcher.getIcon()).toBe('Default');
  await iconSwitcher.changeIcon('Diwali');
  await iconSwitcher.changeIcon('Default');
  expect(native.setAlternateAppIcon.mock.calls).toEqual([['Diwali'], [null]]);
});

test.each([
  ['a newer version is fetched at once', () => Promise.resolve({ updateAvailable: true }), [[1]]],
  ['the newest stays', () => Promise.resolve({ updateAvailable: false }), []],
  ['a phone without the store fails nobody', () => Promise.reject(new Error('no store')), []],
])('%s', async (_, checkForUpdate, started) => {
  const native = { IMMEDIATE: 1, checkForUpdate, startUpdate: jest.fn() };
  const form = overExpo('ExpoInAppUpdates', native, () => require('./vendors/storeUpdate') as typeof import('./vendors/storeUpdate'));
  expect(await form.checkPlaystoreUpdate()).toBe(true);
  await new Promise(process.nextTick);
  expect(native.startUpdate.mock.calls).toEqual(started);
});
