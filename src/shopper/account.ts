import { dataOf, Refusal } from '@/api/answers';
import { fetchToken, sameLogin } from '@/api/identity';
import { LoyaltyApi, UserApi, WalletApi, type SecondaryProfile } from '@/api/user';
import { store } from '@/store';
import { setIsZennoMemberAction, setUserProfileAction } from '@/store/actions';
import type { UserProfile } from '@/records';
import { unlessOvertaken } from '@/utils/newest';
import { fetchProfile, setProfile } from './profile';

/** How long a payment that was begun may still be confirmed. */
export const PAYMENT_WAIT_MS = 30 * 60 * 1000;

const ignored = () => undefined;

/** An ordinary answer that says the login no longer holds. Unlike a request that was turned away, it has signed nobody out. */
export class LoginRefusal extends Refusal {}

const changes: UserProfile[] = [];

/** Call it before asking. What it gives tells what the shopper has changed since, which the answer may not know yet. */
function watchChanges(): () => UserProfile {
  const known = changes.length;
  return () => Object.assign({}, ...changes.slice(known));
}

/** A change that the server has taken. The stored copy gets it too, or the next screen that restores that would undo it. */
export async function changeProfile(change: UserProfile): Promise<void> {
  const isSameLogin = sameLogin();
  changes.push(change);
  store.dispatch(setUserProfileAction(change));
  const stored = await fetchProfile();
  if (stored && isSameLogin()) setProfile({ ...stored, ...change });
}

/** Gives the profile that the server holds and stores it on the device. Null when the shopper has changed meanwhile. */
export async function refreshProfile(): Promise<UserProfile | null> {
  const isSameLogin = sameLogin();
  const changedSince = watchChanges();
  const profile = { ...(await dataOf(UserApi.fetchProfile())), ...changedSince() };
  if (!isSameLogin()) return null;
  setProfile(profile);
  return profile;
}

/** Reads the profile and tells all screens whether it is a member's. */
export async function refreshMembership(): Promise<UserProfile | null> {
  const profile = await refreshProfile();
  if (!profile) return null;
  store.dispatch(setUserProfileAction(profile));
  store.dispatch(setIsZennoMemberAction(profile.is_tuli_member === true));
  return profile;
}

/** Puts the profile that the device keeps into the shared state, and gives it. Null for a guest: her checkout may have ended with the app, and left one. */
export async function restoreProfile(): Promise<UserProfile | null> {
  const isSameLogin = sameLogin();
  const profile = (await fetchToken()) ? await fetchProfile() : null;
  if (!profile || !isSameLogin()) return null;
  store.dispatch(setIsZennoMemberAction(profile.is_tuli_member === true));
  store.dispatch(setUserProfileAction(profile));
  return profile;
}

/** For what can't do without the profile, on a screen that may be the first one opened. Null for a guest, or when the shop doesn't say. */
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

/** When the wait for a membership payment ends; with none begun it is over already. */
function pendingEnd({ last_zenno_initiated }: SecondaryProfile): number {
  const begun = Number(last_zenno_initiated);
  return begun ? begun + PAYMENT_WAIT_MS : Date.now();
}

function startWalletAndLoyalty(profile: SecondaryProfile | null | undefined): void {
  if (!profile || profile.is_wallet_migrated === false) WalletApi.migrateWallet().catch(ignored);
  if (!profile || profile.loyalty_initialised === false) LoyaltyApi.activateLoyalty().catch(ignored);
}

const begin = unlessOvertaken();
let newest: SecondaryProfile | null = null;

/**
 * Reads balances, birthday and pending payments and merges them into `settings.userProfile`, where every screen finds the same.
 * Null when the shopper has changed meanwhile; rejects when the shop refuses or doesn't answer.
 * With `setUp`, an account that has no wallet or loyalty yet gets them.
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
  // An answer that was overtaken holds the balance from before a credit.
  if (!isInTime()) return newest;
  newest = { ...answer.data, ...changedSince(), paymentPendingFinishesIn: pendingEnd(answer.data) };
  store.dispatch(setUserProfileAction(newest));
  return newest;
}

/** After anything that may have moved money or coins. Never rejects: without an answer the last known balances stay. */
export async function refreshBalances(): Promise<void> {
  if (await fetchToken()) await refreshSecondaryProfile().catch(ignored);
}
