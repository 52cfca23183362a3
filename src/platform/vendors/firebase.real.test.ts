/*
 * Runs the real Firebase wrappers together with the packages' own JavaScript, over fake native
 * modules. `withFirebase` adds the app module that the packages need and loads a wrapper afresh
 * through `overNative`; `pushOn` builds on it with a messaging module and a system version. The
 * tests call a wrapper and check what reaches the native mocks, or emit native events and check
 * what reaches the listeners. As each load resets the module registry, a remembered refusal or a
 * kept event doesn't pass from one test to the next.
 */
import { overNative, type FakeModule } from './fakeNative';

// In tests, the packages' `exports` would select their version for browsers.
jest.mock('@react-native-firebase/app/dist/module/internal/nativeModule', () =>
  jest.requireActual('@react-native-firebase/app/dist/module/internal/nativeModuleAndroidIos'),
);

const [NOT_ASKED, REFUSED, ALLOWED] = [-1, 0, 1];
const answering = (value?: unknown) => jest.fn(async (..._values: unknown[]) => value);

function withFirebase<Form>(os: 'android' | 'ios', modules: Record<string, FakeModule>, load: () => Form) {
  // The default app has to be there before `load` runs, since a wrapper such as
  // `crashReports.real` asks for its Firebase service while it is being loaded.
  const NATIVE_FIREBASE_APPS = [{ appConfig: { name: '[DEFAULT]' }, options: { messagingSenderId: '7' } }];
  const events = { eventsNotifyReady: jest.fn(), eventsAddListener: jest.fn(), eventsRemoveListener: jest.fn() };
  return overNative(os, { NativeRNFBTurboApp: { NATIVE_FIREBASE_APPS, FIREBASE_RAW_JSON: '{}', ...events }, ...modules }, load);
}

function pushOn(os: 'android' | 'ios', version: number, status: number) {
  const native = {
    hasPermission: answering(status),
    requestPermission: answering(REFUSED),
    getInitialNotification: answering(),
    signalBackgroundMessageHandlerSet: jest.fn(),
  };
  const loaded = withFirebase(os, { NativeRNFBTurboMessaging: native }, () => (require('./push.real') as typeof import('./push.real')).push);
  // Set on the `react-native` that the wrapper itself uses, and only after loading, so it affects
  // just what is read at call time.
  jest.spyOn(loaded.phone.Platform, 'Version', 'get').mockReturnValue(version);
  return { ...loaded, native };
}

describe('push messages', () => {
  // The same 0 means different things: Android 35 can still show a prompt, so it is "denied",
  // while Android 32 has no prompt for notifications, so it is "blocked". On iOS only -1 leaves
  // the question open.
  test.each([
    ['ios', 18, NOT_ASKED, 'denied'],
    ['ios', 18, REFUSED, 'blocked'],
    ['ios', 18, ALLOWED, 'granted'],
    ['android', 35, REFUSED, 'denied'],
    ['android', 32, REFUSED, 'blocked'],
  ] as const)('on %s %i the system’s %i is "%s"', async (os, version, status, permission) => {
    expect(await pushOn(os, version, status).form.permission()).toBe(permission);
  });

  test('on Android the system itself asks, once for two callers, and "never ask again" is remembered', async () => {
    const { form: push, phone } = pushOn('android', 35, REFUSED);
    const request = jest.spyOn(phone.PermissionsAndroid, 'request').mockResolvedValue('never_ask_again');
    // Both calls start before the first answer has arrived, so they have to share one prompt.
    expect(await Promise.all([push.requestPermission(), push.requestPermission()])).toEqual([false, false]);
    expect(request.mock.calls).toEqual([['android.permission.POST_NOTIFICATIONS']]);
    // The native module still answers 0, which alone would give "denied" on Android 35. "blocked"
    // can only come from the remembered answer.
    expect(await push.permission()).toBe('blocked');
  });

  test('a tap and a token that come before anybody listens are not lost', () => {
    const { form: push, emit } = pushOn('ios', 18, ALLOWED);
    // Sent after the wrapper has loaded but before anyone subscribes, so it must already be
    // listening to the native events by then.
    emit('rnfb_messaging_notification_opened', { data: { pageToOpen: 'Cart' } });
    emit('rnfb_messaging_token_refresh', { token: 'fresh' });
    const listener = jest.fn();
    push.onOpened(listener);
    push.onTokenRefresh(listener);
    expect(listener.mock.calls).toEqual([[{ data: { pageToOpen: 'Cart' } }], ['fresh']]);
  });

  test('a tap that is also kept as the launch’s message is reported once', async () => {
    const { form: push, emit, native } = pushOn('ios', 18, ALLOWED);
    const listener = jest.fn();
    push.onOpened(listener);
    native.getInitialNotification.mockResolvedValueOnce({ messageId: 'a' }).mockResolvedValueOnce({ messageId: 'b' });
    emit('rnfb_messaging_notification_opened', { messageId: 'a' });
    // The order doesn't matter: "a" came as a tap first, so the launch's message is null; "b" is
    // returned as the launch's message first, so its later tap doesn't reach the listener.
    expect([await push.initialMessage(), await push.initialMessage()]).toEqual([null, { messageId: 'b' }]);
    emit('rnfb_messaging_notification_opened', { messageId: 'b' });
    expect(listener.mock.calls).toEqual([[{ messageId: 'a' }]]);
  });
});

