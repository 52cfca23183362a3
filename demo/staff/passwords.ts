/*
 * Lists the passwords just as recentPasswords returns them; their age and order are not checked
 * here.
 */
import { hintOf } from '../shoppers/contacts';
import { recentPasswords } from '../shoppers/passwords';
import type { Panel } from './panel';

export const passwordsPanel: Panel = {
  title: 'One-time passwords',
  note: 'Those of the last five minutes, newest first.',
  table: {
    columns: ['To', 'Password', 'Sent at'],
    // The British format gives 24-hour times, such as 14:05:09.
    rows: () => recentPasswords().map(({ contact, code, at }) => [hintOf(contact), code, new Date(at).toLocaleTimeString('en-GB')]),
  },
};
