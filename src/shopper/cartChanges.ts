import type { CartWishRow } from '@/api/cart';
import type { CartItem, Id } from '@/records';
import { makeRandomId } from '@/utils/randomId';
import { isSameLine, MOST_PER_LINE, parseItem } from './lines';
import type { Kept } from './storedList';

/** What the device remembers about each change of the cart until the server has it. */
export type KeptCart = Kept<CartItem>;

export const isUnsent = (line: CartItem): boolean => !line.row_id || line.unsent === true;

const isSameForServer = (a: CartItem, b: CartItem) => JSON.stringify(parseItem(a)) === JSON.stringify(parseItem(b));

const repeats = (a: CartItem, b: CartItem) => a.variant?.id === b.variant?.id && isSameLine(a, b);

const withUnsent = ({ unsent, ...line }: CartItem, isSo: boolean): CartItem => (isSo ? { ...line, unsent: true } : line);

const withoutRow = ({ row_id, ...line }: CartItem): CartItem => line;

export const withLineId = (line: CartItem): CartItem => (line.line_id ? line : { ...line, line_id: makeRandomId(12) });

/** A line that took the variant of another one joins it. */
function eachOnce(lines: CartItem[]): CartItem[] {
  const joined: CartItem[] = [];
  for (const line of lines) {
    const at = joined.findIndex((other) => repeats(other, line));
    if (at < 0) joined.push(line);
    else joined[at] = { ...joined[at], quantity: Math.min(joined[at].quantity + line.quantity, MOST_PER_LINE) };
  }
  return joined;
}

/** The cart with these lines, and with a note of all that the server must learn about them. */
export function withLines({ items: before, removed }: KeptCart, lines: CartItem[]): KeptCart {
  const unclaimed = new Map(before.map((line) => [line.line_id, line]));
  const items = eachOnce(lines).map((line) => {
    const old = unclaimed.get(line.line_id);
    unclaimed.delete(line.line_id);
    if (!old) return withLineId(withoutRow({ ...line, line_id: undefined }));
    return old === line ? line : withUnsent({ ...line, row_id: old.row_id }, old.unsent === true || !isSameForServer(old, line));
  });
  // A line without a row may have one all the same, whose answer was lost: that row is only known by what it holds.
  const gone = before.filter((old) => !items.some((line) => line.line_id === old.line_id && (old.row_id || repeats(line, old))));
  return { items, removed: [...removed, ...gone] };
}

/** The server now holds `sent` in this row. Meanwhile the line may have changed again, or left the cart. */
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

/** A row as a line: the device's own where that is newer, else the server's with the two fields that it doesn't keep. */
const lineOf = (row: CartItem, own?: CartItem): CartItem =>
  own && isUnsent(own) ? { ...own, row_id: row.row_id, unsent: true } : { ...row, line_id: own?.line_id, isSelected: own?.isSelected };

/** The server's rows as the cart, each piece once. What the shopper did and the server hasn't learnt yet still holds. */
export function withServerRows({ items: stored, removed: wereRemoved }: KeptCart, rows: CartWishRow[]): KeptCart {
  const theirs = rows.filter((row) => row?.item?.id).map((row) => ({ ...row.item, row_id: row.id }) as CartItem);
  const held = theirs.flatMap((row) => stored.filter(({ row_id }) => row_id === row.row_id).map((own) => lineOf(row, own)));
  const rowless = stored.filter((line) => !held.some(({ row_id }) => row_id === line.row_id));

  /** Of two rows of one piece the device's own counts: the other is left from an answer that was lost. */
  function lineOfOther(row: CartItem): CartItem | undefined {
    const wasRemoved = wereRemoved.some((line) => (line.row_id ? line.row_id === row.row_id : repeats(line, row)));
    if (wasRemoved || held.some((line) => repeats(line, row))) return undefined;
    return lineOf(row, rowless.find((line) => repeats(line, row)));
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
  return { items: [...items, ...missing].map(withLineId), removed };
}
