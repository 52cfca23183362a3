import { withTimeout } from '@/utils/withTimeout';

/** Some events need a request to the backend first, which can take seconds on a poor connection. */
const TIMEOUT_MS = 15_000;

let reports: Promise<unknown> = Promise.resolve();

/**
 * The events of a new order. The campaign service credits an event to whoever is signed in when it arrives, and a guest
 * is signed out as soon as her order exists. So the sign-out first waits for these events.
 */
export const orderReports = {
  add: (sent: Promise<unknown>) => void (reports = Promise.allSettled([reports, sent])),

  /** Resolves when all events are sent, or after 15 seconds. */
  allSent: (): Promise<unknown> => withTimeout(TIMEOUT_MS, reports),
};
