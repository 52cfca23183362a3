/*
 * Runs the real versions of the MoEngage, AppsFlyer, Facebook and Firebase messaging code over
 * fake native modules, and checks what is sent to the native side and what listeners receive from
 * it. Each group has a `with…` helper that loads the code for one platform through `overNative`
 * and returns it with the means to read the recorded calls. The settings in `process.env` have to
 * be in place before that loading, which is why they are set in `beforeEach`, in `firebase()` or
 * at the top of a helper.
 */
import { overNative, type FakeModule } from './fakeNative';

// In tests, the packages' `exports` would select their version for browsers.
jest.mock('@react-native-firebase/app/dist/module/internal/nativeModule', () =>
  jest.requireActual('@react-native-firebase/app/dist/module/internal/nativeModuleAndroidIos'),
);

type Os = 'android' | 'ios';

/**
 * Each fake returns undefined, so a test whose native method must answer gives it an
 * implementation first.
 */
const fakes = (...names: string[]) => Object.fromEntries(names.map((name) => [name, jest.fn()]));

/**
 * A copy, because the tests write into `process.env` itself.
 */
const settings = { ...process.env };
// Also undoes what `firebase()` set in an earlier test.
beforeEach(() => Object.assign(process.env, { EXPO_PUBLIC_MOENGAGE_APP_ID: 'SHOP', EXPO_PUBLIC_FIREBASE_FILES: '' }));
afterAll(() => (process.env = settings));

/** Switches Firebase on, and returns its native modules. */
function firebase(): Record<string, FakeModule> {
  // `firebase()` is called as an argument of a helper, so this is set before the helper loads
  // anything.
  process.env.EXPO_PUBLIC_FIREBASE_FILES = 'files';
  const NATIVE_FIREBASE_APPS = [{ appConfig: { name: '[DEFAULT]' }, options: { messagingSenderId: '7' } }];
  // The two tokens differ so that a test can tell which was passed on: Firebase's `first` or
  // Apple's `a1b2`.
  return {
    NativeRNFBTurboApp: { NATIVE_FIREBASE_APPS, FIREBASE_RAW_JSON: '{}', ...fakes('eventsNotifyReady', 'eventsAddListener', 'eventsRemoveListener') },
    NativeRNFBTurboMessaging: { getToken: async () => 'first', getAPNSToken: async () => 'a1b2', ...fakes('signalBackgroundMessageHandlerSet') },
  };
}

