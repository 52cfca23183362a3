/*
 * Shows the staff the open claims of all shoppers and lets them move a claim on or bar an order
 * from warranty. Both actions get an order's name from the form and look up the order with its
 * account through `find`. The table and the choices are worked out from the accounts at each call,
 * so they follow every change.
 */
import { ok, refuse } from '../http';
import { allAccounts } from '../shoppers/accounts';
import { CLAIM_MOVES, moveClaims, NO_PICKUP, NO_WARRANTY, openClaims } from '../shoppers/claims';
import { findOrderByName } from '../shoppers/orders';
import type { Order } from '../shoppers/types';
import type { Panel } from './panel';

/**
 * The highest id comes first. `flatMap` makes a new array, so sorting it leaves the accounts' own
 * lists in their order.
 */
const orders = () =>
  allAccounts()
    .flatMap((account) => account.orders)
    .sort((a, b) => b.id - a.id);

/**
 * Returns a function, so the choices are filtered anew each time. An empty array adds nothing,
 * which drops the orders that don't fit.
 */
const namesOf = (isOffered: (order: Order) => boolean) => () => orders().flatMap((order) => (isOffered(order) ? order.name : []));

/**
 * An order doesn't name its owner, so the accounts are searched for the one that has it. The `!`
 * holds because the same lookup has just succeeded.
 */
function find(name: string) {
  const account = allAccounts().find((one) => findOrderByName(one, name));
  return account && { account, order: findOrderByName(account, name)! };
}

export const claimsPanel: Panel = {
  title: 'Claims',
  note: `A completed return waits for its refund; a piece whose claim is turned down can be claimed again. Nothing is collected from ${NO_PICKUP}.`,
  table: {
    columns: ['Order', 'Piece', 'Status', 'Reason', 'Photos'],
    // One row for each claimed piece: an order with two open claims appears twice.
    rows: () =>
      orders().flatMap((order) =>
        openClaims(order).map(({ title, item_status, claim }) => [order.name, title, item_status, claim?.reason ?? '', claim?.photos ?? 0]),
      ),
  },
  actions: {
    move: {
      button: 'Move the claim on',
      fields: [
        { name: 'order', label: 'Order', choices: namesOf((order) => openClaims(order).length > 0) },
        { name: 'to', label: 'It is now', choices: () => CLAIM_MOVES },
      ],
      // `moveClaims` answers with the reason for a refusal, or with nothing when the claim has
      // moved. An unknown order takes the same way out, with a reason of its own.
      run({ order: name, to }) {
        const found = find(name);
        const refusal = found ? moveClaims(found.account, found.order, to) : 'There is no such order';
        return refusal ? refuse(refusal) : ok(null, `The claim on ${name} is now ${to}`);
      },
    },
    bar: {
      button: 'Bar it from warranty',
      fields: [
        { name: 'order', label: 'Order', choices: namesOf(({ order_status, tags }) => order_status === 'archived' && !tags.includes(NO_WARRANTY)) },
      ],
      // The tag is the whole of the bar. It also takes the order out of this action's choices.
      run({ order: name }) {
        const order = find(name)?.order;
        order?.tags.push(NO_WARRANTY);
        return order ? ok(null, `${order.name} has no warranty now`) : refuse('There is no such order');
      },
    },
  },
};
