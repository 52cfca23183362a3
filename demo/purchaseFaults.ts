// For tests in which something goes wrong at any request of a purchase. They run the app with Jest's fake timers.

import { act } from '@testing-library/react-native';
import { Alert } from 'react-native';

export const HOUR = 3600_000;

/** Advances the clock. */
export const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** Advances the clock until `isOver`. `eachSecond` does what the shopper does meanwhile. */
export async function until(isOver: () => boolean, eachSecond = () => {}) {
  for (let waited = 0; !isOver(); waited += 1000) {
    if (waited > HOUR) throw new Error('This never ends');
    await pass(1000);
    eachSecond();
  }
}

/** Advances the clock by a second, in which the work can end. */
export async function afterOneSecond<Value>(work: Promise<Value>): Promise<Value> {
  await pass(1000);
  return work;
}

/** If the app asks her something, such as whether to pay again, a cautious shopper presses the button that changes nothing. */
let isCautious = false;
let wasAsked = false;

type Toasts = { registerToastFunction(show: (message: string) => void): void };

/** Passes the text of each toast and dialog to `onMessage`, and presses a button of each dialog. */
export function readMessages({ registerToastFunction }: Toasts, onMessage: (text: string) => void) {
  registerToastFunction((message) => void (message && onMessage(message)));
  jest.spyOn(Alert, 'alert').mockImplementation((title, message, buttons = []) => {
    onMessage(`${title} ${message}`);
    const isQuestion = buttons.length > 1;
    wasAsked ||= isQuestion;
    const pressed = isQuestion ? buttons.find(({ style }) => (style === 'cancel') === isCautious) : buttons[0];
    pressed?.onPress?.();
  });
}

/**
 * Runs a purchase without a fault, and then with one at each of its requests. Where the shopper was asked something, it runs
 * again with her other answer. Returns everything that went wrong.
 */
export async function failAtEachRequest(buy: (at?: number) => Promise<{ requests: string[]; faults: string }>): Promise<string[]> {
  const found: string[] = [];
  async function run(when: string, at?: number) {
    wasAsked = isCautious = false;
    const first = await buy(at);
    if (first.faults) found.push(`${when}: ${first.faults}`);
    if (!wasAsked) return first;
    isCautious = true;
    const { faults } = await buy(at);
    if (faults) found.push(`${when}, and she is cautious: ${faults}`);
    return first;
  }
  const { requests } = await run('without a fault');
  for (const [at, name] of requests.entries()) {
    // While the app polls, the same request is repeated many times. Two of them are enough.
    if (name !== requests[at - 1] || name !== requests[at - 2]) await run(`${at} ${name}`, at);
  }
  return found;
}
