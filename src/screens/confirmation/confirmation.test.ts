/*
 * Checks how long an offer lasts, first from its answer and then from the scratch, and that an
 * answer without products gives no offer.
 */
import { offerOf, scratchedOfferEnd } from './afterSell';

const MINUTE = 60_000;

// The number 0 is falsy and takes the default, while the string '0' is truthy and gives 0 minutes.
test.each([
  [undefined, 1, 3],
  [0, 1, 3],
  ['0', 0, 0],
  ['5', 5, 5],
  [2.5, 2, 2],
  ['soon', 1, 3],
])('an offer of %p minutes lasts %i from its answer and %i from the scratch', (timeout, listed, scratched) => {
  const offer = offerOf({ timeout, products: [] }, 1000);
  expect(offer?.timeout).toBe(1000 + listed * MINUTE);
  expect(offer && scratchedOfferEnd(offer, 9000)).toBe(9000 + scratched * MINUTE);
});

test('an answer without products is no offer', () => expect(offerOf({ title: 'Soon' }, 0)).toBeNull());
