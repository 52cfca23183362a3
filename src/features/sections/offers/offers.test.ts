/*
 * Checks which tile a shopper sees at a given moment, when a tile counts as locked, and how paying
 * changes the unlocked ids in the store. The first two groups call plain functions with fixed
 * values. The last one runs `unlockOffer` against a test shop, whose answers a test can replace by
 * request path, and then reads the shared store.
 */
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import { setUnlockIds } from '@/store/actions';
import { isLocked, offerOf } from './offerTiles';
import { unlockOffer } from './unlockOffer';

/**
 * The start is an ISO text and the end a number, so that each row covers both forms a state's
 * dates may have.
 */
const during = (id: string, startDate: number, endDate: number, more = {}) => ({
  id,
  startDate: new Date(startDate).toISOString(),
  endDate,
  ...more,
});

// The moment is 100 in each row. An end of 100 still counts, and the `null` beside that state is
// dropped before the search. With 50 coins needed, 49 hides the tile; an undefined balance is
// replaced by the 50 itself, and 50 < 50 is false, so the tile stays.
test.each<[what: string, states: unknown, balance: number | undefined, shown: string | undefined]>([
  ['past and future states', [during('a', 0, 99), during('b', 101, 200)], 0, undefined],
  ['two that overlap', [during('a', 0, 200), during('b', 50, 150)], 0, 'a'],
  ['a state that ends now', [null, during('a', 0, 100)], 0, 'a'],
  ['no states', 'none', 0, undefined],
  ['a coin too few', [during('a', 0, 200, { minUnlockCoins: 50 })], 49, undefined],
  ['just enough coins', [during('a', 0, 200, { minUnlockCoins: 50 })], 50, 'a'],
  ['an unknown balance', [during('a', 0, 200, { minUnlockCoins: 50 })], undefined, 'a'],
])('a tile with %s', (_what, states, balance, shown) => {
  expect(offerOf({ extra_data: { states } }, balance, 100)?.activeState.id).toBe(shown);
});

/**
 * Has all three fields that a lock needs, so a row below can take one away and expect an unlocked
 * tile.
 */
const offer = { id: 7, coinsRequired: 50, unlockImage: 'open', unlockTimeframe: '7 days' };

// The second row has the id as text while the offer has the number 7; they must count as the same
// id.
test.each([
  [offer, [], true],
  [offer, ['7'], false],
  [{ ...offer, unlockTimeframe: undefined }, [], false],
  [{ ...offer, coinsRequired: 0 }, [], false],
])('%j with %j unlocked is locked: %s', (state, unlockIds, locked) => expect(isLocked(state, unlockIds)).toBe(locked));

describe('unlocking', () => {
  const REDEEM = 'v2/dynamic-pages/redeemOfferWithPromo';
  const unlocked = () => store.getState().unlock.unlockIds;
  // The store outlives a test. With 7 left over from the first one, the refused payment would find
  // its id unlocked and resolve instead of throwing.
  beforeEach(() => void store.dispatch(setUnlockIds([])));

  test('pays once, even when it is called again before the answer', async () => {
    const shop = openTestShop();
    // Both calls start before any answer, so the second finds the first one's promise in the map
    // of running payments.
    await Promise.all([unlockOffer(offer), unlockOffer(offer)]);
    expect([shop.countRequests(REDEEM), unlocked()]).toEqual([1, [7]]);
  });

  test('a refusal unlocks nothing, and the next try asks again', async () => {
    const shop = openTestShop();
    shop.instead[REDEEM] = () => ({ success: false });
    await expect(unlockOffer(offer)).rejects.toThrow();
    expect(unlocked()).toEqual([]);
    delete shop.instead[REDEEM];
    // This asks again because a settled payment, even a failed one, is removed from that map.
    await unlockOffer(offer);
    expect(unlocked()).toEqual([7]);
  });

  test('an offer that was paid is unlocked although the answer was lost', async () => {
    const shop = openTestShop();
    shop.instead[REDEEM] = () => ({ status: 502 });
    shop.instead['v2/dynamic-pages/getOfferIdsByUserId'] = () => ({ data: { offer_ids: [7] } });
    // The 502 leaves the result unknown, so the ids are loaded again; 7 is among them and the call
    // resolves.
    await unlockOffer(offer);
    expect(unlocked()).toEqual([7]);
  });
});
