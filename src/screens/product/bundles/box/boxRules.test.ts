/*
 * Checks the rules for adding and removing units and for the minimum value of a box, using plain
 * entries without a page or a server.
 */
import type { CartItem } from '@/records';
import { shortfallOf, singleUnits, withoutUnit, withUnit } from './boxRules';

/**
 * The price may be a string, which the test of the missing amount uses.
 */
const piece = (id: string, variant: string, quantity = 1, price: number | string = 500): CartItem => ({
  id,
  quantity,
  variant: { id: variant, price },
});
const [single, pair, ring] = [piece('anklet', 'single'), piece('anklet', 'pair'), piece('ring', '12')];
const twoSingles = piece('anklet', 'single', 2);

// Columns after the name: entries, added piece, its stock, max_prod, and the new entries or the
// start of the refusal. An undefined max_prod means no limit. In the last row both limits are
// reached, which fixes their order.
test.each([
  ['adding a product again raises its entry', [single, ring], single, 5, undefined, [twoSingles, ring]],
  ['one variant’s stock does not hold back another', [twoSingles], pair, 2, undefined, [twoSingles, pair]],
  ['nor is it oversold behind another', [single, piece('anklet', 'pair', 2)], pair, 2, undefined, expect.stringMatching(/^Only 2 /)],
  ['units count, not entries', [twoSingles], ring, 5, 2, expect.stringMatching(/^Max products/)],
  ['a box with a maximum of 0 takes nothing', [], ring, 5, 0, expect.stringMatching(/^Max products/)],
  ['the message about the stock comes before that about the maximum', [twoSingles], single, 2, 2, expect.stringMatching(/^Only 2 /)],
])('%s', (_, entries, added, stock, max_prod, expected) => {
  expect(withUnit(entries, added, stock, { max_prod })).toEqual(expected);
});

test('a removal takes one unit of that variant', () => {
  expect(withoutUnit([twoSingles, pair], single)).toEqual([single, pair]);
  expect(withoutUnit([twoSingles, pair], pair)).toEqual([twoSingles]);
});

test('the amount missing to the minimum keeps its paise', () => {
  // Two at 574.3 make 1148.6. The default minimum of 1299 leaves 150.4 missing, and a minimum of
  // 1000 is exceeded, which gives 0 and not a negative amount.
  const units = singleUnits([piece('ring', '12', 2, '574.3')]);
  expect([shortfallOf(units, {}), shortfallOf(units, { mov_amount: 1000 })]).toEqual([150.4, 0]);
});
