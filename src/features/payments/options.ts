import type { EnabledGateways } from '@/records/purchase';

export const RZP_METHODS = {
  upi: 'razorpay_upi',
  card: 'razorpay_cards',
  netbanking: 'razorpay_netbanking',
  wallets: 'razorpay_wallets',
  paylater: 'razorpay_paylater',
} as const;

export const SIMPL = 'simpl_paylater';

/** A way to pay: "upi:gpay", one of `RZP_METHODS` (a bank, wallet or lender with ":" and its code), "simpl_paylater", "gateway" or "cod". */
export type GatewayOption = string;

export type UpiGateway = `upi:${string}`;
export type OnlineGateway = 'razorpay_app' | 'cashfree_app' | typeof SIMPL | UpiGateway;
/** Who takes the money. */
export type Gateway = OnlineGateway | 'cod';

/** Kept in memory only: never store, log or report one. */
export type CardInfo = { number: string; expiry_month: string; expiry_year: string; cvv: string; name: string; save: boolean };

export const NO_CARD: CardInfo = { number: '', expiry_month: '', expiry_year: '', cvv: '', name: '', save: false };

/** What the shopper chose and typed. */
export type PaymentDetails = { option: GatewayOption | null; upiId: string | null; cardInfo: CardInfo };

/** Checks only the beginning, as "razorpay_upi" is no app. */
export const isUpiApp = (option?: string | null): option is UpiGateway => !!option?.startsWith('upi:');

export const isRazorpayMethod = (option?: GatewayOption | null): boolean => Object.values(RZP_METHODS).some((method) => option?.includes(method));

/** The code of the bank, wallet, lender or UPI app. */
export const codeOf = (option: GatewayOption): string | undefined => option.split(':')[1];

/** Whether choosing this option starts the payment. For the others the shopper also presses the pay button. */
export const paysAtOnce = (option: GatewayOption): boolean =>
  [RZP_METHODS.netbanking, RZP_METHODS.wallets, RZP_METHODS.paylater, SIMPL].some((method) => option.includes(method));

/** No gateway takes less than a rupee, so such an order is placed like one with cash on delivery. */
export function gatewayOf(option: GatewayOption | null | undefined, payable: number, switches?: EnabledGateways): Gateway {
  if (payable < 1) return 'cod';
  if (isUpiApp(option) || option === 'cod' || option === SIMPL) return option;
  return switches?.cashfree ? 'cashfree_app' : 'razorpay_app';
}
