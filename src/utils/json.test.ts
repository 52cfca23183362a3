/*
 * Runs stored texts through the unquoting; `toString` must stay text, not match an inherited
 * property.
 */
import { trim11 } from './json';

test.each([
  ['true', true],
  ['"false"', false],
  [`"' true '"`, true],
  [`"'"ring"'"`, 'ring'],
  ['a "ring"', 'a "ring'],
  ['toString', 'toString'],
])('%j was stored for %j', (stored, value) => {
  expect(trim11(stored)).toBe(value);
});
