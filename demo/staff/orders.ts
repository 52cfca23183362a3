/*
 * Shows the latest orders of all accounts and moves one to another step. The table and the choices
 * both come from newestFirst, but only the table stops at 20, so older orders can still be moved.
 */
import { ok, refuse } from '../http';
import { allAccounts } from '../shoppers/accounts';
import { findOrderByName } from '../shoppers/orders';
import { applyStep, STEP_NAMES } from '../shoppers/progress';
import { rupees } from '../wording';
import type { Panel } from './panel';

const SHOWN = 20;

/**
 * Keeps the account beside each order, as a row needs its profile. flatMap builds a new array, so
 * the sorting leaves the accounts' own lists as they are.
 */
const newestFirst = () =>
  allAccounts()
    .flatMap((account) => account.orders.map((order) => ({ account, order })))
    .sort((a, b) => b.order.id - a.order.id);

export const ordersPanel: Panel = {
  title: 'Orders',
  note: 'Delivery credits the cashback. A month later the warranty begins, after six re-plating. A returned piece waits for its refund to be claimed.',
  table: {
    columns: ['Order', 'Shopper', 'Total', 'Status'],
    rows: () =>
      newestFirst()
        .slice(0, SHOWN)
        .map(({ account: { profile }, order: { name, lines, total_amount } }) => [
          name,
          profile.phone ?? profile.email ?? '',
          rupees(total_amount),
          [...new Set(lines.map(({ item_status }) => item_status))].join(', '),
        ]),
  },
  actions: {
    move: {
      button: 'Move it on',
      fields: [
        { name: 'order', label: 'Order', choices: () => newestFirst().map(({ order }) => order.name) },
        { name: 'to', label: 'It is now', choices: () => STEP_NAMES },
      ],
      run({ order: name, to }) {
        // applyStep needs the owner as well as the order, so the account is looked up first. If
        // none has the order, both stay undefined and the action refuses.
        const account = allAccounts().find((one) => findOrderByName(one, name));
        const order = account && findOrderByName(account, name);
        if (!order) return refuse('There is no such order');
        // A text from applyStep is the reason for a refusal; an empty result means that the step
        // was taken.
        const refusal = applyStep(account, order, to);
        return refusal ? refuse(refusal) : ok(null, `${order.name} is now ${to}`);
      },
    },
  },
};