// Each row ends with the calls expected at the native module. In the first, the leading "2 " is
// dropped, the other space and the "!" become underscores, and the null `size` is left out. In the
// second, "1299.00" becomes the number 1299, the id 7 becomes text, and the NaN price disappears.
test.each([
  ['a name from the server', '2 New Arrivals!', { page: 'Home', size: null }, [['New_Arrivals_', { page: 'Home' }]]],
  [
    'a price as text',
    'add_to_cart',
    { value: '1299.00', items: [{ item_id: 7, price: NaN }] },
    [['add_to_cart', { value: 1299, items: [{ item_id: '7' }] }]],
  ],
  [
    'the titles of its items',
    'ViewCart',
    { items: ['Noor Ring', 'Titli Studs'] },
    [['ViewCart', { items: [{ item_name: 'Noor Ring' }, { item_name: 'Titli Studs' }] }]],
  ],
  [
    'a space in a value’s name, and a long text',
    'cancel_order',
    { 'cancel reason': 'x'.repeat(101) },
    [['cancel_order', { cancel_reason: 'x'.repeat(100) }]],
  ],
  ['a record among the values', 'Filter', { chosen: { metal: ['Gold'] } }, [['Filter', { chosen: '{"metal":["Gold"]}' }]]],
  ['a name that the service reserves', 'error', {}, []],
])('analytics takes an event with %s', async (_, name, values, sent) => {
  const logEvent = answering();
  const { form } = withFirebase(
    'android',
    { NativeRNFBTurboAnalytics: { logEvent } },
    () => require('./firebaseAnalytics.real') as typeof import('./firebaseAnalytics.real'),
  );
  // Must resolve for the reserved name as well, where the expected list of calls is empty.
  await form.firebaseAnalytics.event(name, values);
  expect(logEvent.mock.calls).toEqual(sent);
});

test('remote configuration gets its defaults as texts and a time limit, and returns what was fetched, now or by the last launch', async () => {
  // Only `show_search` varies. "earlier" plays the value that the last launch fetched, "yes" the
  // one fetched now.
  const valuesWith = (value: string) => ({ order: { value: 'price,offers', source: 'default' }, show_search: { value, source: 'remote' } });
  const native = {
    setConfigSettings: answering({ constants: {} }),
    setDefaults: answering({ constants: { values: valuesWith('earlier') } }),
    fetchAndActivate: answering({ result: true, constants: { values: valuesWith('yes') } }),
  };
  const { form } = withFirebase(
    'android',
    { NativeRNFBTurboConfig: native },
    () => require('./remoteConfigService.real') as typeof import('./remoteConfigService.real'),
  );
  const service = form.remoteConfigService;
  await service.settings({ url: '', developerMode: false, minimumFetchMs: 60_000 });
  await service.setDefaults({ order: ['price', 'offers'], show_search: 'no' });
  native.fetchAndActivate.mockRejectedValueOnce(new Error('Offline'));
  await expect(service.fetchAndActivate()).rejects.toThrow('Offline');
  // After the failed fetch the earlier remote value still wins over the default "no".
  expect(service.allAsText()).toEqual({ order: 'price,offers', show_search: 'earlier' });
  expect(await service.fetchAndActivate()).toBe(true);
  // 60,000 ms arrive as 60 seconds. The time limit of 10 isn't among the settings passed in above.
  expect(native.setConfigSettings).toHaveBeenCalledWith('[DEFAULT]', { fetchTimeout: 10, minimumFetchInterval: 60 });
  expect(native.setDefaults).toHaveBeenCalledWith('[DEFAULT]', { order: 'price,offers', show_search: 'no' });
  expect(service.allAsText()).toEqual({ order: 'price,offers', show_search: 'yes' });
});

test('a failure that the app survived reaches the crash reports under its name', async () => {
  // The promise's own resolve function serves as the native method, so the test goes on with the
  // first argument of the report, and would time out if none came.
  const reported = await new Promise((recordErrorPromise) => {
    const { form } = withFirebase(
      'ios',
      { NativeRNFBTurboCrashlytics: { recordErrorPromise } },
      () => require('./crashReports.real') as typeof import('./crashReports.real'),
    );
    form.crashReports.nonFatal(new Error('in Cart'), 'TypeError');
  });
  // The name given to `nonFatal` shows up as the `file` of a stack frame, not in the message.
  expect(reported).toMatchObject({ message: 'in Cart', frames: expect.arrayContaining([expect.objectContaining({ file: 'TypeError' })]) });
});
