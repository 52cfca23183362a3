import { hintOf } from './contacts';

const LONGEST_WAIT = 2 ** 31 - 1;

/** What the shop sends by SMS or e-mail is printed here. */
export const sendMessage = (to: string, text: string) => console.log(`Message to ${hintOf(to)}: ${text}`);

/** Sends later, for as long as the shop runs. */
export function scheduleMessage(to: string, text: string, at: number) {
  const wait = Math.max(at - Date.now(), 0);
  if (wait <= LONGEST_WAIT) setTimeout(sendMessage, wait, to, text).unref();
}
