import { randomInt } from 'node:crypto';

import { hintOf } from './contacts';

const LIFE = 5 * 60 * 1000;
const TRIES = 5;
const SENDS = 5;
const WINDOW = 10 * 60 * 1000;

type Sent = { code: string; at: number; tries: number; sends: number[] };

/** One-time passwords: six random digits, valid for five minutes and a few wrong guesses. */
export class Passwords {
  private readonly sent = new Map<string, Sent>();

  /** A new password in place of an earlier one, or null after too many in a row. */
  send(who: string, now = Date.now()): string | null {
    const sends = (this.sent.get(who)?.sends ?? []).filter((at) => at > now - WINDOW);
    if (sends.length >= SENDS) return null;
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    this.sent.set(who, { code, at: now, tries: 0, sends: [...sends, now] });
    return code;
  }

  /** True for the right password, which can be used only once. */
  check(who: string, code: unknown, now = Date.now()): boolean {
    const sent = this.sent.get(who);
    if (!sent || now - sent.at > LIFE || sent.tries >= TRIES) return false;
    if (sent.code !== code) {
      sent.tries += 1;
      return false;
    }
    this.sent.delete(who);
    return true;
  }
}

const passwords = new Passwords();
const latest = new Map<string, { contact: string; code: string; at: number }>();

/** Prints the password instead of sending it. With `purpose`, a password for the sign-in can't be used for anything else. */
export function sendPassword(contact: string, purpose = 'sign-in'): boolean {
  const code = passwords.send(`${purpose} ${contact}`);
  if (code === null) return false;
  latest.set(contact, { contact, code, at: Date.now() });
  console.log(`One-time password for ${hintOf(contact)}: ${code}`);
  return true;
}

export const checkPassword = (contact: string, code: unknown, purpose = 'sign-in') => passwords.check(`${purpose} ${contact}`, code);

/** For tests, which can't read what the server prints. */
export const latestPassword = (contact: string) => latest.get(contact)?.code;

/** For the shop's own page, newest first. */
export const recentPasswords = () => [...latest.values()].filter(({ at }) => Date.now() - at <= LIFE).sort((a, b) => b.at - a.at);
