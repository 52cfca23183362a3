import { orderReports } from '@/analytics/orderReports';
import { isSignedIn, updateToken } from '@/api/identity';
import { FirebaseTokenData } from '@/api/pushToken';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { engagement } from '@/platform/vendors/engagement';
import { store } from '@/store';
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

/** These show what the shopper is interested in. */
const REMOVED = [KEYS.recent_searches, KEYS.RECOMMENDED_ITEMS];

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
  const hadLogin = isSignedIn();
  updateToken('').catch(ignored);
  Object.entries(EMPTIED).forEach(([key, text]) => keyValue.set(key, text).catch(ignored));
  if (hadLogin) {
    // The next shopper on this device must not see any of it.
    Promise.allSettled([cartList.clear(), wishList.clear(), forgetRecentlyViewed(), ...REMOVED.map((key) => keyValue.remove(key))]);
    engagement.setAttribute('current_cart_qty', 0);
    engagement.setAttribute('current_wishlist_qty', 0);
    FirebaseTokenData.renew();
  } else {
    // The server may have these lists under the account that the guest's checkout created.
    markListsUnsent();
  }
  signOutOfCampaigns();

  store.dispatch({ type: 'SET_USER_ACTIVE_REWARDS', payload: { rewards: [], last_updated: null } });
  if (hadLogin) store.dispatch(addCartItemsAction([]));
  store.dispatch(setUserProfilePic(''));
  store.dispatch(clearUserProfileAction());
  if (hadLogin) store.dispatch(addWishlistItemsAction([]));
  store.dispatch(resetUserAddresses());
  store.dispatch(resetPincode());
  if (toLoginStack === true) store.dispatch(setSignedAction(SIGN_IN));
}
