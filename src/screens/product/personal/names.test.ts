/*
 * Tables of examples for the rules on names: which characters survive, what additional letters
 * cost, when a name is refused, and how names are sent.
 */
import type { EngravingConfig } from '@/api/personalisation';
import { cleanName, propertiesOf, setDynamicPrice, faultOfNames, type LetterRules } from './names';

type Rules = Partial<EngravingConfig>;
/**
 * Fills in the two required ids, so each row states only the settings that matter to it.
 */
const piece = (rules: Rules): EngravingConfig => ({ id: 1, variant_id: 2, ...rules });

// "AbCdEf" loses its third capital because two are allowed by default. Spaces survive only if they
// are allowed and the type isn't "personalised".
test.each<[string, LetterRules, string]>([
  ['Star Moon', {}, 'StarMoon'],
  ['AbCdEf', {}, 'AbCdef'],
  ['ABCD', { maxCap: 3 }, 'ABCd'],
  ['Ge3m!', {}, 'Gem'],
  ['Star Moon', { allowSpaces: true, type: 'personalised' }, 'StarMoon'],
  ['Star Moon', { allowSpaces: true, type: 'engraved' }, 'Star Moon'],
  ['A1-b c', { allowNumbers: true }, 'A1-bc'],
  ['12a 3', { onlyNumbers: true, allowSpaces: true }, '123'],
  ['aBc', { firstCharCaps: true }, 'abc'],
  ['ABc', { firstCharCaps: true }, 'ABc'],
  ['ABc', { firstCharCaps: true, maxCap: 1 }, 'Abc'],
  ['sTAR', { firstLetterCap: true }, 'Star'],
])('"%s" under %j is engraved as "%s"', (typed, rules, made) => expect(cleanName(typed, rules)).toBe(made));

// Nine letters are one more than the 8 free ones, so 1000 becomes 1200; a free count of 0 falls
// back to 8, but a letter price of 0 is kept. With 6 free at 100 each, "Anuradha" adds 200 and
// "Kabir" nothing.
test.each<[Rules, string[], number]>([
  [{ priceDynamic: true }, ['Anuradha'], 1000],
  [{ priceDynamic: true, maxFreeChar: 0 }, ['Anuradhaa'], 1200],
  [{ priceDynamic: true, pricePerChar: 0 }, ['Anuradhaa'], 1000],
  [{ priceDynamic: true, numText: 2, maxFreeChar: '6', pricePerChar: 100 }, ['Anuradha', 'Kabir', 'Not counted'], 1200],
  [{ pricePerChar: 100 }, ['Anuradhapura'], 1000],
])('%j with %j costs %d', (rules, names, price) => expect(setDynamicPrice(piece(rules), 1000, names)).toBe(price));

// The general minimum applies to the first name only, which is why "B" passes as a second name. If
// several names are at fault, the first one is reported.
test.each<[Rules, string[], string | undefined]>([
  [{}, ['  '], 'Please add some text in order to continue.'],
  [{ numText: 2, minChars: 3 }, ['Al', ''], 'First name should be at least 3 characters long.'],
  [{ numText: 2, minChars: 3 }, ['Ali', 'B'], undefined],
  [{ numText: 3 }, ['A', 'B', ''], 'Please add some text in third name in order to continue.'],
  [{ numText: 4, minCharsText4: 2 }, ['A', 'B', 'C', 'D'], 'Fourth name should be at least 2 characters long.'],
])('%j with the names %j gives the error: %s', (rules, names, fault) => expect(faultOfNames(piece(rules), names)).toBe(fault));

// A count of 9 lies outside 1 to 4 and is treated as one name.
test('one name is sent as Text, also if the product gives no valid count; several are numbered', () => {
  expect(propertiesOf(piece({ numText: 9 }), ['A'])).toEqual({ Text: 'A' });
  expect(propertiesOf(piece({ numText: 3 }), ['A', 'B', 'C'])).toEqual({ Text1: 'A', Text2: 'B', Text3: 'C' });
});
