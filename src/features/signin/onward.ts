import { getPageToOpen, setPageToOpen } from '@/config/pageToOpen';
import { go } from '@/navigation/go';
import { navigate } from '@/navigation/navigate';
import { store } from '@/store';
import { MAIN, setSignedAction } from '@/store/actions';
import type { LoginScreenProps } from './loginView';

/** The main stack must be mounted before a screen can open on it. */
const STACK_MS = 500;

function openSoon(route: string) {
  setTimeout(() => {
    navigate(route);
    setPageToOpen('');
  }, STACK_MS);
}

/** Opens the shop, and then the screen that the shopper wanted before she was asked to sign in. */
export function enterShop(): void {
  store.dispatch(setSignedAction(MAIN));
  const wanted = getPageToOpen();
  if (wanted) openSoon(wanted);
}

type Shopper = { needsProfile: boolean; loginType: 'phone' | 'email' };

/** Continues after a sign-in: returns to what it interrupted, or opens the shop. A new shopper first creates a profile. */
export function goOnward({ needsProfile, loginType }: Shopper, { gameMode, bottomSheetMode, guestMode, onLoggedIn, route }: LoginScreenProps): void {
  if (gameMode || bottomSheetMode) {
    if (!needsProfile) store.dispatch(setSignedAction(MAIN));
    onLoggedIn?.();
  } else if (needsProfile) {
    go.to('EditProfile', { data: { displayTitle: 'Create Profile', loginType } });
  } else if (route?.params?.navigateToLoyalty === true) {
    store.dispatch(setSignedAction(MAIN));
    openSoon('LoyaltyScreen');
  } else if (guestMode) {
    store.dispatch(setSignedAction(MAIN));
    go.toTop();
    openSoon('Home');
  } else {
    enterShop();
  }
}
