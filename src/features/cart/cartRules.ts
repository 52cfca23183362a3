import type { CartItem, Id } from '@/records';
import { isAmong } from '@/utils/ids';
import { showAlert } from '@/utils/toast';
import { hasProperties, isPersonalisedLine, selectedOf, skuOf, unitsOf } from './lineValues';

/** SKU prefixes: pieces with the `child` prefix are sold only together with a piece with the `parent` prefix. */
export type SkuPair = { parent: string; child: string };

export const KEEP_ONE = 'Please keep at least one item selected';
const TOO_MANY_CHAINS = 'Oops! The number of gold chains cannot exceed the number of diamond jewellery items.';
const UNMATCHED_CHAINS = 'Please match the quantity of chains with gold items or add more gold items to proceed.';

const isGold = (line?: CartItem) => !!line && skuOf(line).startsWith('GDL');
const isChain = (line?: CartItem) => !!line && skuOf(line).startsWith('GDCH');
const goldOf = (lines: CartItem[]) => unitsOf(lines.filter(isGold));
const chainsOf = (lines: CartItem[]) => unitsOf(lines.filter(isChain));
const hasSpareChains = (lines: CartItem[]) => chainsOf(lines) > goldOf(lines);

function warnIf(isRefused: boolean, reason: string): boolean {
  if (isRefused) showAlert(reason);
  return isRefused;
}

export function isSkuPairsValid(skus: string[] = [], pairs: SkuPair[] = []): boolean {
  const has = (prefix: string) => skus.some((sku) => sku.startsWith(prefix));
  return pairs.every(({ parent, child }) => !has(child) || has(parent));
}

/** Not in use. Whether the lines have enough gold pieces for their chains. If not, a toast says so. */
export const validateGoldAndChainQuantity = (lines: CartItem[] = []): boolean => !warnIf(hasSpareChains(lines), UNMATCHED_CHAINS);

/** Whether a gold piece must stay because of the chains in the cart; a toast then says so. Even if a whole line goes, it checks only for one piece less: the checkout checks again. */
export const shouldBlockGoldToRemove = (lines: CartItem[] = [], index = -1): boolean =>
  warnIf(isGold(lines[index]) && chainsOf(lines) > 0 && chainsOf(lines) > goldOf(lines) - 1, TOO_MANY_CHAINS);

/** Whether another chain can be added; if not, a toast says why. Without any gold pieces it can, and the checkout refuses it later. */
export const shouldAllowChainToAdd = (lines: CartItem[] = [], index = -1): boolean =>
  !warnIf(isChain(lines[index]) && goldOf(lines) > 0 && chainsOf(lines) + 1 > goldOf(lines), TOO_MANY_CHAINS);

/** What "+" or "−" on a line does. If it is refused, a toast has said why. The limits of seven pieces and of the stock are in the stepper. */
export function confirmUpdateQty(plus: boolean, lines: CartItem[], index: number): 'refused' | 'step' | 'ask to remove' {
  if (plus) return shouldAllowChainToAdd(lines, index) ? 'step' : 'refused';
  if (shouldBlockGoldToRemove(lines, index)) return 'refused';
  return lines[index]?.quantity >= 2 ? 'step' : 'ask to remove';
}

/** Why the selected lines can't be ordered; null if they can. `addOnIds` are product ids. */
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
