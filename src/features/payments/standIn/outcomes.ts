/** How a tester can end a payment: the value for the demo shop, the button's label, and the explanation below it. */
export const OUTCOMES = [
  ['paid', 'Pay', 'The money arrives at once'],
  ['failed', 'Refuse', 'The bank says no'],
  ['pending', 'Leave pending', 'The bank never answers'],
  ['late', 'Pay late', 'The money arrives after the app has stopped waiting'],
  ['cancel', 'Cancel', 'You leave without paying'],
] as const;

export type Outcome = (typeof OUTCOMES)[number][0];
