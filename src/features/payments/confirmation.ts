/** What the shopper is told of an undecided payment. */
export const STILL_CONFIRMING =
  'Please be patient while we confirm your payment it might take upto 30 mins. If payment is not confirmed and any amount got deducted from ' +
  'your account, it will be refunded within 5-7 business days.';
