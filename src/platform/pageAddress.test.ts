/*
 * Checks which addresses `pageAddress` lets through and in what form, with and without
 * development.
 */
import { pageAddress } from './pageAddress';

// `localhost.evil.example` and `10.evil.example` fail since the host pattern must match to its
// end.
test.each([
  ['https://shop.example/a b', false, 'https://shop.example/a%20b'],
  ['http://shop.example/', true, undefined],
  ['http://localhost:4100/faq', true, 'http://localhost:4100/faq'],
  ['http://localhost:4100/faq', false, undefined],
  ['http://localhost.evil.example/', true, undefined],
  ['http://10.evil.example/', true, undefined],
  ['javascript:alert(1)', true, undefined],
  ['file:///data/token', true, undefined],
  ['not an address', true, undefined],
])('%s in development: %s', (address, isDevelopment, shown) => {
  expect(pageAddress(address, { isDevelopment })).toBe(shown);
});
