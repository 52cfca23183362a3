import { sameLogin } from '@/api/identity';
import { fetchProfile, setProfile } from '@/storage/profile';
import { store } from '@/store';
import { setUserProfileAction } from '@/store/actions';
import type { UserProfile } from '@/store/models';

/** What the shop has just accepted holds on every screen and on the device, without waiting for a fresh profile. */
export function amendProfile(changes: UserProfile): void {
  const isSameLogin = sameLogin();
  store.dispatch(setUserProfileAction(changes));
  fetchProfile().then((stored) => stored && isSameLogin() && setProfile({ ...stored, ...changes }));
}
