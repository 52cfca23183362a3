import { accepted, isResultUnknown } from '@/api/answers';
import { HomeApi } from '@/api/home';
import { sameLogin } from '@/api/identity';
import type { Id } from '@/records';
import { refreshBalances } from '@/shopper/account';
import { fetchUnlockIds } from '@/shopper/unlockedOffers';
import { store } from '@/store';
import { addUnlockId } from '@/store/actions';
import { isAmong } from '@/utils/ids';
import type { OfferTileState } from './offerTiles';

async function pay(state: OfferTileState): Promise<void> {
  const isSameLogin = sameLogin();
  try {
    await accepted(HomeApi.redeemOfferWithPromoCoins({ offer_id: state.id, promo_coins: state.coinsRequired ?? 0 }));
  } catch (error) {
    // The coins may have been taken although the answer was lost.
    if (isResultUnknown(error)) await fetchUnlockIds().catch(() => undefined);
    if (isAmong(state.id, store.getState().unlock.unlockIds)) return;
    throw error;
  } finally {
    refreshBalances();
  }
  if (isSameLogin()) store.dispatch(addUnlockId(state.id));
}

/** The running payments. They are kept outside the sheet, as it can be closed and opened again before the answer comes. */
const running = new Map<Id, Promise<void>>();

/** Pays for an offer with coins. Called again during the payment, it returns the same result and doesn't pay twice. */
export function unlockOffer(state: OfferTileState): Promise<void> {
  const payment = running.get(state.id) ?? pay(state).finally(() => running.delete(state.id));
  running.set(state.id, payment);
  return payment;
}
