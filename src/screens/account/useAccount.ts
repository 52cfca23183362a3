import { useEffect, useEffectEvent, useState } from 'react';
import { fetchToken, isSignedIn } from '@/api/identity';
import { useScreenFocus } from '@/components/useScreenFocus';
import { refreshOldAddresses } from '@/features/addresses/refreshAddresses';
import { engagement } from '@/platform/vendors/engagement';
import type { UserProfile } from '@/records';
import { refreshMembership, refreshSecondaryProfile } from '@/shopper/account';

/** Loads the profile into the store. Null if that fails; the store then keeps the profile that it has. */
export async function fetchLocalProfile(): Promise<UserProfile | null> {
  const profile = await refreshMembership().catch(() => null);
  if (profile?.is_tuli_member === true) engagement.setAttribute('is_tuli_member', 'yes');
  return profile;
}

/** Does the same with the balances, the birthday and the occasions. */
export const renewSecondaryProfile = (): Promise<UserProfile | null> => refreshSecondaryProfile({ setUp: true }).catch(() => null);

/** Reloads profile and addresses whenever the screen comes into view, and then calls `onFocus`. Returns whether somebody is signed in. */
export function useAccount(onFocus?: (loggedIn: boolean) => void) {
  const isFocused = useScreenFocus();
  const [loggedIn, setLoggedIn] = useState(isSignedIn);

  const checkToken = useEffectEvent(() => {
    setLoggedIn(isSignedIn());
    if (isSignedIn()) fetchLocalProfile();
    onFocus?.(isSignedIn());
  });
  useEffect(() => {
    if (!isFocused) return;
    refreshOldAddresses();
    fetchToken().then(checkToken);
  }, [isFocused]);

  return loggedIn;
}
