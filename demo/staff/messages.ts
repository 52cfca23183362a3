/*
 * Lists the first 50 greetings in the order in which the shared array holds them.
 */
import { hintOf } from '../shoppers/contacts';
import { greetings } from '../shoppers/messages';
import type { Panel } from './panel';

const SHOWN = 50;

export const messagesPanel: Panel = {
  title: 'Letters and hints',
  note: 'A love letter goes out as soon as its order is placed, a hint on its day.',
  table: {
    columns: ['To', 'Message', 'Day', 'Link'],
    // The first ten characters of the ISO text are the day in UTC.
    rows: () =>
      greetings.slice(0, SHOWN).map(({ to, text, at, link }) => [hintOf(to), text, new Date(at).toISOString().slice(0, 10), link ? { link } : '']),
  },
};
