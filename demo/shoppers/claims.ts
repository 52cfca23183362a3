import { entry } from '../lookup';
import { applyStep } from './progress';
import type { Account, Order, OrderLine } from './types';

/** A pincode to which parcels are delivered, but where none are collected. */
export const NO_PICKUP = '793001';

/** The tag of an order whose pieces have no warranty. */
export const NO_WARRANTY = 'No_Warranty';

/** The status of a claimed line is the kind of claim and one of these, as "return approved". */
export const STAGES = ['requested', 'picked up', 'approved', 'completed'];

/** The kind and stage of a line's claim. Undefined for a line without one. */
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
    kind === 'return' ? claimOn(line) && applyStep(account, order, 'returned') : reach('completed')(account, order, line, kind),
  'turned down': (_account, order, line) => (line.item_status = order.order_status),
};

export const CLAIM_MOVES = Object.keys(MOVES);

/** Changes the stage of all open claims of an order. Returns the reason if that isn't possible, else "". */
export function moveClaims(account: Account, order: Order, to: string): string {
  const move = entry(MOVES, to);
  if (!move) return `The steps are: ${CLAIM_MOVES.join(', ')}`;
  const open = openClaims(order).map((line) => ({ line, kind: claimOn(line)!.kind }));
  open.forEach(({ line, kind }) => move(account, order, line, kind));
  return open.length ? '' : 'It has no open claim';
}
