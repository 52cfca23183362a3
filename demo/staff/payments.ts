/*
 * Shows ten payments, switches the set of gateways, and settles a payment that is still unpaid.
 * The chosen set is written to the shared gateways object, while settle returns the payment whose
 * status tells what the money did.
 */
import { GATEWAY_SETS, gateways } from '../content/gateways';
import { ok, refuse } from '../http';
import { paymentsAtGateways, settle } from '../shoppers/payments';
import type { Panel } from './panel';

const SHOWN = 10;
const short = (id: string) => id.slice(0, 8);
/**
 * Cancelled payments are included so that staff can also let money arrive too late.
 */
const unpaid = () => paymentsAtGateways().filter(({ status }) => status === 'pending' || status === 'cancelled');

export const paymentsPanel: Panel = {
  title: 'Payments',
  note: 'The app asks for the set of gateways whenever the cart opens. Money for a cancelled payment orders nothing.',
  table: {
    columns: ['Payment', 'Gateway', 'For', 'Rupees', 'Status', 'Order'],
    rows: () =>
      paymentsAtGateways()
        .slice(0, SHOWN)
        .map(({ id, gateway, type, amount, status, order_name }) => [
          short(id),
          gateway,
          type,
          amount,
          status === 'processing' ? 'paid' : status,
          order_name,
        ]),
  },
  actions: {
    use: {
      button: 'Use this set',
      fields: [{ name: 'set', label: 'Gateways', choices: () => [...new Set([gateways.set, ...GATEWAY_SETS])] }],
      // The choices start with the current set, so the page preselects it; the Set removes its
      // second mention.
      run({ set }) {
        // A request can carry any text, whatever the page offers, so the name is checked before it
        // is stored.
        if (!GATEWAY_SETS.includes(set)) return refuse(`The sets are ${GATEWAY_SETS.join(' and ')}`);
        gateways.set = set;
        return ok(null, `Cards, banks and wallets now go through ${set}`);
      },
    },
    capture: {
      button: 'Let the money arrive',
      fields: [{ name: 'payment', label: 'Payment', choices: () => unpaid().map(({ id }) => short(id)) }],
      run({ payment }) {
        // Shortening both sides accepts a full id as well as the eight characters that the page
        // shows. Without a match settle gets undefined.
        const paid = settle(unpaid().find(({ id }) => short(id) === short(payment))?.id, 'paid');
        if (!paid) return refuse('No such payment is waiting');
        // The trim removes the space that an empty order name would leave after "Paid".
        return ok(null, paid.status === 'processing' ? `Paid ${paid.order_name}`.trim() : `It bought nothing: ${paid.status}`);
      },
    },
  },
};
