import { randomBytes } from 'node:crypto';

import { phoneIn } from './contacts';
import { sendMessage } from './messages';

type Letter = { to: string; from: string; body: string };

const letters = new Map<string, Letter>();

export const findLetter = (id: unknown) => letters.get(String(id));

/** Sends the love letter of an order, which opens by its id. */
export function sendLetter(letter: Record<string, unknown>) {
  const phone = phoneIn(letter.love_note_phone);
  if (!phone || !letter.love_note_body) return;
  const id = randomBytes(9).toString('base64url');
  letters.set(id, { to: String(letter.love_note_starter), from: String(letter.love_note_end), body: String(letter.love_note_body) });
  sendMessage(phone, `A love letter is waiting for you: ${id}`);
}
