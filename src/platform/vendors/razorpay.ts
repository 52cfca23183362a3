import { record } from './record';

/** Razorpay: card, UPI and net-banking payments. */
export const razorpay = {
  init: (_keyId: string) => record('razorpay', 'init'),
};
