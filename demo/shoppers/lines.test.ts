/*
 * Checks that `priced` works out the engraving extra itself, whatever price the request names.
 */
import { findByHandle } from '../catalogue';
import { priced } from './lines';

test.each([
  ['silver-meera-signature-name-necklace', { Text: 'Anuradha' }, 300],
  ['golden-couple-name-necklace', { Text1: 'Anuradha', Text2: 'Om', _giftWrap: true, gift_note: 'Happy anniversary' }, 200],
  ['golden-aanya-signature-name-necklace', { Text: 'Anuradha' }, 0],
])('%s with %j costs ₹%d more, whatever price is sent', (handle, properties, extra) => {
  const [variant] = findByHandle(handle)!.variants;
  // The sent price of 1 loses, because `priced` takes the higher of it and the shop's own.
  expect(priced([{ variant_id: variant.id, quantity: 1, price: 1, properties }])?.[0].price).toBe(variant.price + extra);
});
