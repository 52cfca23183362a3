import type { LoveLetter } from '@/records/purchase';
import { parseJson } from '@/utils/json';

/** What is written on a gift's card. It travels as JSON text. */
export type Note = { to: string; body: string; from: string };

export const NO_NOTE: Note = { to: '', body: '', from: '' };

/** The server writes "-" for an empty part; three of them are no message. */
export function noteOf(text: string): Note {
  const written = parseJson<Partial<Record<keyof Note, unknown>>>(text);
  const [to, body, from] = [written?.to, written?.body, written?.from].map((part) => (typeof part === 'string' ? part : ''));
  return [to, body, from].every((part) => part === '-') ? NO_NOTE : { to, body, from };
}

/** Empty when nothing is written, so that a deleted message is not printed. */
export const noteText = ({ to, body, from }: Note): string => (to || body || from ? JSON.stringify({ to, body, from }) : '');

export const letterText = ({ to, body, from, phone }: LoveLetter): string => JSON.stringify({ to, body, from, phone });

/** A line break counts as something. */
export const isWritten = (body: string): boolean => body.replaceAll(' ', '') !== '';

/** The first thing that keeps a letter from being sent. */
export function letterFault({ to, body, from, phone }: LoveLetter): string | null {
  if (!isWritten(body)) return 'Please enter a message';
  if (!to.trim()) return 'Please enter a valid recipient name in "To" field.';
  if (!from.trim()) return 'Please enter your name in the "From" field.';
  return /^\d{10}$/.test(phone) ? null : 'Please enter a valid 10-digit phone number';
}
