import { randomUUID } from 'node:crypto';

import { placeOrder, type OrderData } from './orders';
import type { Account } from './types';

export const PAID_FOR = ['order', 'mto', 'wallet', 'zenno', 'replating'] as const;
type PaidFor = (typeof PAID_FOR)[number];

export type Payment = {
  id: string;
  account: Account;
  type: PaidFor;
  /** Rupees that the gateway is asked to take; 0 for an order paid at the door. */
  amount: number;
  /** "processing" is the backend's word for paid. */
  status: 'pending' | 'processing' | 'failed';
  order_name: string;
  order_data: OrderData | null;
  updated_at: number;
  /** What a payment that orders nothing has bought. */
  boughtAs?: string;
};

const payments = new Map<string, Payment>();

export function startPayment(account: Account, type: PaidFor, amount: number, order_data: OrderData | null = null): Payment {
  const payment: Payment = {
    id: randomUUID(),
    account,
    type,
    amount,
    status: 'pending',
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

/** Orders whose payment at a gateway may still arrive. */
export const openPayments = (account: Account, now = Date.now()) =>
  [...payments.values()].filter(
    (payment) =>
      payment.account === account &&
      payment.status === 'pending' &&
      payment.amount &&
      payment.order_data &&
      now - payment.updated_at < HALF_AN_HOUR,
  );

/** How the gateway says that a payment ended. Its first word counts. A paid order is placed at once; one that can't be any more is a failed payment. */
export function settle(id: unknown, outcome: 'paid' | 'failed' | 'pending'): Payment | undefined {
  const payment = payments.get(String(id));
  if (payment?.status !== 'pending' || !payment.amount || outcome === 'pending') return payment;
  const { account, type, amount, order_data } = payment;
  payment.status = outcome === 'paid' ? 'processing' : 'failed';
  payment.updated_at = Date.now();
  if (outcome === 'paid' && (type === 'order' || type === 'mto')) {
    const order = placeOrder(account, order_data ?? {}, amount);
    if (typeof order === 'string') payment.status = 'failed';
    else payment.order_name = order.name;
  }
  if (account.walletPayment?.id === payment.id) account.walletPayment = undefined;
  if (type === 'zenno') account.membershipPaymentAt = undefined;
  return payment;
}

/**
 * A paid payment buys one thing, which `deliver` hands over once. Asking again for the same thing finds the payment
 * again, so that a repeated request gets its answer and nothing more.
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
  [...payments.values()].find(
    (payment) => payment.account === account && payment.type === type && payment.status === 'processing' && !payment.boughtAs,
  );
