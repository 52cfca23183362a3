/*
 * Checks which addresses `shopPage` maps to a product or collection screen, and which origins
 * `isTrusted` accepts messages from.
 */
import { settings } from '@/config/settings';
import { isTrusted, shopPage } from './shopPage';

const shop = `https://${settings.shopHost}`;
const wwwShop = `https://www.${settings.shopHost}`;

// A lone "%" is no valid escape, so decoding "100%" throws and the handle stays as written.
test.each([
  [`${shop}/products/silver-ring`, 'product', 'silver-ring'],
  [`${wwwShop}/products/silver-ring?utm=x&variant=2#reviews`, 'product', 'silver-ring'],
  [`${shop}/collections/gifts/products/silver-ring`, 'product', 'silver-ring'],
  [`${shop}/products/silver-ring/`, 'product', 'silver-ring'],
  [`${shop}/products/his%20%26%20hers`, 'product', 'his & hers'],
  [`${shop}/products/100%`, 'product', '100%'],
  [`${shop}/collections/gifts/`, 'collection', 'gifts'],
])('%s is a %s of the app', (address, kind, handle) => {
  expect(shopPage(address)).toEqual({ kind, handle });
});

// Empty path parts are dropped, which leaves "/products/" without a handle.
test.each([
  `${shop}/pages/faq`,
  `${shop}/products/`,
  `https://other.example/${shop}/products/ring`,
  `https://other.example/?to=${shop}/products/ring`,
  'about:blank',
])('%s stays a web page', (address) => expect(shopPage(address)).toBeUndefined());

// The shop is accepted whatever page is open. Other senders must match the opened page's whole
// origin, so http instead of https is refused.
test.each([
  ['https://games.example', true],
  [shop, true],
  [wwwShop, true],
  ['https://other.example', false],
  ['http://games.example', false],
  ['null', false],
])('with a page of games.example open, a message from %s is accepted: %s', (origin, accepted) => {
  expect(isTrusted(origin, 'https://games.example/wheel')).toBe(accepted);
});
