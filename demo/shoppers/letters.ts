/*
 * Keeps love letters in memory under random ids and messages each recipient a link with the id, by
 * which the letter can be looked up later.
 */
import { randomBytes } from 'node:crypto';

import { phoneIn } from './contacts';
import { sendGreeting } from './messages';

type Letter = { to: string; from: string; body: string };

/**
 * Lives only as long as the process: after a restart, links sent earlier find no letter.
 */
const letters = new Map<string, Letter>();

export const findLetter = (id: unknown) => letters.get(String(id));

/** Sends the love letter of an order. It opens at a link with its id. */
export function sendLetter(letter: Record<string, unknown>) {
  const phone = phoneIn(letter.love_note_phone);
  if (!phone || !letter.love_note_body) return;
  const id = randomBytes(9).toString('base64url');
  letters.set(id, { to: String(letter.love_note_starter), from: String(letter.love_note_end), body: String(letter.love_note_body) });
  sendGreeting(phone, `A love letter from ${letter.love_note_end} is waiting for you`, `${process.env.DEMO_SHOP_ADDRESS ?? ''}/shared?ll_id=${id}`);
}
