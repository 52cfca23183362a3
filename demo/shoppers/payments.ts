import { randomUUID } from 'node:crypto';

import { later } from '../later';
import { becomeMember, returnMembershipPrice } from './membership';
import { placeOrder, type OrderData } from './orders';
import type { Account } from './types';

export const PAID_FOR = ['order', 'mto', 'wallet', 'zenno', 'replating'] as const;
/** "unspecified": the older web checkout doesn't say whether it pays for a recharge or a gift card. */
type PaidFor = (typeof PAID_FOR)[number] | 'unspecified';

export type Payment = {
  id: string;
  account: Account;
  type: PaidFor;
  /** The amount for the gateway in rupees; 0 with cash on delivery. */
  amount: number;
  /** "processing" is the backend's word for paid. "refund due" means that the money bought nothing. */
  status: 'pending' | 'processing' | 'failed' | 'cancelled' | 'refund due';
  /** The name of the gateway, "" with cash on delivery. */
  gateway: string;
  order_name: string;
  order_data: OrderData | null;
  updated_at: number;
  /** What the payment has bought, if it isn't for an order. */
  boughtAs?: string;
};

const payments = new Map<string, Payment>();

export function startPayment(account: Account, type: PaidFor, amount: number, order_data: OrderData | null = null, gateway = ''): Payment {
  const payment: Payment = {
    id: randomUUID(),
    account,
    type,
    amount,
    status: 'pending',
    gateway,
    order_name: '',
    order_data,
    updated_at: Date.now(),
  };
  payments.set(payment.id, payment);
  if (type === 'wallet') account.walletPayment = { id: payment.id, at: payment.updated_at };
  if (type === 'zenno') account.membershipPaymentAt = payment.updated_at;
  return payment;
}

export function findPayment(account: Account, id: unknown): Payment | undefined {
  const payment = payments.get(String(id));
  return payment?.account === account ? payment : undefined;
}

const HALF_AN_HOUR = 30 * 60 * 1000;

export const paymentsOf = (account: Account) => [...payments.values()].filter((payment) => payment.account === account);

/** Orders whose payment at a gateway may still arrive. */
export const openPayments = (account: Account, now = Date.now()) =>
  paymentsOf(account).filter(
    (payment) => payment.status === 'pending' && payment.amount && payment.order_data && now - payment.updated_at < HALF_AN_HOUR,
  );

/** Finds a payment for a gateway, which knows only its id. Gateways don't know orders with cash on delivery. */
export function paymentAtGateway(id: unknown): Payment | undefined {
  const payment = payments.get(String(id));
  return payment?.amount ? payment : undefined;
}

/** Newest first. */
export const paymentsAtGateways = () => [...payments.values()].filter(({ amount }) => amount).reverse();

function end(payment: Payment, status: Payment['status']) {
  const { account } = payment;
  payment.status = status;
  payment.updated_at = Date.now();
  if (account.walletPayment?.id === payment.id) account.walletPayment = undefined;
  // After a payment for a membership this stays until the membership begins, or the app would offer it again.
  if (payment.type === 'zenno' && status !== 'processing') account.membershipPaymentAt = undefined;
}

/** Does nothing if the payment has ended already. */
export function cancelPayment(payment: Payment): void {
  if (payment.status === 'pending') end(payment, 'cancelled');
}

/** Places the order of a payment. If the order is no longer possible or the amount is wrong, the payment counts as failed. */
function capture(payment: Payment) {
  const { account, type, amount, order_data } = payment;
  if (type !== 'order' && type !== 'mto') return end(payment, 'processing');
  const order = order_data && amount === Math.floor(Number(order_data.checkoutFinalAmount)) && placeOrder(account, order_data, amount);
  if (!order || typeof order === 'string') return end(payment, 'failed');
  payment.order_name = order.name;
  end(payment, 'processing');
}

export const OUTCOMES = ['paid', 'failed', 'pending', 'late'] as const;

/** A little longer than the app waits for a payment. */
const lateMs = ({ gateway }: Payment) => (gateway === 'UPI app' ? 330_000 : 45_000);

/** The gateway reports how a payment ended. Only the first report counts. */
export function settle(id: unknown, outcome: (typeof OUTCOMES)[number]): Payment | undefined {
  const payment = paymentAtGateway(id);
  if (payment?.status === 'cancelled' && outcome === 'paid') end(payment, 'refund due');
  if (payment?.status !== 'pending') return payment;
  if (outcome === 'paid') capture(payment);
  if (outcome === 'failed') end(payment, 'failed');
  if (outcome === 'late') later(lateMs(payment), () => settle(id, 'paid'));
  return payment;
}

/**
 * Uses a paid payment to buy one thing. `deliver` is called only the first time: a repeated request gets the same answer,
 * but nothing is delivered twice.
 */
export function buyWith(account: Account, id: unknown, type: PaidFor, thing: string, deliver: (payment: Payment) => void = () => {}) {
  const payment = findPayment(account, id);
  if (payment?.status !== 'processing' || payment.type !== type || (payment.boughtAs ?? thing) !== thing) return undefined;
  if (!payment.boughtAs) {
    payment.boughtAs = thing;
    deliver(payment);
  }
  return payment;
}

/** A paid payment that has bought nothing yet. */
export const unspentPayment = (account: Account, type: PaidFor) =>
  paymentsOf(account).find((payment) => payment.type === type && payment.status === 'processing' && !payment.boughtAs);

/** Also pays the membership's price back, as the app's own request for that may get lost. */
export const activateMembership = (account: Account, paymentId: unknown) =>
  buyWith(account, paymentId, 'zenno', 'membership', () => {
    becomeMember(account);
    returnMembershipPrice(account);
  });
