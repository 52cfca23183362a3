import { randomUUID } from 'node:crypto';

import type { CartWishItem } from '../../src/api/cart';

/** A cart line as the app last sent it. */
type CartRow = { id: string; item: CartWishItem };

/** What a shopper collects, signed in or not. */
export type Lists = {
  cart: CartRow[];
  wishlist: string[];
  viewed: string[];
  waitingFor: string[];
  /** When the last order was placed. Kept here as the offer after it must outlast a guest's account. */
  orderedAt?: number;
};

export const emptyLists = (): Lists => ({ cart: [], wishlist: [], viewed: [], waitingFor: [] });

export function addRow(lists: Lists, item: CartWishItem): CartRow {
  const row = { id: randomUUID(), item };
  lists.cart.push(row);
  return row;
}

export const addOnce = (ids: string[], id: string) => {
  if (!ids.includes(id)) ids.push(id);
};

export function remove<T>(list: T[], fits: (entry: T) => boolean): boolean {
  const index = list.findIndex(fits);
  if (index >= 0) list.splice(index, 1);
  return index >= 0;
}

/** The newest view comes last; the list keeps the last twenty pieces. */
export function view(lists: Lists, id: string) {
  remove(lists.viewed, (seen) => seen === id);
  lists.viewed.push(id);
  lists.viewed.splice(0, lists.viewed.length - 20);
}

const visitors = new Map<string, Lists>();

/** The lists of somebody who has not signed in. */
export function listsOfVisitor(visitor: string): Lists {
  const lists = visitors.get(visitor) ?? emptyLists();
  visitors.set(visitor, lists);
  return lists;
}

/** Moves a visitor's lists into an account. Cart rows keep their ids, so a device can go on changing them. */
export function joinVisitor(visitor: string, lists: Lists) {
  const theirs = visitors.get(visitor);
  if (!theirs || theirs === lists) return;
  visitors.delete(visitor);
  lists.cart.push(...theirs.cart);
  theirs.wishlist.forEach((id) => addOnce(lists.wishlist, id));
  theirs.waitingFor.forEach((id) => addOnce(lists.waitingFor, id));
  theirs.viewed.forEach((id) => view(lists, id));
  Object.assign(theirs, emptyLists());
}