describe('MoEngage', () => {
  const accountMeta = { appId: 'SHOP' };
  // The native methods that are recorded. `sentTo` throws for a name that isn't listed here.
  const CALLS = [
    'initialize',
    'trackEvent',
    'setUserAttribute',
    'identifyUser',
    'setAppStatus',
    'updateSelfHandledInAppStatus',
    'passFcmPushToken',
    'passFcmPushPayload',
  ];

  function withMoEngage(os: Os, others: Record<string, FakeModule> = {}) {
    const native = fakes(...CALLS);
    const loaded = overNative(os, { MoEReactBridge: native, ...others }, () => ({
      ...(require('./engagement.real') as typeof import('./engagement.real')),
      ...(require('./inAppCampaigns.real') as typeof import('./inAppCampaigns.real')),
    }));
    // The native methods take a single JSON text, which is parsed so that the order of its keys
    // doesn't matter.
    const sentTo = (call: string) => native[call].mock.calls.map(([text]) => JSON.parse(text));
    // Events come back as an object with a JSON text under `payload`, which names the workspace
    // just as the sent messages do.
    const emitMoEngage = (event: string, data: object) =>
      loaded.emit(event, { payload: JSON.stringify({ accountMeta, data: { platform: os, ...data } }) });
    return { ...loaded, ...loaded.form, sentTo, emitMoEngage };
  }

  type Engagement = ReturnType<typeof withMoEngage>['engagement'];
  const event = (generalAttributes: object) => ({
    eventName: 'Seen',
    isNonInteractive: false,
    eventAttributes: { generalAttributes, locationAttributes: {}, dateTimeAttributes: {} },
  });

  // Each row holds a title, the action, the native method and the data it should get. An empty
  // list means that the method may not be called at all. In the first row, `size: null` and
  // `price: NaN` are left out, while the count of 0 further down must survive, so a check for
  // falsy values wouldn't do.
  test.each<[string, (engagement: Engagement) => void, string, object[]]>([
    [
      'an event without its missing values',
      (one) => one.track('Seen', { id: 7, skus: ['A'], size: null, price: NaN }),
      'trackEvent',
      [event({ id: 7, skus: ['A'] })],
    ],
    ['an event by its name alone', (one) => one.track('Seen'), 'trackEvent', [event({})]],
    ['a shopper whose id is a number', (one) => one.setUniqueId(42), 'identifyUser', [{ identity: { uid: '42' } }]],
    ['a count of 0', (one) => one.setAttribute('qty', 0), 'setUserAttribute', [{ attributeName: 'qty', attributeValue: 0, type: 'general' }]],
    ['no attribute without a value', (one) => one.setAttribute('surprise_list', undefined), 'setUserAttribute', []],
    ['no empty birthday', (one) => one.setBirthday(''), 'setUserAttribute', []],
    ['an update', (one) => one.appStatus('update'), 'setAppStatus', [{ appStatus: 'UPDATE' }]],
  ])('gets %s, with its workspace even before the app initialises it', (_, act, call, sent) => {
    // Nothing calls for an initialisation here, yet `accountMeta` is expected in each message.
    const { engagement, sentTo } = withMoEngage('android');
    act(engagement);
    expect(sentTo(call)).toEqual(sent.map((data) => ({ accountMeta, data })));
  });

  test('the tap that opened the app waits for its listener', () => {
    const { engagement, emitMoEngage } = withMoEngage('ios');
    const clickedAction = { type: 'navigation', payload: { value: 'Cart' } };
    // Sent before there is a listener, as when a tap starts the app. The event has to be held
    // until `onPushClick` is called, then given to the listener once.
    emitMoEngage('MoEPushClicked', { payload: { app_extra: {} }, clickedAction });
    const listener = jest.fn();
    engagement.onPushClick(listener);
    expect(listener.mock.calls).toMatchObject([[{ data: { clickAction: clickedAction } }]]);
  });

  test('a campaign arrives with its text and is reported as shown, and a click names its screen', () => {
    const { inAppCampaigns, emitMoEngage, sentTo } = withMoEngage('android');
    const campaign = { campaignId: 'c1', campaignName: 'Rate us', campaignContext: { cid: 'c1' } };
    jest.spyOn(console, 'info').mockImplementation();
    const listener = jest.fn();
    inAppCampaigns.onSelfHandled(listener);
    // The campaign goes from the event straight into `campaignShown`, so this also proves that the
    // object a listener gets is enough to report the impression.
    inAppCampaigns.onSelfHandled(inAppCampaigns.campaignShown);
    inAppCampaigns.onClicked(listener);
    emitMoEngage('MoEInAppCampaignSelfHandled', { ...campaign, selfHandled: { payload: 'INAPPREVIEW', dismissInterval: 60, displayRules: {} } });
    // The native names differ from those that listeners see: `value` arrives as `navigationUrl`,
    // and `kvPair` as `keyValuePair`.
    emitMoEngage('MoEInAppCampaignClicked', { ...campaign, navigation: { navigationType: 'screen', value: 'Cart', kvPair: { pageToOpen: 'Cart' } } });
    expect(listener.mock.calls).toMatchObject([
      [{ campaign: { payload: 'INAPPREVIEW' } }],
      [{ action: { navigationType: 'screen', navigationUrl: 'Cart', keyValuePair: { pageToOpen: 'Cart' } } }],
    ]);
    expect(sentTo('updateSelfHandledInAppStatus')).toMatchObject([{ data: { type: 'impression', campaignId: 'c1' } }]);
  });

  test('Firebase passes on its tokens and MoEngage’s own messages, even those that come in the background', async () => {
    const { phone, emit, sentTo } = withMoEngage('android', firebase());
    // The spy must be there before `./push.real` is loaded, or a registration could be missed.
    const registered = jest.spyOn(phone.AppRegistry, 'registerHeadlessTask');
    const { push } = require('./push.real') as typeof import('./push.real');
    await push.getToken();
    emit('rnfb_messaging_token_refresh', { token: 'second' });
    emit('rnfb_messaging_message_received', { data: { push_from: 'moengage', gcm_title: 'Open' } });
    // Without `push_from: 'moengage'` the message isn't MoEngage's, so it must be absent from the
    // payloads checked below.
    emit('rnfb_messaging_message_received', { data: { pageToOpen: 'MyOrders' } });
    // What was registered is a function that returns the task. Calling both plays a message that
    // arrives in the background.
    await registered.mock.calls[0][1]()({ data: { push_from: 'moengage', gcm_title: 'Closed' } });
    expect(sentTo('passFcmPushToken').map(({ data }) => data.token)).toEqual(['first', 'second']);
    expect(sentTo('passFcmPushPayload').map(({ data }) => data.payload.gcm_title)).toEqual(['Open', 'Closed']);
  });
});

