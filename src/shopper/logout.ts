import { orderReports } from '@/analytics/orderReports';
import { isLoginReplaced, isSignedIn, isSignedOut, updateToken } from '@/api/identity';
import { FirebaseTokenData } from '@/api/pushToken';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { engagement } from '@/platform/vendors/engagement';
import { persistor, store } from '@/store';
import {
  addCartItemsAction,
  addWishlistItemsAction,
  clearUserProfileAction,
  resetPincode,
  resetUserAddresses,
  setSignedAction,
  setUserProfilePic,
  SIGN_IN,
} from '@/store/actions';
import { cartList } from './cart';
import { forgetRecentlyViewed } from './recentlyViewed';
import { markListsUnsent } from './sync';
import { wishList } from './wishlist';

const ignored = () => undefined;

/** What is stored under each key once nobody is signed in. */
const EMPTIED = {
  [KEYS.user_profile]: '{}',
  [KEYS.addresses]: '{"items":[]}',
  [KEYS.referralCode]: '',
  [KEYS.user_gender]: '',
  [KEYS.user_dob]: '',
};

/** What the shopper is interested in, and the address of an order that she made before she signed in. */
const REMOVED = [KEYS.recent_searches, KEYS.RECOMMENDED_ITEMS, KEYS.guestShippingAddress];

const emptyStorage = () => Object.entries(EMPTIED).forEach(([key, text]) => keyValue.set(key, text).catch(ignored));

/** Empties what this device has stored of a shopper's cart, wishlist, interests and orders as a guest. */
export const forgetLists = (): Promise<unknown> =>
  Promise.allSettled([cartList.clear(), wishList.clear(), forgetRecentlyViewed(), ...REMOVED.map((key) => keyValue.remove(key))]);

/** Removes an account from the shared state. What a guest has there stays. */
export function forgetAccount(): void {
  const { userProfile, isZennoMember } = store.getState().settings;
  store.dispatch({ type: 'SET_USER_ACTIVE_REWARDS', payload: { rewards: [], last_updated: null } });
  store.dispatch(setUserProfilePic(''));
  if (userProfile || isZennoMember) store.dispatch(clearUserProfileAction());
  store.dispatch(resetUserAddresses());
}

/** Call it at launch, once the token has been read. The app may have ended before the last sign-out was saved. */
export function finishSignOut(): void {
  if (!isSignedOut() || isLoginReplaced()) return;
  forgetAccount();
  emptyStorage();
}

async function signOutOfCampaigns(): Promise<void> {
  await orderReports.allSent();
  // If somebody has signed in meanwhile, the campaign service has switched to that shopper.
  if (isSignedIn()) return;
  engagement.setAttribute('logged_in', 'false');
  engagement.logout();
}

/**
 * Signs the shopper out on this device. The current screen stays open unless `toLoginStack` is true. The shared state is
 * reset at once, storage a moment later. A guest keeps her cart and wishlist.
 */
export function logout(toLoginStack = false): void {
  // Another tab has done so, and what is stored may already be the next shopper's.
  if (isLoginReplaced()) return;
  const hadLogin = isSignedIn();
  updateToken('').catch(ignored);
  emptyStorage();
  if (hadLogin) {
    // The next shopper on this device must not see any of it.
    forgetLists();
    engagement.setAttribute('current_cart_qty', 0);
    engagement.setAttribute('current_wishlist_qty', 0);
    FirebaseTokenData.renew();
  } else {
    // The server may have these lists under the account that the guest's checkout created.
    markListsUnsent();
  }
  signOutOfCampaigns();

  store.dispatch(clearUserProfileAction());
  forgetAccount();
  if (hadLogin) store.dispatch(addCartItemsAction([]));
  if (hadLogin) store.dispatch(addWishlistItemsAction([]));
  store.dispatch(resetPincode());
  if (toLoginStack === true) store.dispatch(setSignedAction(SIGN_IN));
  // Saved at once, as the browser's other tabs now start again with what is saved.
  persistor.flush();
}
