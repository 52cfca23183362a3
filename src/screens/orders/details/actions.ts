import type { Order } from '@/features/orders/order';
import type { Id } from '@/records';
import type { EligibleReturnType, ExchangeBuyBackEstimate, OrderLineItem } from '@/records/orders';
import { isAmong } from '@/utils/ids';
import { LIFE } from './lines';

/** The action that an order allows now, at most one at a time. The analytics events are named after these texts. */
export type CurrentAction = 'No Actions' | 'Cancel Order' | 'Return Order' | 'Claim Warranty' | 'Claim Lifetime Replating';

export const CANCEL = 'Cancel Order';
const HOUR_MS = 3_600_000;

/** The status that a line must have for each kind of claim. */
const CLAIMED_STATUS: Partial<Record<CurrentAction, string>> = {
  'Return Order': 'delivered',
  'Claim Warranty': 'archived',
  'Claim Lifetime Replating': 'closed',
};

export type ActionFacts = {
  /** Undefined when the request failed. */
  warranty?: { is_order_blacklisted?: boolean; product_ids?: Id[] };
  /** The warranty requires a minimum number of orders. */
  hasEnoughOrders: boolean;
  isReplatingActive: boolean;
  /** The action before a reload. It stays if the reload finds none, as long as a line still has the right status. */
  earlier?: CurrentAction;
};

export function currentActionOf(order: Order, lines: OrderLineItem[], facts: ActionFacts): CurrentAction {
  const { warranty, earlier } = facts;
  const fitFor = (action: CurrentAction) => lines.filter((line) => !!line.item_status && line.item_status === CLAIMED_STATUS[action]);
  if (order.status === 'received') return CANCEL;
  if (fitFor('Return Order').some((line) => !line.blackListed && Number(line.price) > 0)) return 'Return Order';
  if (facts.isReplatingActive && fitFor('Claim Lifetime Replating').length > 0) return 'Claim Lifetime Replating';
  const isCovered = (line: OrderLineItem) => !!warranty && !warranty.is_order_blacklisted && !isAmong(line.variant_id, warranty.product_ids);
  if (facts.hasEnoughOrders && fitFor('Claim Warranty').some(isCovered)) return 'Claim Warranty';
  return earlier && fitFor(earlier).length > 0 ? earlier : 'No Actions';
}

/** Why the warranty can't be claimed. Undefined when it can, or when the order isn't in its warranty period. */
export function warrantyRefusalOf(order: Order, lines: OrderLineItem[], facts: ActionFacts, isShopperKnown: boolean): string | undefined {
  const { warranty, hasEnoughOrders } = facts;
  if (warranty?.is_order_blacklisted) return '(This order has no warranty)';
  if (order.status !== 'archived' || currentActionOf(order, lines, facts) !== 'No Actions') return undefined;
  if (lines.some((line) => line.item_status?.includes('warranty'))) return '(Already claimed)';
  if (!warranty || !isShopperKnown) return '(Couldn’t be checked, please try again later)';
  return hasEnoughOrders ? '(Not applicable for this product)' : '(Applicable after more orders with us)';
}

/** An engraved piece can be cancelled only in its first hour. */
export const getBlockCancellation = (order: Order, now: number): boolean =>
  order.isNonActionable || (order.isPersonalised && order.placedAt > 0 && now - order.placedAt > HOUR_MS);

/** Actions that are not possible for any line, because the backend says so or the time for them is over. */
export type UnavailableActions = Partial<Record<'cancellation' | 'return' | 'warranty' | 'replating' | 'exchange', boolean>>;

export function getEligibleReturnTypes(
  order: Order,
  action: CurrentAction,
  unavailable: UnavailableActions,
  warrantyRefusal?: string,
): EligibleReturnType[] {
  const isPast = (status: string) => !LIFE.slice(0, LIFE.indexOf(status) + 1).includes(order.status);
  const entry = (label: string, disabled_text: string, needs: CurrentAction | null, isHidden?: boolean) => ({
    label,
    disabled_text,
    disabled: !!needs && action !== needs,
    hide: !!isHidden || order.isNonActionable,
  });
  return [
    entry(CANCEL, '(Not applicable after shipping)', CANCEL, unavailable.cancellation || isPast('in transit')),
    entry('Return/Replace', '(Applicable after delivery)', 'Return Order', unavailable.return || (action !== 'Return Order' && isPast('delivered'))),
    entry(
      'Claim Warranty',
      warrantyRefusal ?? '(Applicable after 1 month of purchase)',
      'Claim Warranty',
      unavailable.warranty || isPast('archived'),
    ),
    entry('Replating', '(Applicable after 6 months of purchase)', 'Claim Lifetime Replating', unavailable.replating || isPast('closed')),
    entry('Exchange', '', null, unavailable.exchange),
    entry('Sell', '', null, unavailable.exchange),
  ];
}

export type ShownAction = EligibleReturnType & { amount?: number | string };

const OFFERED_AS: Record<string, string> = { Replating: 'Avail Replating', Repairing: 'Request Repairing' };

/** The row of buttons: every visible action except the cancellation, with its label and amount. */
export function bandOf(actions: EligibleReturnType[], estimate: ExchangeBuyBackEstimate | null): ShownAction[] {
  const amounts: Record<string, ShownAction['amount']> = { Exchange: estimate?.exchange_amount, Sell: estimate?.buy_back_amount };
  return actions
    .filter(({ label, hide }) => label !== CANCEL && !hide)
    .map((entry) =>
      entry.disabled ? entry : { ...entry, label: OFFERED_AS[entry.label] ?? entry.label, amount: amounts[entry.label] || undefined },
    );
}

/** The lines for a claim sheet. Those without the status that the claim needs can't be selected. */
export function claimLines(lines: OrderLineItem[], action: CurrentAction): OrderLineItem[] {
  const needed = CLAIMED_STATUS[action];
  return lines.map((line) => ({ ...line, blackListed: !!line.blackListed || (!!needed && line.item_status !== needed) }));
}

export const eventOf = (action: CurrentAction): string => `${action.toUpperCase().replace(' ', '_')}_BUTTON`;
