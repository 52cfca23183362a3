import { entry } from '../lookup';
import { moveOn } from './progress';
import type { Account, Order, OrderLine } from './types';

/** Its parcels arrive, but no courier collects there. */
export const NO_PICKUP = '793001';

/** The tag of an order whose pieces have no warranty. */
export const NO_WARRANTY = 'No_Warranty';

/** A claimed line's status is the kind of claim and one of these. */
export const STAGES = ['requested', 'picked up', 'approved', 'completed'];

/** How a line's claim stands; nothing for a line without one. */
export function claimOn({ item_status }: Pick<OrderLine, 'item_status'>) {
  const [, kind, stage] = /^(return|exchange|replacement|warranty|replating) (.+)$/.exec(item_status) ?? [];
  return kind ? { kind, stage } : undefined;
}

export const openClaims = (order: Order) => order.lines.filter((line) => claimOn(line) && claimOn(line)?.stage !== 'completed');

type Move = (account: Account, order: Order, line: OrderLine, kind: string) => void;

const reach =
  (stage: string): Move =>
  (_account, _order, line, kind) =>
    (line.item_status = `${kind} ${stage}`);

const MOVES: Record<string, Move> = {
  'picked up': reach('picked up'),
  approved: reach('approved'),
  // A return ends in its refund.
  completed: (account, order, line, kind) =>
    kind === 'return' ? claimOn(line) && moveOn(account, order, 'returned') : reach('completed')(account, order, line, kind),
  'turned down': (_account, order, line) => (line.item_status = order.order_status),
};

export const CLAIM_MOVES = Object.keys(MOVES);

/** Moves all open claims of an order. Tells why not, "" when it was done. */
export function moveClaims(account: Account, order: Order, to: string): string {
  const move = entry(MOVES, to);
  if (!move) return `The steps are: ${CLAIM_MOVES.join(', ')}`;
  const open = openClaims(order).map((line) => ({ line, kind: claimOn(line)!.kind }));
  open.forEach(({ line, kind }) => move(account, order, line, kind));
  return open.length ? '' : 'It has no open claim';
}
