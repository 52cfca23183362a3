import type { CartItem, Id } from '@/records';
import { isAmong } from '@/utils/ids';
import { showAlert } from '@/utils/toast';
import { hasProperties, isPersonalisedLine, selectedOf, skuOf, unitsOf } from './lineValues';

/** Prefixes of SKUs: a child is sold only together with a parent. */
export type SkuPair = { parent: string; child: string };

export const KEEP_ONE = 'Please keep at least one item selected';
const TOO_MANY_CHAINS = 'Oops! The number of gold chains cannot exceed the number of diamond jewellery items.';
const UNMATCHED_CHAINS = 'Please match the quantity of chains with gold items or add more gold items to proceed.';

const isGold = (line?: CartItem) => !!line && skuOf(line).startsWith('GDL');
const isChain = (line?: CartItem) => !!line && skuOf(line).startsWith('GDCH');
const goldOf = (lines: CartItem[]) => unitsOf(lines.filter(isGold));
const chainsOf = (lines: CartItem[]) => unitsOf(lines.filter(isChain));
const hasSpareChains = (lines: CartItem[]) => chainsOf(lines) > goldOf(lines);

function refusing(isRefused: boolean, reason: string): boolean {
  if (isRefused) showAlert(reason);
  return isRefused;
}

export function isSkuPairsValid(skus: string[] = [], pairs: SkuPair[] = []): boolean {
  const has = (prefix: string) => skus.some((sku) => sku.startsWith(prefix));
  return pairs.every(({ parent, child }) => !has(child) || has(parent));
}

/** False after telling the shopper. */
export const validateGoldAndChainQuantity = (lines: CartItem[] = []): boolean => !refusing(hasSpareChains(lines), UNMATCHED_CHAINS);

/** True after telling the shopper. It counts one piece less also when a whole line is to go: the checkout's rules see the rest. */
export const shouldBlockGoldToRemove = (lines: CartItem[] = [], index = -1): boolean =>
  refusing(isGold(lines[index]) && chainsOf(lines) > 0 && chainsOf(lines) > goldOf(lines) - 1, TOO_MANY_CHAINS);

/** False after telling the shopper. Chains without any gold may be added; the checkout's rules refuse them. */
export const shouldAllowChainToAdd = (lines: CartItem[] = [], index = -1): boolean =>
  !refusing(isChain(lines[index]) && goldOf(lines) > 0 && chainsOf(lines) + 1 > goldOf(lines), TOO_MANY_CHAINS);

/** What "+" or "−" on a line leads to; a refusal has been told. Seven and the stock are the stepper's limits. */
export function confirmUpdateQty(plus: boolean, lines: CartItem[], index: number): 'refused' | 'step' | 'ask to remove' {
  if (plus) return shouldAllowChainToAdd(lines, index) ? 'step' : 'refused';
  if (shouldBlockGoldToRemove(lines, index)) return 'refused';
  return lines[index]?.quantity >= 2 ? 'step' : 'ask to remove';
}

/** Why the selected lines may not go to the checkout; null when they may. `addOnIds` are product ids. */
export function checkoutRefusal(lines: CartItem[], skuPairs: SkuPair[] = [], addOnIds: Id[] = []): string | null {
  const chosen = selectedOf(lines);
  if (!chosen.length) return KEEP_ONE;
  const skus = chosen.map((line) => skuOf(line) || 'NOT_FOUND');
  if (!isSkuPairsValid(skus, skuPairs)) return 'Oops! Your cart contains only addon items...';
  if (chosen.every(({ id }) => isAmong(id, addOnIds))) return 'Oops! Your cart contains only addon items.';
  if (chosen.some((line) => isPersonalisedLine(line) && !hasProperties(line))) return 'Please add text for personalised products';
  return hasSpareChains(chosen) ? UNMATCHED_CHAINS : null;
}

/** Whether the checkout asks a guest to sign in. Despite its name, `disable_guest_checkout` "yes" lets her through. */
export function hasSignInGate(disableGuestCheckout: unknown, mandatoryLogin: unknown): boolean {
  if (disableGuestCheckout === 'yes') return false;
  return disableGuestCheckout === 'no' || !!mandatoryLogin;
}
