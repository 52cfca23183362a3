/*
 * Checks the loyalty rules with fixed times and small tables of input and expected output. Most
 * rows sit on an edge, such as a milestone just reached, a missing amount or a date that can't be
 * read.
 */
import { checkClaimStatus, closestOffer, getOneYearFromCreationDate, segmentFill, shopMoreMessage, sortCards, splitOrdinal } from './rules';

const HOUR = 3_600_000;

test('cards are ready when scratched and unlocked, and a reward that the catalogue lacks gives none', () => {
  const grant = (id: number, more: object) => ({ id, reward_id: 1, created_at: 1, claim_timestamp: 1, scratched: true, ...more });
  // With the clock at 500, the first grant is unscratched and the third unlocks only at 900, so
  // both wait. The fourth has the text "1" as its reward id, which doesn't strictly equal the
  // number 1, and the null entry is dropped.
  const granted = [grant(1, { scratched: false }), grant(2, {}), grant(3, { claim_timestamp: 900 }), grant(4, { reward_id: '1' }), null as never];
  const { ready, waiting } = sortCards([{ id: 1 }], granted, 500);
  expect([ready, waiting].map((cards) => cards.map(({ userReward }) => userReward?.id))).toEqual([[2], [1, 3]]);
});

// A milestone equal to the progress no longer counts as ahead: at 10000 the next is 150000.4, and
// the 140000.4 left is printed in whole rupees.
test.each([
  [0, [25000, 10000], 'Shop for ₹10,000 more to win next jackpot'],
  [10000, [10000, 150000.4], 'Shop for ₹1,40,000 more to win next jackpot'],
  [25000, [10000, undefined, 25000], 'More jackpot’s coming soon'],
  [500, [], ''],
])('with orders of %d and milestones %j the box says “%s”', (progress, milestones, message) => {
  expect(
    shopMoreMessage(
      closestOffer(
        progress,
        milestones.map((milestone) => ({ milestone })),
      ),
    ),
  ).toBe(message);
});

// An upper value of 0 is replaced by 200000, so 50000 fills a quarter. Equal ends can't be divided
// and give only 0 or 1.
test.each([
  [15000, 0, 10000, 1],
  [15000, 10000, 25000, 1 / 3],
  [15000, 25000, 50000, 0],
  [50000, 0, 0, 0.25],
  [10000, 10000, 10000, 1],
  [9999, 10000, 10000, 0],
])('%d on the way from %d to %d fills %d', (progress, lower, upper, fill) => expect(segmentFill(progress, lower, upper)).toBeCloseTo(fill));

test.each([
  ['3rd', ['3', 'rd']],
  ['The 21st2', ['21', 'st']],
  [12, ['12', '']],
  [undefined, ['', '']],
])('the stage %j is split into %j', (title, parts) => expect(splitOrdinal(title)).toEqual(parts));

// 36 hours are 1.5 days and round up to 2. Past dates stop at 0, and unreadable ones become 0 too.
test.each([
  [36 * HOUR, 2],
  [String(20 * HOUR), 1],
  [-30 * HOUR, 0],
  [null, 0],
  ['soon', 0],
])('a claim date of %j is %d days away', (date, days) => expect(checkClaimStatus(date, 0)).toBe(days));

test('a coupon is reported to last a calendar year', () => {
  // 29 February has no match in 2025, so the date rolls over to 1 March.
  expect(getOneYearFromCreationDate(String(new Date(2024, 1, 29, 9).getTime()))).toBe(new Date(2025, 2, 1, 9).toLocaleString());
  expect(getOneYearFromCreationDate(null)).toBe('NA');
});
