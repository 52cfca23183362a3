import { GOOGLE_EVENT, FB_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { quietly } from '@/analytics/quietly';
import { fbCompleteRegistration } from '@/analytics/reports';
import type { ApiResponse } from '@/api/client';
import { HomeApi } from '@/api/home';
import { isSignedInElsewhere, updateToken } from '@/api/identity';
import { FirebaseTokenData } from '@/api/pushToken';
import { SubscriptionApi } from '@/api/sharing';
import { UserApi, type VerifyLoginOtpResponse } from '@/api/user';
import { attribution } from '@/platform/vendors/attribution';
import { engagement } from '@/platform/vendors/engagement';
import type { Id } from '@/records';
import { refreshSecondaryProfile } from '@/shopper/account';
import { forgetAccount, forgetLists } from '@/shopper/logout';
import { fetchProfile, getRandomId, setProfile } from '@/shopper/profile';
import { fetchCartItems, markListsUnsent, whileJoining } from '@/shopper/sync';
import { fetchUnlockIds } from '@/shopper/unlockedOffers';
import { persistor, store } from '@/store';
import { resetPincode, setUserProfileAction } from '@/store/actions';
import type { Contact } from './contact';
import { referralText } from './invitation';
import type { LoginScreenProps } from './loginView';
import { goOnward } from './onward';

/** The next screen opens first. What the shopper did as a guest is added to her account after this time. */
const PAIR_MS = 300;

const ignored = () => undefined;

/** Stores the login. Rejects, and nobody is signed in, when there is no token or it can't be stored. */
async function storeLogin({ token, userProfile }: VerifyLoginOtpResponse): Promise<void> {
  if (typeof token !== 'string' || !token) throw new Error('A sign-in without a token');
  const other = isSignedInElsewhere() ? await fetchProfile() : null;
  // The stored cart and wishlist are those of somebody else, who has signed in on another tab meanwhile.
  if (other?.id && other.id !== userProfile?.id) forgetLists();
  else markListsUnsent();
  forgetAccount();
  try {
    const stored = updateToken(token);
    // Saved at once, as the browser's other tabs now start again with the new login and what is saved.
    persistor.flush();
    await stored;
  } catch (error) {
    await updateToken('').catch(ignored);
    throw error;
  }
  await setProfile(userProfile ?? {});
  if (userProfile) store.dispatch(setUserProfileAction(userProfile));
  store.dispatch(resetPincode());
}

/** Reports the sign-in and the shopper's identity to the analytics services. */
function reportSignIn({ userProfile, isNew }: VerifyLoginOtpResponse, { type, value }: Contact): void {
  const id = userProfile?.id;
  quietly(() => {
    if (id) engagement.setUniqueId(id);
    if (type === 'email') engagement.setEmail(value);
    else engagement.setPhone(value);
    const now = new Date().toISOString();
    if (isNew === true) engagement.setAttribute('first_login', now);
    engagement.setAttribute('last_login', now);
  });
  if (id) quietly(() => attribution.setCustomerId(id));
  sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT, FB_EVENT], isNew === true ? 'Signup' : 'Login', { page: 'Login page', [type]: value });
  if (isNew === true) fbCompleteRegistration();
}

async function pairVisitor(accountId: Id): Promise<boolean> {
  const visitorId = await getRandomId();
  if (!visitorId) return false;
  return UserApi.pairRandomUsers({ user_id: accountId, random_user_id: visitorId }).then(
    ({ data }) => data.success === true,
    () => false,
  );
}

/**
 * Adds what the shopper did as a guest to her account. A cart that is on its way to the checkout isn't reloaded, unless the server failed
 * to pair her with the guest: then it would treat the cart's lines as someone else's.
 */
async function updateRandomUserId(accountId: Id | undefined, keepsCart: boolean): Promise<void> {
  sendPushToken();
  const isPaired = accountId !== undefined && (await whileJoining(() => pairVisitor(accountId)));
  if (!keepsCart || !isPaired) fetchCartItems('cart', true);
  fetchCartItems('wish', true);
}

/**
 * Cancels the back-in-stock messages that this device requested as a guest. Then registers it for the shopper's own, as the last
 * sign-out changed the token.
 */
async function sendPushToken(): Promise<void> {
  const token = await FirebaseTokenData.get();
  if (!token) return;
  SubscriptionApi.unsubscribeNewUser({ firebaseToken: token }).catch(ignored);
  HomeApi.firebaseToken({ firebase_token: token }).catch(ignored);
}

/** Everything that follows an accepted OTP. Rejects before any of it when the login can't be stored. */
export async function proceedLoginFlow(
  answer: ApiResponse<VerifyLoginOtpResponse>,
  contact: Contact,
  props: LoginScreenProps,
  showMessage: (text?: string) => void,
): Promise<void> {
  const login = answer.data ?? {};
  await storeLogin(login);
  referralText.set('');
  showMessage(answer.message);
  refreshSecondaryProfile({ setUp: true }).catch(ignored);
  fetchUnlockIds().catch(ignored);
  reportSignIn(login, contact);
  if (props.bottomSheetMode && props.customEvent) sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], props.customEvent);
  goOnward({ needsProfile: login.isNew === true || !login.userProfile?.first_name, loginType: contact.type }, props);
  setTimeout(() => updateRandomUserId(login.userProfile?.id, props.disableCartRefresh === true), PAIR_MS);
}
