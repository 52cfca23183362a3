import type { LoveLetter } from '@/records/purchase';
import { parseJson } from '@/utils/json';

/** The message on a gift's card. It is stored and sent as JSON text. */
export type Note = { to: string; body: string; from: string };

export const NO_NOTE: Note = { to: '', body: '', from: '' };

/** Reads a stored message. */
export function noteOf(text: string): Note {
  const written = parseJson<Partial<Record<keyof Note, unknown>>>(text);
  const [to, body, from] = [written?.to, written?.body, written?.from].map((part) => (typeof part === 'string' ? part : ''));
  return { to, body, from };
}

/** The message as JSON text. Empty if nothing is written, so that a deleted message isn't printed. */
export const noteText = ({ to, body, from }: Note): string => (to || body || from ? JSON.stringify({ to, body, from }) : '');

export const letterText = ({ to, body, from, phone }: LoveLetter): string => JSON.stringify({ to, body, from, phone });

/** Whether a message has any text. A line break counts as text. */
export const isWritten = (body: string): boolean => body.replaceAll(' ', '') !== '';

/** The first mistake in a letter; null if it can be sent. */
export function letterFault({ to, body, from, phone }: LoveLetter): string | null {
  if (!isWritten(body)) return 'Please enter a message';
  if (!to.trim()) return 'Please enter a valid recipient name in "To" field.';
  if (!from.trim()) return 'Please enter your name in the "From" field.';
  return /^\d{10}$/.test(phone) ? null : 'Please enter a valid 10-digit phone number';
}
