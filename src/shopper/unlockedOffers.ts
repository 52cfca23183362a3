import { HomeApi } from '@/api/home';
import { sameLogin } from '@/api/identity';
import { store } from '@/store';
import { setUnlockIds } from '@/store/actions';

/** The offers that this account has unlocked. An account without any must not get those of the one before it. */
export async function fetchUnlockIds(): Promise<void> {
  const isSameLogin = sameLogin();
  const { data: answer } = await HomeApi.getUnlockOfferIds();
  const ids = answer.data?.offer_ids;
  if (answer.success === true && Array.isArray(ids) && isSameLogin()) store.dispatch(setUnlockIds(ids));
}