describe('AppsFlyer', () => {
  function withAppsFlyer(os: Os, others: Record<string, FakeModule> = {}) {
    process.env.EXPO_PUBLIC_MOENGAGE_APP_ID = '';
    const native = fakes('initSdkWithPromise', 'logEventWithPromise', 'getAppsFlyerUID', 'updateServerUninstallToken');
    // The `require` is inside a function, so the package isn't loaded before `overNative` calls
    // it.
    const load = () => (require('./attribution.real') as typeof import('./attribution.real')).attribution;
    return { ...overNative(os, { RNAppsFlyer: native, PCAppsFlyer: {}, ...others }, load), native };
  }

  test('starts with links on and conversion data off, and returns its id', async () => {
    const { form, native } = withAppsFlyer('ios');
    // The id comes through a callback that takes an error first, and not as a returned value.
    native.getAppsFlyerUID.mockImplementation((answer) => answer(null, '17-42'));
    await form.init({ devKey: 'key', debug: false, appStoreId: '123', attWaitSeconds: 10, conversionData: false, deepLinks: true });
    // The options change their names on the way, such as `appStoreId` to `appId` and
    // `attWaitSeconds` to `timeToWaitForATTUserAuthorization`.
    expect(native.initSdkWithPromise.mock.calls).toEqual([
      [
        {
          devKey: 'key',
          isDebug: false,
          appId: '123',
          timeToWaitForATTUserAuthorization: 10,
          onInstallConversionDataListener: false,
          onDeepLinkListener: true,
        },
      ],
    ]);
    expect(await form.deviceId()).toBe('17-42');
  });

  test('an event holds only values that JSON can hold, and waits for no answer', async () => {
    const { form, native } = withAppsFlyer('android');
    // This promise never settles, so the test would time out if `event` waited for it.
    native.logEventWithPromise.mockReturnValue(new Promise(() => undefined));
    await form.event('BeginCheckout', { price: NaN, coupon: null, lines: [{ id: 7, price: NaN }] });
    // Unlike `toEqual`, `toStrictEqual` also fails on keys that hold undefined, so `coupon` and
    // both prices must be gone entirely.
    expect(native.logEventWithPromise.mock.calls).toStrictEqual([['BeginCheckout', { lines: [{ id: 7 }] }]]);
  });

  // With an error, `data` is a text such as `TIMEOUT` instead of the link's fields, and the
  // listener gets undefined for it.
  test.each([
    ['FOUND', { deep_link_value: 'wishlist_share', wl_id: 'w1' }, { deep_link_value: 'wishlist_share', wl_id: 'w1' }],
    ['ERROR', 'TIMEOUT', undefined],
  ])('a link that is %s waits for its listener', (deepLinkStatus, data, given) => {
    const { form, emit } = withAppsFlyer('android');
    emit('onDeepLinking', JSON.stringify({ deepLinkStatus, data }));
    const listener = jest.fn();
    form.onDeepLink(listener);
    expect(listener.mock.calls).toEqual([[{ deepLinkStatus, data: given }]]);
  });

  // On iOS Apple's token is expected, although the app hands over `first`. Without Firebase no
  // token is sent, even on Android.
  test.each([
    ['android', true, ['first']],
    ['ios', true, ['a1b2']],
    ['android', false, []],
  ] as const)('on %s, with Firebase: %s, an uninstall is noticed by the token %j', async (os, hasFirebase, tokens) => {
    const { form, native } = withAppsFlyer(os, hasFirebase ? firebase() : {});
    form.setUninstallToken('first');
    // `setUninstallToken` gives the test nothing to await, so pending promises get a turn before
    // the calls are read.
    await new Promise(setImmediate);
    expect(native.updateServerUninstallToken.mock.calls.map(([token]) => token)).toEqual(tokens);
  });
});

