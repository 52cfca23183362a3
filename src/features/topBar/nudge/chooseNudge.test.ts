/*
 * Checks when a cart reminder is chosen, which one, and how many stock requests that takes. The
 * configuration and the stock answers are faked, while the store and the static content are real
 * and keep their values between tests, so arrange sets them anew each time.
 */
import { ProductApi, type Stock } from '@/api/products';
import { answer } from '@/api/testAnswer';
import { HomeStaticsData } from '@/config/homeStatics';
import { getCurrentRemoteConfig } from '@/config/remoteConfig';
import type { CartItem } from '@/records';
import { store } from '@/store';
import { chooseNudge } from './chooseNudge';

jest.mock('@/config/remoteConfig', () => ({ getCurrentRemoteConfig: jest.fn() }));

/**
 * The second entry is the boundary: 5 is not below 5, so it doesn't run low.
 */
const STOCK: Record<string, Stock> = { low: { active_quantity: 2, hurryup_count: 5 }, enough: { active_quantity: 5, hurryup_count: 5 } };
const checkStock = jest.spyOn(ProductApi, 'checkStock');
/**
 * The extra fields come last, so a test can also remove the variant.
 */
const line = (id: string, more?: object) => ({ id, quantity: 1, variant: { id: 1 }, ...more }) as CartItem;
const gold = line('enough', { jewellery_type: 'gold' });

function arrange(remote: string, isOnInStatics: boolean, isGoldLow = false) {
  jest.mocked(getCurrentRemoteConfig).mockReturnValue({ show_cart_nudge: remote } as never);
  HomeStaticsData.update({ show_cart_nudge: isOnInStatics });
  store.dispatch({ type: 'SET_GOLD_LOW_PRICE', payload: isGoldLow });
  // The reset clears the calls of earlier rows, which the count of requests needs. An id that
  // isn't in STOCK gets an answer without data.
  checkStock.mockReset().mockImplementation(async ({ id }) => answer(STOCK[id]));
}

// The static content counts just for "default"; "yes" and "no" overrule it.
test.each([
  ['no', true, null],
  ['default', false, null],
  ['default', true, 'waiting'],
  ['yes', false, 'waiting'],
])('with "%s" in the remote configuration and %s in the static content: %s', async (remote, isOnInStatics, expected) => {
  arrange(remote, isOnInStatics);
  expect(await chooseNudge([line('enough')])).toBe(expected);
});

// The last column counts stock requests. Three lines take two, as the check stops at the low one.
// Gold at a low price still takes two, because the stock is checked before the gold price is
// considered.
test.each([
  ['an empty cart', [], false, null, 0],
  ['a line that runs low among others', [line('enough'), line('low'), line('enough')], false, 'runningLow', 2],
  ['an answer without numbers, and a line without a variant', [line('unknown'), line('low', { variant: undefined })], false, 'waiting', 1],
  ['gold at its usual price', [gold], false, 'waiting', 1],
  ['gold at a low price, before what runs low', [gold, line('low')], true, 'goldIsLow', 2],
])('the nudge for %s', async (_, lines, isGoldLow, expected, requests) => {
  arrange('yes', true, isGoldLow);
  expect(await chooseNudge(lines)).toBe(expected);
  expect(checkStock).toHaveBeenCalledTimes(requests);
});
