import { join, sep } from 'node:path';

import AsyncStorage from '@react-native-async-storage/async-storage';
import { cleanupAsync } from '@testing-library/react-native';

import { answerTo, errorAnswer } from './http';
import { resumeTimers } from './later';
import { shopRoutes } from './shop';
import { openSession, profileOf } from './shoppers/accounts';
import { listCards } from './shoppers/giftCards';
import { createKnownShopper } from './shoppers/known';
import { balance } from './shoppers/ledger';
import { paymentsOf, settle, type OUTCOMES } from './shoppers/payments';

/** A request of the app. Its name is that of the route: "GET v2/features/orders/tempOrder". */
type SentRequest = { name: string; query: Record<string, string>; body?: unknown };

type Outage = {
  /** Requests get no answer at all, so that the app waits until its timeout. Otherwise they fail at once. */
  hangs?: boolean;
};

export const SHOP = 'http://localhost:4100';
const APP_FOLDER = join(__dirname, '../src') + sep;

const never = () => new Promise<never>(() => undefined);

let lastPhone = 7_000_000_000;

/** Creates a shopper for a test, with addresses, money, coins and earlier orders. */
function newShopper() {
  const phone = String(++lastPhone);
  const account = createKnownShopper(phone, `${phone}@example.com`);
  const earlier = { orders: [...account.orders], payments: paymentsOf(account).length, cards: listCards().length };
  return {
    account,
    /** The shop's answer when she signs in. */
    login: { token: openSession(account, account.id), userProfile: profileOf(account) },
    /** Her money and coins, and the orders and payments that she has made since. */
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
        /** All new ones of the shop, as a card belongs to whoever knows its PIN. */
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
  // The type of a form's data includes the boundary between its parts.
  if (typeof body !== 'string') headers.set('content-type', wrapped.headers.get('content-type') ?? '');
  return Buffer.from(await wrapped.arrayBuffer());
}

async function answerOf(verb: string, address: string, init: RequestInit = {}, isLocal = false): Promise<Response> {
  const headers = new Headers(init.headers);
  const bytes = await bytesOf(init.body, headers);
  const request = { verb, address, origin: SHOP, headers: Object.fromEntries(headers.entries()), body: async () => bytes, isLocal };
  const { status, type, body } = await answerTo(shopRoutes, request).catch((error: unknown) => errorAnswer(error, `${verb} ${address}`));
  return new Response(body as BodyInit, { status, headers: { 'content-type': type } });
}

/** Unloads the app's own modules. Packages stay loaded, as loading them again takes ten times as long, and one of them is the device's storage. */
function forgetApp() {
  for (const path of Object.keys(require.cache).filter((path) => !path.startsWith(APP_FOLDER))) {
    const { exports } = require.cache[path]!;
    jest.doMock(path, () => exports);
  }
  jest.resetModules();
}

/**
 * Answers the app's requests by the demo shop, within the test's own process. A test that ends the app uses Jest's fake timers,
 * and requires the app's modules after each launch: imports at its top would keep those of the first one.
 */
export function openWire() {
  let planned: (Outage & { requestsLeft: number }) | undefined;
  let outage: Outage | undefined;
  let heldAnswers: (() => void)[] | undefined;
  /** The number of the current launch; 0 while the app ends. */
  let launch = 1;
  let launches = 1;
  const requests: SentRequest[] = [];

  const fail = ({ hangs }: Outage) => (hangs ? never() : Promise.reject(new TypeError('Network request failed')));

  async function send(address: string, init?: RequestInit): Promise<Response> {
    if (outage) return fail(outage);
    const begins = planned && planned.requestsLeft-- === 0 ? planned : undefined;
    outage = begins;
    const answer = await answerOf(init?.method ?? 'GET', address, init);
    if (begins) return fail(begins);
    const held = heldAnswers;
    if (held) await new Promise<void>((release) => held.push(release));
    return answer;
  }

  globalThis.fetch = (target, init) => {
    const launchOfRequest = launch;
    if (!launchOfRequest) return never();
    const { origin, pathname, search, searchParams } = new URL(String(target));
    if (origin !== SHOP) return Promise.reject(new Error(`Nobody answers at ${origin}`));
    const body: unknown = typeof init?.body === 'string' ? JSON.parse(init.body) : init?.body;
    requests.push({ name: `${init?.method ?? 'GET'} ${pathname.slice(1)}`, query: Object.fromEntries(searchParams), body });
    return new Promise((resolve, reject) => {
      const ifStillRunning =
        <Value>(settle: (value: Value) => void) =>
        (value: Value) =>
          void (launchOfRequest === launch && settle(value));
      init?.signal?.addEventListener('abort', () => reject(new Error('Aborted')));
      send(pathname + search, init).then(ifStillRunning(resolve), ifStillRunning(reject));
    });
  };

  /** Ends an outage, and delivers all held answers. */
  function reconnect() {
    outage = planned = undefined;
    heldAnswers?.forEach((release) => release());
    heldAnswers = undefined;
  }

  /** Ends the app as a phone does: its memory, requests and timers are gone, and only its storage stays. */
  async function endApp() {
    launch = 0;
    await cleanupAsync();
    // Code that is still running gets to its next request or timer, which never ends.
    jest.clearAllTimers();
    await jest.advanceTimersByTimeAsync(0);
    jest.clearAllTimers();
    forgetApp();
    resumeTimers();
    launch = ++launches;
  }

  return {
    /** All requests of the app, oldest first. */
    requests,
    /** Starts an outage at the n-th request from now, counted from 0. The shop still gets that one, but its answer is lost. */
    cut: (at: number, how: Outage = {}) => void (planned = { ...how, requestsLeft: at }),
    isDown: () => !!outage,
    reconnect,
    /** Holds back all answers from now on. Returns a list to which a function is added for each: it delivers the answer. */
    holdAnswers: (): (() => void)[] => (heldAnswers = []),

    newShopper,
    /** Ends a payment at the gateway. `reference` is its id, or Razorpay's name for it. */
    settle: (reference: unknown, outcome: (typeof OUTCOMES)[number]) => settle(String(reference).replace(/^order_/, ''), outcome),
    /** Does an action of the shop's staff page, such as "orders/move". */
    asStaff: async (action: string, values: Record<string, string> = {}) =>
      (await answerOf('POST', `/demo/staff/${action}`, { body: JSON.stringify(values) }, true)).json() as Promise<{
        success: boolean;
        message: string;
      }>,

    endApp,
    /** Ends the app, clears the phone's storage and restores the connection. */
    async newPhone() {
      await endApp();
      await AsyncStorage.clear();
      reconnect();
      requests.length = 0;
    },
  };
}

export type Wire = ReturnType<typeof openWire>;
