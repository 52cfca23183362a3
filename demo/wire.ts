import { join, sep } from 'node:path';

import AsyncStorage from '@react-native-async-storage/async-storage';
import { cleanupAsync } from '@testing-library/react-native';

import { answerTo, errorAnswer } from './http';
import { resumeTimers } from './later';
import { openSession, profileOf } from './shoppers/accounts';
import { listCards } from './shoppers/giftCards';
import { createKnownShopper } from './shoppers/known';
import { paymentsOf, settle, type OUTCOMES } from './shoppers/payments';
import { balance } from './shoppers/ledger';
import { shopRoutes } from './shop';

/** A request of the app, named as its route: "GET v2/features/orders/tempOrder". */
export type Sent = { name: string; query: Record<string, string>; body?: unknown };

type Break = {
  /** Counts only requests with this in their name. */
  of?: string;
  /** The shop never gets the request. Otherwise it carries it out, and the answer is lost. */
  isUnheard?: boolean;
  /** The app hears nothing, as on a stalled line, until it loses patience. Otherwise its requests fail at once. */
  isSilent?: boolean;
};

const SHOP = 'http://localhost:4100';
const APP_FOLDER = join(__dirname, '../src') + sep;

const never = () => new Promise<never>(() => undefined);

let lastPhone = 7_000_000_000;

/** A shopper of the test's own, with addresses, money, coins and earlier orders. */
function newShopper() {
  const phone = String(++lastPhone);
  const account = createKnownShopper(phone, `${phone}@example.com`);
  const earlier = { orders: [...account.orders], payments: paymentsOf(account).length, cards: listCards().length };
  return {
    account,
    /** What the shop answers to her one-time password. */
    login: { token: openSession(account, account.id), userProfile: profileOf(account) },
    /** What has come of it since. */
    holdings() {
      const payments = paymentsOf(account)
        .slice(earlier.payments)
        .map(({ account: _, order_data, updated_at, ...payment }) => payment);
      return {
        orders: account.orders
          .filter((order) => !earlier.orders.includes(order))
          .map(({ name, order_status, payment_status, total_amount }) => ({ name, order_status, payment_status, total_amount })),
        payments,
        /** Rupees that were taken and bought nothing. */
        refundDue: payments.reduce((sum, { status, amount }) => sum + (status === 'refund due' ? amount : 0), 0),
        cash: balance(account.cash),
        coins: balance(account.coins),
        /** Made by anybody: a card belongs to whoever knows its PIN. */
        newGiftCards: listCards()
          .slice(earlier.cards)
          .map(([number, card]) => ({ number, balance: card.balance })),
      };
    },
  };
}

export type TestShopper = ReturnType<typeof newShopper>;

async function bytesOf(body: BodyInit | null | undefined, headers: Headers): Promise<Buffer> {
  if (!body) return Buffer.alloc(0);
  const wrapped = new Response(body);
  // A form's type names the boundary between its parts.
  if (typeof body !== 'string') headers.set('content-type', wrapped.headers.get('content-type') ?? '');
  return Buffer.from(await wrapped.arrayBuffer());
}

async function answerOf(verb: string, address: string, init: RequestInit = {}, isLocal = false): Promise<Response> {
  const headers = new Headers(init.headers);
  const bytes = await bytesOf(init.body, headers);
  const asked = { verb, address, origin: SHOP, headers: Object.fromEntries(headers.entries()), body: async () => bytes, isLocal };
  const { status, type, body } = await answerTo(shopRoutes, asked).catch((error: unknown) => errorAnswer(error, `${verb} ${address}`));
  return new Response(body as BodyInit, { status, headers: { 'content-type': type } });
}

/** Forgets the app's own modules. The packages stay, the device's storage among them: loading them anew takes ten times as long. */
function forgetApp() {
  for (const path of Object.keys(require.cache).filter((path) => !path.startsWith(APP_FOLDER))) {
    const { exports } = require.cache[path]!;
    jest.doMock(path, () => exports);
  }
  jest.resetModules();
}

