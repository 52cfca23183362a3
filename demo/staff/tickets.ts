/*
 * Lists the first 50 support tickets in the order of the shared array; staff can only read them,
 * as there are no actions.
 */
import { hintOf } from '../shoppers/contacts';
import { tickets } from '../shoppers/tickets';
import type { Panel } from './panel';

const SHOWN = 50;

export const ticketsPanel: Panel = {
  title: 'Support tickets',
  table: {
    columns: ['Ticket', 'From', 'Issue', 'Description'],
    rows: () => tickets.slice(0, SHOWN).map(({ id, from, title, details }) => [id, hintOf(from), title, details]),
  },
};
