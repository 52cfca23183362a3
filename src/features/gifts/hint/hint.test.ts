/*
 * Checks the rules for a hint: which form values are wrong, the earliest time that can be offered,
 * and which wishes can be included. The first two call plain functions with fixed values; the last
 * runs against a test shop and the real store.
 */
import { updateToken } from '@/api/identity';
import { earliestHint } from '@/components/windows/DobPickerLatest';
import type { ProductMini } from '@/records';
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import { addWishlistItemsAction } from '@/store/actions';
import { validateForm, wishesToHint } from './hint';

// " Al" has two characters once it is trimmed, and the second phone number has eleven digits.
test.each([
  [{}, []],
  [{ name: ' Al' }, ['name']],
  [{ phoneNumber: '98765432101' }, ['phoneNumber']],
  [{ partnerName: '', phoneNumber: '+987654321', dateTime: '' }, ['partnerName', 'phoneNumber', 'dateTime']],
])('a form with %j is wrong in %j', (change, wrong) => {
  const errors = validateForm({ name: 'Ira', partnerName: 'Kabir', phoneNumber: '9876543210', dateTime: '05-03-2031', ...change });
  expect(Object.entries(errors).flatMap(([name, text]) => (text ? name : []))).toEqual(wrong);
});

// 17:30:59 in India is 12:00:59 UTC and still gets 12:30 UTC of that day; one second later it is
// the next day's turn.
test.each([
  ['2031-03-05T00:10:00+05:30', '2031-03-05T12:30:00.000Z'],
  ['2031-03-05T17:30:59+05:30', '2031-03-05T12:30:00.000Z'],
  ['2031-03-05T17:31:00+05:30', '2031-03-06T12:30:00.000Z'],
])('at %s the earliest hint is %s', (now, earliest) => {
  expect(earliestHint(Date.parse(now)).toISOString()).toBe(earliest);
});

test('the stock of a wish without a known variant isn’t requested, and it counts as in stock', async () => {
  const shop = openTestShop();
  shop.instead['apps/productScreen/checkStock1'] = () => ({ success: false });
  // Without a token the shopper is a guest, and wishesToHint returns an empty list before it looks
  // at the wishes.
  await updateToken('hers');
  // The first wish brings its variant, so its stock is requested and the refusal above removes it.
  // No variant is found for the second, so it stays.
  store.dispatch(addWishlistItemsAction([{ id: 1, default_variant_id: 10 }, { id: 2 }] as ProductMini[]));
  expect(await wishesToHint()).toEqual([{ id: 2 }]);
  expect(shop.countRequests('checkStock1')).toBe(1);
});