describe('Facebook', () => {
  function withFacebook(os: Os) {
    const logEvent = jest.fn();
    // Loaded together with the Facebook code, so that a spy on `tracking.status` reaches the
    // object which that code uses.
    const load = () => ({
      ...(require('../tracking') as typeof import('../tracking')),
      ...(require('./facebookEvents.real') as typeof import('./facebookEvents.real')),
    });
    return { ...overNative(os, { FBAppEventsLogger: { logEvent, getConstants: () => ({}) }, FBAccessToken: {} }, load).form, logEvent };
  }

  // Each row ends with the exact arguments of `logEvent`. The amount `'1299.50'` becomes the
  // number 1299.5 and a missing one 0; ids and booleans become texts, a list becomes JSON, null is
  // dropped, and the `&` in a name turns into `_`.
  test.each([
    ['an amount', 'fb_mobile_purchase', { fb_content_id: 8100000000001 }, 1299, ['fb_mobile_purchase', 1299, { fb_content_id: '8100000000001' }]],
    ['an amount as text', 'fb_mobile_add_to_cart', { fb_currency: 'INR' }, '1299.50', ['fb_mobile_add_to_cart', 1299.5, { fb_currency: 'INR' }]],
    [
      'values of other kinds',
      'Purchase',
      { skus: ['A', 'B'], gift: true, coupon: null },
      undefined,
      ['Purchase', 0, { skus: '["A","B"]', gift: 'true' }],
    ],
    ['a name from the server', 'Gifts & more', undefined, undefined, ['Gifts _ more', 0, {}]],
  ])('takes an event with %s', (_, name, values, amount, sent) => {
    const { facebookEvents, logEvent } = withFacebook('android');
    facebookEvents.event(name, values, amount as number);
    expect(logEvent.mock.calls).toEqual([sent]);
  });

  // Only `authorized` lets the phone number through. An undecided shopper counts like one who
  // refused, but the event itself is still sent.
  test.each([
    ['authorized', { page: 'Login page', phone: '9876543210' }],
    ['denied', { page: 'Login page' }],
    ['undetermined', { page: 'Login page' }],
  ] as const)('on iOS with tracking %s, gets %j at a sign-in', async (status, sent) => {
    const { facebookEvents, logEvent, tracking } = withFacebook('ios');
    jest.spyOn(tracking, 'status').mockResolvedValue(status);
    facebookEvents.event('Login', { page: 'Login page', phone: '9876543210' });
    // The status is a promise, so the event is logged only after `event` has returned.
    await new Promise(setImmediate);
    expect(logEvent.mock.calls).toEqual([['Login', 0, sent]]);
  });
});
