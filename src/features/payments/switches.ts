/*
 * Holds which ways to pay a sheet may offer, and turns the backend's answer into that form. A
 * fetched answer can go through `razorpayMethods`, which rules out Cashfree or falls back to
 * `PLAIN_METHODS`.
 */
import { dataOf } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import type { BankConfig, EnabledGateways } from '@/records/purchase';
import { RZP_METHODS } from './options';

export type PaymentSwitches = { enabledGateways: EnabledGateways; bankConfig: BankConfig | null };

export const USUAL_SWITCHES: PaymentSwitches = {
  enabledGateways: { cod: true, cashfree: true, razorpay: true, phonepay: true, qwickcilver: true },
  bankConfig: null,
};

/** The two methods that need no list of banks. */
export const PLAIN_METHODS: PaymentSwitches = { enabledGateways: { razorpay_upi: true, razorpay_cards: true }, bankConfig: null };

/** The methods of a sheet that pays only through Razorpay. There is always at least one. */
export const razorpayMethods = ({ enabledGateways, bankConfig }: PaymentSwitches): PaymentSwitches =>
  Object.values(RZP_METHODS).some((method) => enabledGateways[method])
    ? { enabledGateways: { ...enabledGateways, cashfree: false }, bankConfig }
    : PLAIN_METHODS;

/**
 * Looked up in the answer under these same names. `qwickcilver` is not among them because its
 * field there is named differently.
 */
const SWITCHES = [
  'razorpay_cards',
  'razorpay_netbanking',
  'razorpay_wallets',
  'razorpay_paylater',
  'razorpay_upi',
  'cod',
  'cashfree',
  'razorpay',
  'phonepay',
  'simpl_paylater',
] as const;

export async function getActiveGateways(): Promise<PaymentSwitches> {
  const answer = await dataOf(OrderApi.getActiveGateways());
  // A switch that the answer lacks becomes false, so a method is on only if the backend names it.
  // Missing bank data becomes null.
  return {
    enabledGateways: { ...Object.fromEntries(SWITCHES.map((name) => [name, !!answer[name]])), qwickcilver: !!answer.qwickcilver_new },
    bankConfig: (answer.bank_config as BankConfig | undefined) ?? null,
  };
}
