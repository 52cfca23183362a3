/*
 * Checks the rules for default options, stock status, price differences and delivery dates on
 * small hand-made groups, without rendering or requests.
 */
import { areAllSelectedOptionsDefault, extractDate, getStatusText, initializeOptions, inSize, mtoConfigOf } from './choice';

const group = (type: string, values: string[], usual?: string) => ({
  type,
  title: type,
  options: values.map((value) => ({ value, label: value, is_default: value === usual })),
});
const GROUPS = [group('size', ['10', '12'], '10'), group('metal', ['14k', '18k'], '14k')];

test.each([
  [{ size: '10', metal: '14k' }, ['10', '14k']],
  [{ size: '12', metal: '14k' }, ['10']],
  [{ size: '12', metal: '18k' }, []],
])('with %j these are in stock: %j', (choice, inStock) => {
  // Each option is tried with the other group's current choice. With size 12 and metal 14k, going
  // back to size 10 would make everything default, so only "10" is found; 14k would still leave
  // size 12.
  const found = GROUPS.flatMap(({ type, options }) => options.filter((option) => getStatusText(GROUPS, choice, option, type) === 'In Stock'));
  expect(found.map(({ value }) => value)).toEqual(inStock);
});

test('only the size that is chosen on the page is in stock', () => {
  expect(initializeOptions(inSize(GROUPS, '12'))).toEqual({ size: '12', metal: '14k' });
  // No option has size 22, so no size is a default. The first one, 10, is selected instead, but
  // doesn't count as default.
  const without = inSize(GROUPS, '22');
  expect(areAllSelectedOptionsDefault(without, initializeOptions(without))).toBe(false);
});

test('a higher price gives negative differences', () => {
  expect(mtoConfigOf({ metal: '18k' }, 600, 700, { price: 100, compareAt: 150 })).toEqual({
    metal: '18k',
    price: '700.00',
    originalPrice: 600,
    compareAtPrice: '850.00',
    additionalPrice: -100,
    additionalCompareAtPrice: -150,
  });
});

test.each([
  ['Free delivery by 12th December', '12th Dec'],
  ['Get it tomorrow', ''],
])('"%s" names the date "%s"', (sentence, date) => expect(extractDate(sentence)).toBe(date));
