import type { BillRules } from '@/features/cart/useBill';

/** All in which the cart screen and the earlier one differ. */
export type CartVariant = {
  billRules?: BillRules;
  /** Lines can be left out of the order, where the remote configuration offers that. */
  hasSelection: boolean;
  hasFastDelivery: boolean;
  hasTavinBenefit: boolean;
  searchesWhenEmpty: boolean;
  /** The wallet can be switched on although nothing is left to pay. */
  hasWalletAtZero: boolean;
  /** A bill that changes between the press and the checkout has to be looked at again. */
  guardsSeenBill: boolean;
};

export const LIVE_CART: CartVariant = {
  hasSelection: true,
  hasFastDelivery: true,
  hasTavinBenefit: true,
  searchesWhenEmpty: true,
  hasWalletAtZero: true,
  guardsSeenBill: true,
};
