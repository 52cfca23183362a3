/*
 * Plays whole purchases against a test shop and disturbs them at a chosen request, to see that she
 * gets one thing for one charge and is told so. `buy` launches the app, signs her in, presses,
 * applies the fault, lets her try again, and then compares the shop's records with the messages
 * she saw. The last test does the same for redeeming a gift card, where no payment is involved.
 * `app`, `messages` and `atGateway` are shared by all runs and set anew in each, so runs must
 * follow one another and never overlap.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { afterOneSecond, failAtEachRequest, HOUR, pass, readMessages, until } from '../../demo/purchaseFaults';
import { cardBalance, createCard } from '../../demo/shoppers/giftCards';
import { openWire, type TestShopper } from '../../demo/wire';

jest.mock('@/platform/WebPage', () => ({ WebPage: 'WebPage' }));
jest.mock('@/components/useLeaveGuard', () => ({ useLeaveGuard: () => undefined }));

/** The tests end the app in the middle of a purchase, so its modules are required again at each launch. */
const appModules = () => ({
  ...(require('@/api/identity') as typeof import('@/api/identity')),
  ...(require('@/config/membership') as typeof import('@/config/membership')),
  ...(require('@/features/membership/purchase') as typeof import('@/features/membership/purchase')),
  ...(require('@/features/wallet/giftCards') as typeof import('@/features/wallet/giftCards')),
  ...(require('@/features/wallet/recharges') as typeof import('@/features/wallet/recharges')),
  ...(require('@/navigation/go') as typeof import('@/navigation/go')),
  ...(require('@/platform/vendors/gatewayStandIn') as typeof import('@/platform/vendors/gatewayStandIn')),
  ...(require('@/screens/membership/useMembership') as typeof import('@/screens/membership/useMembership')),
  ...(require('@/screens/wallet/redeem/useRedeem') as typeof import('@/screens/wallet/redeem/useRedeem')),
  ...(require('@/screens/wallet/redeem/useTopUp') as typeof import('@/screens/wallet/redeem/useTopUp')),
  ...(require('@/screens/wallet/giftCard/useGiftCardPurchase') as typeof import('@/screens/wallet/giftCard/useGiftCardPurchase')),
  ...(require('@/screens/wallet/recharge/useRecharge') as typeof import('@/screens/wallet/recharge/useRecharge')),
  ...(require('@/shopper/account') as typeof import('@/shopper/account')),
  ...(require('@/shopper/logout') as typeof import('@/shopper/logout')),
  ...(require('@/store') as typeof import('@/store')),
  ...(require('@/utils/toast') as typeof import('@/utils/toast')),
});

/** What a screen offers to press, and what it shows apart from messages. */
type Look = { press: () => unknown; isBusy: boolean; shown?: unknown };
type Holdings = ReturnType<TestShopper['holdings']>;
type Purchase = {
  /**
   * Has to read `app` when it is called, not earlier, as each launch replaces the modules.
   */
  useIt: () => Look;
  /** The message that says that the purchase succeeded. */
  success: RegExp;
  /** How many the shop has delivered. */
  count: (now: Holdings, before: Holdings) => number;
};

const CARD = {
  amount: 500,
  title: 'For you',
  message: 'Hello',
  recipientsName: 'Meera Iyer',
  recipientsPhoneNumber: '9000012345',
  recipientsEmail: 'm@example.com',
};

const PURCHASES: Record<string, Purchase> = {
  'a recharge': {
    useIt() {
      const { handlePayAndAdd, isBusy, failure } = app.useRecharge();
      return { press: () => handlePayAndAdd({ amount: 700, pan_link: '', pan_number: '' }), isBusy, shown: failure && 'PaymentFailed' };
    },
    success: /₹700 added/,
    // A rise of 1400 counts as 2 and no rise as 0. A wrong amount gives a fraction, which fails
    // the check for exactly 1 as well.
    count: (now, before) => (now.cash - before.cash) / 700,
  },
  'a recharge at the web checkout': {
    useIt() {
      const { submit, isBusy, failure } = app.useTopUp(700);
      return { press: submit, isBusy, shown: failure && 'PaymentFailed' };
    },
    success: /₹700 added/,
    count: (now, before) => (now.cash - before.cash) / 700,
  },
  'a gift card': {
    useIt() {
      const { pay, isBusy, isSent } = app.useGiftCardPurchase(CARD);
      return { press: pay, isBusy, shown: isSent && 'The gift card is sent' };
    },
    success: /card .*sent/,
    // `before` isn't needed, as each run has a new shopper.
    count: (now) => now.newGiftCards.length,
  },
  'a membership': {
    useIt() {
      const { submit, isBuying, alert, methods } = app.useMembership(false);
      // An alert or the open payment sheet also counts as an answer to her press, though not as
      // success unless its text matches `success`.
      return { press: submit.run, isBusy: submit.isBusy || isBuying, shown: alert?.kind ?? (methods && 'the payment sheet') };
    },
    success: /Welcome|has begun/,
    // Counted by the money that comes with it: a rise of 50 in her cash is one membership, 100
    // would be two.
    count: (now, before) => (now.cash - before.cash) / 50,
  },
};

