import { randomBytes, randomInt, randomUUID } from 'node:crypto';

import { findProduct, type Product } from '../catalogue';
import { forbidden, plain, refuse, type Call, type Handler, type Reply } from '../http';
import { balance, credit } from './ledger';
import { emptyLists, listsOfVisitor, type Lists } from './lists';
import { PROFILE_FIELDS, type Account } from './types';

/** What an invitation is worth to both shoppers, in rupees. The app has the same figure built in for guests. */
export const REFERRAL_AMOUNT = 300;
const STANDING_CODES = ['SPARKLE'];

const accounts = new Set<Account>();
/** Accounts by verified phone number and e-mail address, which can be used to sign in. */
const byContact = new Map<string, Account>();
/** The account of each token, and the visitor who signed in to it. */
const sessions = new Map<string, { account: Account; visitor: string }>();

export function createAccount(profile: Account['profile'] = {}): Account {
  const account: Account = {
    id: randomUUID(),
    shopId: String(randomInt(7e12, 8e12)),
    profile,
    referralCode: `RV${randomBytes(4).toString('hex').toUpperCase()}`,
    lists: emptyLists(),
    addresses: [],
    cash: [],
    coins: [],
    orders: [],
    grants: [],
    unlockedOffers: [],
    memberUntil: 0,
    questionsAnswered: false,
  };
  accounts.add(account);
  return account;
}

export const allAccounts = () => [...accounts];
export const accountOfContact = (contact: string) => byContact.get(contact);

/** Adds a verified contact, with which the shopper can sign in from now on. The contact that it replaces no longer works. */
export function linkContact(field: 'phone' | 'email', contact: string, account: Account) {
  const old = account.profile[field];
  if (old && byContact.get(old) === account) byContact.delete(old);
  byContact.set(contact, account);
  account.profile[field] = contact;
}

export function openSession(account: Account, visitor: string): string {
  const token = randomBytes(24).toString('hex');
  sessions.set(token, { account, visitor });
  return token;
}

export const sessionOf = (token: string) => sessions.get(token);

export function deleteAccount(account: Account) {
  accounts.delete(account);
  for (const [contact, owner] of byContact) if (owner === account) byContact.delete(contact);
  for (const [token, session] of sessions) if (session.account === account) sessions.delete(token);
}

/** The account of a referral code. Null for a code of the shop itself, undefined for an invalid one. */
export function inviterOf(code: unknown): Account | null | undefined {
  const wanted = String(code).toUpperCase();
  return STANDING_CODES.includes(wanted) ? null : [...accounts].find((account) => account.referralCode === wanted);
}

/** Gives a new shopper the coins for signing up with a referral code. */
export function welcomeInvited(account: Account, code: string) {
  const inviter = inviterOf(code);
  if (inviter === undefined) return;
  account.invitedBy = inviter ?? undefined;
  account.wasInvited = true;
  credit(account.coins, REFERRAL_AMOUNT, { id: 'invited', title: 'Welcome gift', subtitle: `Referral code ${code.toUpperCase()}` });
}

export const isMember = (account: Account) => account.memberUntil > Date.now();
export const validOrders = (account: Account) => account.orders.filter((order) => order.order_status !== 'cancelled');

const BOUGHT: Record<string, (product: Product) => boolean> = {
  purchased_silver: ({ jewelleryType }) => jewelleryType === 'silver',
  purchased_gold: ({ jewelleryType }) => jewelleryType === 'gold',
  personalised_bought: ({ jewelleryType }) => jewelleryType === 'personalised',
  mens_product_bought: ({ gender }) => gender === 'Mens',
};

/** Tags for what the shopper has bought. The app shows some content only to certain tags. */
function tagsOf(account: Account): string[] {
  const bought = validOrders(account).flatMap(({ lines }) => lines.flatMap(({ id }) => findProduct(id) ?? []));
  return Object.keys(BOUGHT).filter((tag) => bought.some(BOUGHT[tag]));
}

export function profileOf(account: Account) {
  const { picture, ...profile } = account.profile;
  const cash = balance(account.cash);
  const coins = balance(account.coins);
  const member = isMember(account);
  return {
    id: account.id,
    shopify_id: account.shopId,
    ...Object.fromEntries(PROFILE_FIELDS.map((field) => [field, ''])),
    phone: '',
    ...profile,
    dp: picture ? JSON.stringify({ url: picture }) : '',
    is_tuli_member: member,
    isZennoMember: member,
    tuli_timestamp_expiration: account.memberUntil || null,
    all_question_answered: account.questionsAnswered,
    primary_wallet_balance: cash,
    promotional_wallet_balance: coins,
    // The profile page calls this her coins.
    wallet_balance: coins,
    order_count: validOrders(account).length,
    tags: tagsOf(account),
  };
}

/** Has HTTP status 200, as the app would sign a guest out of her checkout after a real 403. */
const signedOut = () => plain({ success: false, status: 403, message: 'Please sign in first', data: null }) as Reply<never>;

/** The only routes for a guest's token: her profile, new addresses, and paying for an order. */
const FOR_GUESTS = /^(apps\/users\/fetch(Secondary)?Profile|v2\/users\/newAddress|v2\/features\/orders\/)/;

const withToken = <Data>(token: string, answer: (account: Account) => Reply<Data>): Reply<Data> => {
  const session = sessions.get(token);
  return session ? answer(session.account) : forbidden();
};

/** For routes that need a signed-in shopper. */
export const forAccount =
  <Data>(answer: (account: Account, call: Call) => Reply<Data>): Handler<Data> =>
  (call) => {
    if (!call.token) return signedOut();
    return withToken(call.token, (account) => (account.isGuest && !FOR_GUESTS.test(call.path) ? signedOut() : answer(account, call)));
  };

/** For routes that also work for visitors who aren't signed in. Everybody has their own lists. */
export const forAnyone =
  <Data>(answer: (lists: Lists, call: Call, account?: Account) => Reply<Data>): Handler<Data> =>
  (call) => {
    if (call.token) return withToken(call.token, (account) => answer(account.lists, call, account));
    return call.visitor ? answer(listsOfVisitor(call.visitor), call) : refuse('Who is asking?');
  };
