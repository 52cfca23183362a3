/**
 * Files a return or an exchange only once. The shop refuses a second claim for a whole line, but would accept a return of some of its pieces
 * again each time it is sent.
 */
import { dataOf, isResultUnknown, Refusal } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import type { OrderLineItem } from '@/records/orders';
import { isSameId } from '@/utils/ids';
import { PLACED, toastFor, type Claim, type ReturnMode } from './claim';

export const EARLIER_PLACED = 'Your earlier request has been placed. Please open the order again.';

/** The request whose answer was lost, by each of its lines. Needed only until a restart: the order is then loaded again and shows the claim. */
const lost = new Map<string, string>();

/** A claim changes its line's status, or takes its pieces out of the line. */
function isClaimed(line: OrderLineItem, rows: OrderLineItem[]): boolean {
  const { item_status: status, quantity } = rows.find((row) => isSameId(row.order_item_id, line.order_item_id)) ?? {};
  return (status !== line.item_status && /return|exchange|replace/i.test(status ?? '')) || Number(quantity) < Number(line.quantity);
}

/** Rejects when the order can't be loaded. */
async function hasClaimedLine({ order, lines }: Claim): Promise<boolean> {
  const rows = await dataOf(OrderApi.getOrderItems(order.id));
  return lines.some((line) => isClaimed(line, rows));
}

/** Resolves when the shop has the claim. After a lost answer, the order's lines are read before anything else is sent for those of the claim. */
export async function fileOnce(claim: Claim, mode: ReturnMode, file: () => Promise<unknown>): Promise<void> {
  const lines = claim.lines.map(({ order_item_id }) => `${claim.order.id} ${order_item_id}`);
  const earlier = lines.map((line) => lost.get(line)).find(Boolean);
  const request = JSON.stringify([mode, claim.lines.map(({ order_item_id, selectedQuantity }) => [order_item_id, selectedQuantity])]);
  if (earlier && (await hasClaimedLine(claim))) {
    if (earlier !== request) throw new Refusal(EARLIER_PLACED);
    return toastFor(claim)(PLACED, true);
  }
  try {
    await file();
    lines.forEach((line) => lost.delete(line));
  } catch (error) {
    if (!isResultUnknown(error)) throw error;
    lines.forEach((line) => lost.set(line, request));
    if (!(await hasClaimedLine(claim).catch(() => false))) throw error;
    toastFor(claim)(PLACED, true);
  }
}
