import { dataOf, Refusal } from '@/api/answers';
import { fetchToken, sameLogin } from '@/api/identity';
import { LoyaltyApi, UserApi, WalletApi, type SecondaryProfile } from '@/api/user';
import type { UserProfile } from '@/records';
import { store } from '@/store';
import { setIsZennoMemberAction, setUserProfileAction } from '@/store/actions';
import { unlessOvertaken } from '@/utils/newest';
import { fetchProfile, setProfile } from './profile';

/** How long after its start a payment can still be confirmed. */
export const PAYMENT_WAIT_MS = 30 * 60 * 1000;

const ignored = () => undefined;

/** The login is no longer valid, according to the body of an answer. Unlike an HTTP status of 403, this has signed nobody out yet. */
export class LoginRefusal extends Refusal {}

const changes: UserProfile[] = [];

/** Call it before a request. The returned function returns the shopper's changes since then, which the answer may lack. */
function watchChanges(): () => UserProfile {
  const known = changes.length;
  return () => Object.assign({}, ...changes.slice(known));
}

/** Applies a change that the server has accepted. It is stored too, or the next `restoreProfile` would undo it. */
export async function changeProfile(change: UserProfile): Promise<void> {
  const isSameLogin = sameLogin();
  changes.push(change);
  store.dispatch(setUserProfileAction(change));
  const stored = await fetchProfile();
  if (stored && isSameLogin()) setProfile({ ...stored, ...change });
}

/** Loads the profile from the server and stores it. Null if somebody has signed in or out meanwhile. */
export async function refreshProfile(): Promise<UserProfile | null> {
  const isSameLogin = sameLogin();
  const changedSince = watchChanges();
  const profile = { ...(await dataOf(UserApi.fetchProfile())), ...changedSince() };
  if (!isSameLogin()) return null;
  setProfile(profile);
  return profile;
}

let newest: SecondaryProfile | null = null;

/** Loads the profile into the shared state, and whether the shopper is a member. */
export async function refreshMembership(): Promise<UserProfile | null> {
  const newestBefore = newest;
  const loaded = await refreshProfile();
  if (!loaded) return null;
  const { primary_wallet_balance: _cash, promotional_wallet_balance: _coins, ...rest } = loaded;
  // Balances that the secondary profile has brought meanwhile may be newer than these.
  const profile = newest === newestBefore ? loaded : rest;
  store.dispatch(setUserProfileAction(profile));
  store.dispatch(setIsZennoMemberAction(profile.is_tuli_member === true));
  return profile;
}

/** Puts the stored profile into the shared state and returns it. Null for a guest, even if her interrupted checkout left a profile. */
export async function restoreProfile(): Promise<UserProfile | null> {
  const isSameLogin = sameLogin();
  const profile = (await fetchToken()) ? await fetchProfile() : null;
  if (!profile || !isSameLogin()) return null;
  store.dispatch(setIsZennoMemberAction(profile.is_tuli_member === true));
  store.dispatch(setUserProfileAction(profile));
  return profile;
}

/** For a screen that needs the profile and may be the first one opened. Null for a guest, or if it can't be loaded. */
export async function ensureProfile(): Promise<UserProfile | null> {
  const known = () => {
    const profile = store.getState().settings.userProfile;
    return profile?.id ? profile : null;
  };
  if (!known() && (await fetchToken())) {
    await restoreProfile();
    if (!known()) await refreshMembership().catch(ignored);
  }
  return known();
}

/** When the wait for a membership payment ends. Now, if no payment was started. */
function pendingEnd({ last_zenno_initiated }: SecondaryProfile): number {
  const begun = Number(last_zenno_initiated);
  return begun ? begun + PAYMENT_WAIT_MS : Date.now();
}

function startWalletAndLoyalty(profile: SecondaryProfile | null | undefined): void {
  if (!profile || profile.is_wallet_migrated === false) WalletApi.migrateWallet().catch(ignored);
  if (!profile || profile.loyalty_initialised === false) LoyaltyApi.activateLoyalty().catch(ignored);
}

const begin = unlessOvertaken();

/**
 * Loads balances, birthday and pending payments into `settings.userProfile`, from where all screens read them.
 * Null if somebody has signed in or out meanwhile. Rejects if the server refuses or doesn't answer.
 * With `setUp`, an account without wallet or loyalty programme gets them.
 */
export async function refreshSecondaryProfile({ setUp = false } = {}): Promise<SecondaryProfile | null> {
  const isSameLogin = sameLogin();
  const changedSince = watchChanges();
  const isInTime = begin();
  const { data: answer } = await UserApi.fetchSecondaryProfile();
  if (!isSameLogin()) return null;
  if (setUp) startWalletAndLoyalty(answer.data);
  if (answer.status === 403) throw new LoginRefusal(answer.message);
  if (answer.success !== true || !answer.data) throw new Refusal(answer.message);
  // A newer answer has come first, so this one may hold an old balance.
  if (!isInTime()) return newest;
  newest = { ...answer.data, ...changedSince(), paymentPendingFinishesIn: pendingEnd(answer.data) };
  store.dispatch(setUserProfileAction(newest));
  return newest;
}

/** Call it after anything that may have moved money or coins. Never rejects: without an answer the last known balances stay, and it resolves with false. */
export async function refreshBalances(): Promise<boolean> {
  return !!(await fetchToken()) && !!(await refreshSecondaryProfile().catch(ignored));
}
