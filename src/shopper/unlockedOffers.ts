import { HomeApi } from '@/api/home';
import { sameLogin } from '@/api/identity';
import { store } from '@/store';
import { setUnlockIds } from '@/store/actions';

/** Loads the offers that this account has unlocked. An empty list is stored too, or the previous account's offers would stay. */
export async function fetchUnlockIds(): Promise<void> {
  const isSameLogin = sameLogin();
  const { data: answer } = await HomeApi.getUnlockOfferIds();
  const ids = answer.data?.offer_ids;
  if (answer.success === true && Array.isArray(ids) && isSameLogin()) store.dispatch(setUnlockIds(ids));
}
