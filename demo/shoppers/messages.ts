import { later } from '../later';
import { hintOf } from './contacts';

const LONGEST_WAIT = 2 ** 31 - 1;

/** Prints what a real shop would send by SMS or e-mail. */
export const sendMessage = (to: string, text: string) => console.log(`Message to ${hintOf(to)}: ${text}`);

type Greeting = { to: string; text: string; at: number; link?: string };

/** Love letters and hints, newest first, for the shop's own page. */
export const greetings: Greeting[] = [];

export function sendGreeting(to: string, text: string, link: string) {
  greetings.unshift({ to, text, link, at: Date.now() });
  sendMessage(to, `${text}: ${link}`);
}

/** Sends later, for as long as the shop runs. */
export function scheduleMessage(to: string, text: string, at: number) {
  greetings.unshift({ to, text, at });
  const wait = Math.max(at - Date.now(), 0);
  if (wait <= LONGEST_WAIT) later(wait, () => sendMessage(to, text));
}