/** How the first payment goes at the gateway. The next one is paid at once. */
type AtGateway = 'pays' | 'pays, and closes it before it says so' | 'pays late';
/**
 * The first leaves the app running after a failed request, the second lets the request hang and
 * launches the app again, and the third signs her out while an answer is still held back.
 */
type Fault = 'the connection breaks' | 'the app ends' | 'another shopper signs in';

const wire = openWire();
let app: ReturnType<typeof appModules>;
/** All messages that she has seen. */
let messages: string[] = [];
let atGateway: AtGateway;

const Providers = ({ children }: { children: ReactNode }) => <Provider store={app.store}>{children}</Provider>;

async function startApp() {
  app = appModules();
  app.setZennoPercentage(0.1);
  readMessages(app, (text) => messages.push(text));
  jest.spyOn(app.go, 'back').mockImplementation(() => undefined);
  // Belongs to one launch: after a restart, `wasPaid` knows nothing of earlier payments, so the
  // app has to learn of them in another way.
  const paid = new Set<string>();
  app.gatewayStandIn.wasPaid = (reference) => paid.has(reference);
  app.gatewayStandIn.checkout = async (_gateway, reference) => {
    const how = atGateway;
    // Used up by the first checkout, so that a second attempt is paid at once.
    atGateway = 'pays';
    wire.settle(reference, how === 'pays late' ? 'late' : 'paid');
    // In the other two cases `wasPaid` stays false. A late payment still returns true below, while
    // a closed gateway returns false although the money was paid.
    if (how === 'pays') paid.add(reference);
    return how !== 'pays, and closes it before it says so';
  };
  // The stored state has to be restored before the app is used.
  await until(() => app.persistor.getState().bootstrapped);
}

async function signIn({ login }: TestShopper) {
  await app.updateToken(login.token);
  await afterOneSecond(app.refreshMembership());
}

/** Finishes open purchases as the home page does, as Jest can't load that page's lazy code. */
async function goHome() {
  for (const finish of [app.finishGiftCards, app.finishRecharges, app.finishMembership]) messages.push(...(await afterOneSecond(finish())));
}

async function openScreen({ useIt }: Purchase) {
  const { result } = renderHook(useIt, { wrapper: Providers });
  await pass(5000);
  return {
    /** Presses twice, as people do. */
    async press(isOver = () => false) {
      const before = messages.length;
      act(() => void result.current.press());
      // The second press uses the handler of the render that followed the first, so the hook
      // itself must refuse it while it is busy.
      act(() => void result.current.press());
      // `isOver` ends the wait when a request hangs, since `isBusy` would then stay true.
      await until(() => isOver() || !result.current.isBusy);
      if (result.current.shown) messages.push(String(result.current.shown));
      return messages.length > before;
    },
  };
}

type Story = { thing: string; gateway: AtGateway; fault: Fault };