/**
 * Puts the demo shop at the other end of the app's requests, within the test's own process. A test that ends the app uses
 * Jest's fake timers, and requires the app's modules where it needs them: those imported at its top are never new.
 */
export function openWire() {
  let next: (Break & { left: number }) | undefined;
  let down: Break | undefined;
  let held: { of: string; answers: (Sent & { letGo: () => void })[] }[] = [];
  /** Counts the launches; 0 while the app ends. */
  let launch = 1;
  let launches = 1;
  const requests: Sent[] = [];

  const fail = ({ isSilent }: Break) => (isSilent ? never() : Promise.reject(new TypeError('Network request failed')));

  async function carry(sent: Sent, address: string, init?: RequestInit): Promise<Response> {
    if (down) return fail(down);
    const breaks = next && sent.name.includes(next.of ?? '') && next.left-- === 0 ? next : undefined;
    down = breaks;
    if (breaks?.isUnheard) return fail(breaks);
    const answer = await answerOf(init?.method ?? 'GET', address, init);
    if (breaks) return fail(breaks);
    const { answers } = held.find(({ of }) => sent.name.includes(of)) ?? {};
    if (answers) await new Promise<void>((letGo) => answers.push({ ...sent, letGo }));
    return answer;
  }

  globalThis.fetch = (target, init) => {
    const asker = launch;
    if (!asker) return never();
    const { origin, pathname, search, searchParams } = new URL(String(target));
    if (origin !== SHOP) return Promise.reject(new Error(`Nobody answers at ${origin}`));
    const body: unknown = typeof init?.body === 'string' ? JSON.parse(init.body) : init?.body;
    const sent = { name: `${init?.method ?? 'GET'} ${pathname.slice(1)}`, query: Object.fromEntries(searchParams), body };
    requests.push(sent);
    return new Promise((resolve, reject) => {
      const ifItLives = <Value>(settle: (value: Value) => void) => (value: Value) => void (asker === launch && settle(value));
      init?.signal?.addEventListener('abort', () => reject(new Error('Aborted')));
      carry(sent, pathname + search, init).then(ifItLives(resolve), ifItLives(reject));
    });
  };

  /** The line is good again, and held answers arrive. */
  function mend() {
    down = next = undefined;
    held.forEach(({ answers }) => answers.forEach(({ letGo }) => letGo()));
    held = [];
  }

  /**
   * The phone ends the app: whatever it held, waited for or had planned is gone. What is required from now on starts
   * anew, over the same storage.
   */
  async function endApp() {
    launch = 0;
    await cleanupAsync();
    // What still runs comes to its next wait, which never ends.
    jest.clearAllTimers();
    await jest.advanceTimersByTimeAsync(0);
    jest.clearAllTimers();
    forgetApp();
    resumeTimers();
    launch = ++launches;
  }

  return {
    /** All that the app has asked, oldest first. */
    requests,
    /** The line breaks at the n-th request from now, counted from 0, and stays down until it is mended. */
    cut: (at: number, how: Break = {}) => void (next = { ...how, left: at }),
    isDown: () => !!down,
    mend,
    /** Answers to such requests wait in the list that this gives until each is let go, in any order. */
    hold(of: string) {
      const answers: (Sent & { letGo: () => void })[] = [];
      held.push({ of, answers });
      return answers;
    },

    newShopper,
    /** A gateway's word on a payment, by its id or Razorpay's own name for it. */
    settle: (reference: unknown, outcome: (typeof OUTCOMES)[number]) => settle(String(reference).replace(/^order_/, ''), outcome),
    /** An action of the shop's own page, as "orders/move". */
    asStaff: async (action: string, values: Record<string, string> = {}) =>
      (await answerOf('POST', `/demo/staff/${action}`, { body: JSON.stringify(values) }, true)).json() as Promise<{ success: boolean; message: string }>,

    endApp,
    /** For a case of its own: a phone with nothing stored, and a good line. */
    async newPhone() {
      await endApp();
      await AsyncStorage.clear();
      mend();
      requests.length = 0;
    },
  };
}

export type Wire = ReturnType<typeof openWire>;
