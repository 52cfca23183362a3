import type { BillRules } from '@/features/cart/useBill';

/** The differences between the cart screen and the earlier one. */
export type CartVariant = {
  billRules?: BillRules;
  /** Lines can be unselected, if the remote configuration allows it. */
  hasSelection: boolean;
  hasFastDelivery: boolean;
  hasTavinBenefit: boolean;
  searchesWhenEmpty: boolean;
  /** The wallet can be switched on even when the total is 0. */
  hasWalletAtZero: boolean;
  /** If the bill changes after the checkout button was pressed, the checkout doesn't open. */
  requiresUnchangedBill: boolean;
};

export const LIVE_CART: CartVariant = {
  hasSelection: true,
  hasFastDelivery: true,
  hasTavinBenefit: true,
  searchesWhenEmpty: true,
  hasWalletAtZero: true,
  requiresUnchangedBill: true,
};
