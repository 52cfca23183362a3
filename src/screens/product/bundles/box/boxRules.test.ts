import type { CartItem } from '@/records';
import { shortfallOf, unitsOf, withoutUnit, withUnit } from './boxRules';

const piece = (id: string, variant: string, quantity = 1, price: number | string = 500): CartItem => ({ id, quantity, variant: { id: variant, price } });
const [single, pair, ring] = [piece('anklet', 'single'), piece('anklet', 'pair'), piece('ring', '12')];
const twoSingles = piece('anklet', 'single', 2);

test.each([
  ['a piece again raises its entry', [single, ring], single, 5, undefined, [twoSingles, ring]],
  ['one variant’s stock does not hold back another', [twoSingles], pair, 2, undefined, [twoSingles, pair]],
  ['nor is it oversold behind another', [single, piece('anklet', 'pair', 2)], pair, 2, undefined, expect.stringMatching(/^Only 2 /)],
  ['units count, not entries', [twoSingles], ring, 5, 2, expect.stringMatching(/^Max products/)],
  ['a box without places takes nothing', [], ring, 5, 0, expect.stringMatching(/^Max products/)],
  ['the stock is told before the room', [twoSingles], single, 2, 2, expect.stringMatching(/^Only 2 /)],
])('%s', (_, entries, added, stock, max_prod, expected) => {
  expect(withUnit(entries, added, stock, { max_prod })).toEqual(expected);
});

test('a removal takes one unit of that variant', () => {
  expect(withoutUnit([twoSingles, pair], single)).toEqual([single, pair]);
  expect(withoutUnit([twoSingles, pair], pair)).toEqual([twoSingles]);
});

test('what a box is short of keeps its paise', () => {
  const units = unitsOf([piece('ring', '12', 2, '574.3')]);
  expect([shortfallOf(units, {}), shortfallOf(units, { mov_amount: 1000 })]).toEqual([150.4, 0]);
});
