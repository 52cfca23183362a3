import { withTimeout } from '@/utils/withTimeout';

/** Some events first ask the shop about the order's coupon, which takes seconds on a poor line. */
const PATIENCE_MS = 15_000;

let reports: Promise<unknown> = Promise.resolve();

/**
 * The campaign service books an event on whoever is signed in there when it arrives, and a guest is signed out as soon as
 * her order exists. So that sign-out waits for the order's events.
 */
export const orderReports = {
  add: (sent: Promise<unknown>) => void (reports = Promise.allSettled([reports, sent])),

  /** Ends once they are told, after fifteen seconds at most. */
  told: (): Promise<unknown> => withTimeout(PATIENCE_MS, reports),
};
