/*
 * Checks when followOtherTabs restarts a tab, with the tab's platform functions mocked and time
 * faked. openTab catches the callback that followOtherTabs registers, and the tests call it after
 * changing the stored login or whether the tab is in front. Each wait is far longer than the retry
 * interval, so a restart that is only late isn't taken for one that is held back.
 */
import { updateToken } from '@/api/identity';
import { whileTaking } from '@/features/payments/taking';
import { tabs } from '@/platform/tabs';
import { tokenStore } from '@/platform/tokenStore';
import { followOtherTabs } from './otherTabs';

const RETRIES_MS = 60_000;

let change = () => {};
let stop = () => {};

async function openTab(token: string) {
  jest.useFakeTimers();
  await updateToken(token);
  jest.spyOn(tabs, 'follow').mockImplementation((onChange) => {
    change = onChange;
    return () => undefined;
  });
  stop = followOtherTabs();
  return {
    restart: jest.spyOn(tabs, 'restart'),
    /** What another tab has stored since; undefined if that is again what this tab knows. */
    loginElsewhere(stored: string | undefined) {
      jest.spyOn(tokenStore, 'replacement').mockReturnValue(stored);
      change();
    },
    look(isInFront: boolean) {
      jest.spyOn(tabs, 'isInFront').mockReturnValue(isInFront);
      change();
    },
  };
}

/** Returns the function that ends it. */
function beginPayment() {
  // Replaced by the promise's own `resolve`, so the payment lasts until the returned function
  // calls it.
  let end = () => {};
  const payment = whileTaking(() => new Promise<void>((resolve) => (end = resolve)));
  return async () => {
    end();
    await payment;
  };
}

afterEach(() => {
  // Comes before the return to real timers, as a pending retry belongs to the fake ones.
  stop();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('a sign-out on another tab restarts this one only after its payment has ended, and even if nobody looks at it', async () => {
  const tab = await openTab('asha');
  const endPayment = beginPayment();
  tab.look(false);
  tab.loginElsewhere('');
  await jest.advanceTimersByTimeAsync(RETRIES_MS);
  expect(tab.restart).not.toHaveBeenCalled();
  await endPayment();
  await jest.advanceTimersByTimeAsync(RETRIES_MS);
  expect(tab.restart).toHaveBeenCalled();
});

test.each<[string, string | undefined]>([
  ['lasts', 'asha'],
  ['has ended again', undefined],
])(
  'a guest’s tab that nobody looks at restarts when it comes to the front and its payment has ended, if the login elsewhere %s',
  async (_, later) => {
    const tab = await openTab('');
    tab.look(false);
    tab.loginElsewhere('asha');
    tab.loginElsewhere(later);
    await jest.advanceTimersByTimeAsync(RETRIES_MS);
    // Begun only now, so that the wait above is spent in the background without a payment. No
    // retry is set there: the tab has to remember that a restart is due.
    const endPayment = beginPayment();
    tab.look(true);
    await jest.advanceTimersByTimeAsync(RETRIES_MS);
    expect(tab.restart).not.toHaveBeenCalled();
    await endPayment();
    await jest.advanceTimersByTimeAsync(RETRIES_MS);
    expect(tab.restart).toHaveBeenCalled();
  },
);