/** She buys one thing. With `at`, the fault happens at that request, counted from her press. */
async function buy({ thing, gateway, fault }: Story, at?: number) {
  const purchase = PURCHASES[thing];
  await wire.newPhone();
  await wire.asStaff('payments/use', { set: 'cashfree' });
  const [her, other] = [wire.newShopper(), wire.newShopper()];
  const [before, othersBefore] = [her.holdings(), other.holdings()];
  atGateway = gateway;
  messages = [];
  await startApp();
  await signIn(her);

  // Collected rather than thrown, so that one run reports everything that went wrong.
  const faults: string[] = [];
  let screen = await openScreen(purchase);
  // Leaves out the requests of the launch, the sign-in and the opening of the screen.
  const sentBefore = wire.requests.length;
  let hasSwitched = false;
  if (at === undefined) await screen.press();
  else if (fault === 'another shopper signs in') {
    const answers = wire.holdAnswers();
    // Called again and again while the press is awaited. With `at` 2, it lets the first two
    // answers through, and once a third is held back it signs her out with that one still open. If
    // the purchase needs fewer requests, nobody is switched.
    const signOut = () => {
      if (!hasSwitched) answers.slice(0, at).forEach((release) => release());
      if (hasSwitched || answers.length <= at) return false;
      hasSwitched = true;
      act(() => app.logout());
      // Her screens close.
      jest.spyOn(app.go, 'isFocused').mockReturnValue(false);
      app.updateToken(other.login.token);
      return true;
    };
    await screen.press(signOut);
    wire.reconnect();
  } else {
    const endsApp = fault === 'the app ends';
    wire.cut(at, { hangs: endsApp });
    const isAnswered = await screen.press(() => endsApp && wire.isDown());
    if (endsApp && wire.isDown()) {
      await wire.endApp();
      wire.reconnect();
      await startApp();
      // She doesn't sign in again here: the new launch has to find her login by itself.
      await afterOneSecond(app.fetchToken());
      await goHome();
      // The old screen's hook belongs to the modules of the ended app.
      screen = await openScreen(purchase);
    } else if (!isAnswered) faults.push('silence after the first press');
    wire.reconnect();
  }
  // Taken before the further presses below. After a restart, it includes the requests of the new
  // launch.
  const requests = wire.requests.slice(sentBefore).map(({ name }) => name);
  if (hasSwitched) {
    await afterOneSecond(app.refreshMembership());
    await pass(HOUR);
    // Counted from here, so only what the home page tells the other shopper is a fault.
    const seen = messages.length;
    await goHome();
    if (messages.length > seen) faults.push(`another shopper sees ${messages.slice(seen)}`);
    act(() => app.logout());
    await signIn(her);
    jest.spyOn(app.go, 'isFocused').mockReturnValue(true);
    await goHome();
  }

  // She wants one, and tries again until a message says that she has it.
  const isHers = () => messages.some((words) => purchase.success.test(words));
  // She tries again at once, and once more after an hour and a visit to the home page, which may
  // already have finished the purchase. A press after the success message would buy a second one.
  for (const wait of [0, HOUR]) {
    await pass(wait);
    if (wait) await goHome();
    if (isHers()) break;
    if (!(await screen.press())) faults.push('silence after another press');
  }
  await pass(HOUR);
  await goHome();

  const now = her.holdings();
  const charges = now.payments.filter(({ status }) => status === 'processing').length;
  const count = purchase.count(now, before);
  // Two recharges for one payment give "2 bought and 1 charges".
  if (count !== 1 || charges !== 1) faults.push(`${count} bought and ${charges} charges`);
  if (!isHers()) faults.push('she never heard of it');
  if (other.holdings().cash !== othersBefore.cash) faults.push('another shopper has the money');
  return { requests, faults: faults.join(', ') };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const GATEWAYS: AtGateway[] = ['pays', 'pays, and closes it before it says so', 'pays late'];
const FAULTS: Fault[] = ['the connection breaks', 'the app ends', 'another shopper signs in'];

describe('one purchase, one charge, and she was told, whichever request it happens at', () => {
  // Four things, three ways to pay and three faults make 36 tests, each with a run for every
  // request that is disturbed.
  test.each(Object.keys(PURCHASES).flatMap((thing) => GATEWAYS.flatMap((gateway) => FAULTS.map((fault) => [thing, gateway, fault] as const))))(
    '%s: she %s, and %s',
    async (thing, gateway, fault) => {
      expect(await failAtEachRequest((at) => buy({ thing, gateway, fault }, at))).toEqual([]);
    },
  );
});

test.each(['the connection breaks', 'the app ends'] as const)(
  'a gift card is redeemed once, and she was told, even if at any request %s',
  async (fault) => {
    const endsApp = fault === 'the app ends';

    async function openRedeeming(cardNumber: string, cardPin: string) {
      const { result } = renderHook(app.useRedeem, { wrapper: Providers });
      act(() => result.current.change({ cardNumber, cardPin }));
      return {
        // A function, as `result.current` is replaced at each render.
        shown: () => result.current,
        async press() {
          act(() => result.current.handleValidate());
          await until(() => (endsApp && wire.isDown()) || !result.current.isBusy);
        },
      };
    }

    async function redeem(at: number) {
      await wire.newPhone();
      const her = wire.newShopper();
      const { cash } = her.holdings();
      const { number, pin } = createCard(500);
      await startApp();
      await signIn(her);
      let screen = await openRedeeming(number, pin);
      wire.cut(at, { hangs: endsApp });
      let wasCut = false;
      for (let presses = 0; presses < 5 && !screen.shown().isRedeemed && screen.shown().balance !== '0'; presses++) {
        // Emptied before each press, so that an earlier message can't hide a silent one.
        messages = [];
        await screen.press();
        if (!wire.isDown()) continue;
        wasCut = true;
        if (endsApp) {
          await wire.endApp();
          await startApp();
          screen = await openRedeeming(number, pin);
        } else if (!messages.length && !screen.shown().isRedeemed) return 'silence';
        wire.reconnect();
      }
      const { isRedeemed, balance } = screen.shown();
      // The confirmation may be lost with the ended app, so there a balance of 0 also tells her
      // that the card is used. After a mere break in the connection it isn't enough.
      const isTold = isRedeemed || (endsApp && balance === '0');
      const isMoved = her.holdings().cash === cash + 500 && cardBalance(number, pin) === 0;
      // False if all went well and the cut was never reached, which means that `at` lies beyond
      // the last request.
      return !isTold ? 'she never heard of it' : !isMoved ? 'the money went astray' : wasCut && 'well';
    }

    const ends: unknown[] = [];
    // `ends.length` is the next request to cut: 0, 1, 2 and so on, until a run returns false. A
    // failure is a string too, so it is recorded and the loop goes on.
    for (let end; (end = await redeem(ends.length));) ends.push(end);
    expect(ends).toEqual(ends.map(() => 'well'));
    // Without this, the check above would also pass with an empty list, when no request was cut at
    // all.
    expect(ends.length).toBeGreaterThan(1);
  },
);
