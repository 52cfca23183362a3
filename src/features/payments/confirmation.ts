/** Shown while it is unknown whether a payment has succeeded. */
export const STILL_CONFIRMING =
  'Please be patient while we confirm your payment it might take upto 30 mins. If payment is not confirmed and any amount got deducted from ' +
  'your account, it will be refunded within 5-7 business days.';
