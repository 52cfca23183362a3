import type { CartWishRow } from '@/api/cart';
import type { CartItem, Id } from '@/records';
import { makeRandomId } from '@/utils/randomId';
import { isSameLine, MOST_PER_LINE, parseItem } from './lines';
import type { Kept } from './storedList';

/** The stored cart: its lines, and the removed ones that the server may still have. */
export type KeptCart = Kept<CartItem>;

export const isUnsent = (line: CartItem): boolean => !line.row_id || line.unsent === true;

const isSameForServer = (a: CartItem, b: CartItem) => JSON.stringify(parseItem(a)) === JSON.stringify(parseItem(b));

const repeats = (a: CartItem, b: CartItem) => a.variant?.id === b.variant?.id && isSameLine(a, b);

const withUnsent = ({ unsent, ...line }: CartItem, isSo: boolean): CartItem => (isSo ? { ...line, unsent: true } : line);

const withoutRow = ({ row_id, ...line }: CartItem): CartItem => line;

export const withLineId = (line: CartItem): CartItem => (line.line_id ? line : { ...line, line_id: makeRandomId(12) });

/** Merges two lines that became the same piece when the variant of one was changed. */
function withoutRepeats(lines: CartItem[]): CartItem[] {
  const merged: CartItem[] = [];
  for (const line of lines) {
    const at = merged.findIndex((other) => repeats(other, line));
    if (at < 0) merged.push(line);
    else merged[at] = { ...merged[at], quantity: Math.min(merged[at].quantity + line.quantity, MOST_PER_LINE) };
  }
  return merged;
}

/** The cart with its new lines. What the server must still learn is marked as unsent or listed as removed. */
export function withLines({ items: before, removed }: KeptCart, lines: CartItem[]): KeptCart {
  const unclaimed = new Map(before.map((line) => [line.line_id, line]));
  const items = withoutRepeats(lines).map((line) => {
    const old = unclaimed.get(line.line_id);
    unclaimed.delete(line.line_id);
    if (!old) return withLineId(withoutRow({ ...line, line_id: undefined }));
    return old === line ? line : withUnsent({ ...line, row_id: old.row_id }, old.unsent === true || !isSameForServer(old, line));
  });
  // A line without a `row_id` may be on the server all the same, if the answer to its upload was lost. That row can only be
  // recognised by its contents. So if the contents have changed, the old ones count as removed.
  const gone = before.filter((old) => !items.some((line) => line.line_id === old.line_id && (old.row_id || repeats(line, old))));
  return { items, removed: [...removed, ...gone] };
}

/** The cart after the server has stored `sent` in this row. The line may have changed again meanwhile, or been removed. */
export function withSentLine({ items, removed }: KeptCart, sent: CartItem, row_id: Id): KeptCart {
  const isIt = ({ line_id }: CartItem) => line_id === sent.line_id;
  const others = removed.filter((line) => !isIt(line));
  return {
    items: items.map((line) => (isIt(line) ? withUnsent({ ...line, row_id }, !isSameForServer(line, sent)) : line)),
    removed: items.some(isIt) ? others : [...others, { ...sent, row_id }],
  };
}

export const withAllUnsent = ({ items, removed }: KeptCart): KeptCart => ({
  items: items.map((line) => withUnsent(withLineId(line), true)),
  removed,
});

/**
 * The cart as it goes along to another account. A removed line that the server may have without a known row isn't looked for there: the
 * same piece in that account isn't hers to remove.
 */
export function withAllJoining(kept: KeptCart): KeptCart {
  const { items, removed } = withAllUnsent(kept);
  return { items: items.map((line) => ({ ...line, joining: true })), removed: removed.filter(({ row_id }) => row_id) };
}

/** The line for a server's row. The device's line counts if it has unsent changes, else the row plus the two fields that only the device stores. */
const lineOf = (row: CartItem, own?: CartItem): CartItem =>
  own && isUnsent(own) ? { ...own, row_id: row.row_id, unsent: true } : { ...row, line_id: own?.line_id, isSelected: own?.isSelected };

const withoutJoining = ({ joining, ...line }: CartItem): CartItem => line;

/** After a sign-in the larger number of a piece counts: that of the account, or the one that she had in the cart before. */
function joined(line: CartItem, stored: CartItem[], theirs: CartItem[]): CartItem {
  const own = stored.find(({ line_id }) => line_id === line.line_id);
  if (!own?.joining) return line;
  const quantity = Math.max(...[own, ...theirs.filter((row) => repeats(row, line))].map((same) => same.quantity || 1));
  return quantity === line.quantity ? line : withUnsent({ ...line, quantity }, true);
}

/** Turns the server's rows into the cart, without duplicates. The shopper's unsent changes are kept. */
export function withServerRows({ items: stored, removed: wereRemoved }: KeptCart, rows: CartWishRow[]): KeptCart {
  const theirs = rows.filter((row) => row?.item?.id).map((row) => ({ ...row.item, row_id: row.id }) as CartItem);
  const held = theirs.flatMap((row) => stored.filter(({ row_id }) => row_id === row.row_id).map((own) => lineOf(row, own)));
  const rowless = stored.filter((line) => !held.some(({ row_id }) => row_id === line.row_id));

  /** The line for a row that the device doesn't know. A duplicate of a known row gives none: it is left over from a lost answer. */
  function lineOfOther(row: CartItem): CartItem | undefined {
    const wasRemoved = wereRemoved.some((line) => (line.row_id ? line.row_id === row.row_id : repeats(line, row)));
    if (wasRemoved || held.some((line) => repeats(line, row))) return undefined;
    return lineOf(
      row,
      rowless.find((line) => repeats(line, row)),
    );
  }

  const items: CartItem[] = [];
  const removed: CartItem[] = [];
  const isListed = (line: CartItem) => items.some((other) => repeats(other, line));
  for (const row of theirs) {
    const line = held.find(({ row_id }) => row_id === row.row_id) ?? lineOfOther(row);
    if (line && !isListed(line)) items.push(line);
    else removed.push(row);
  }
  const missing = rowless.filter((line) => isUnsent(line) && !isListed(line)).map(withoutRow);
  return { items: [...items.map((line) => joined(line, stored, theirs)), ...missing].map((line) => withLineId(withoutJoining(line))), removed };
}
