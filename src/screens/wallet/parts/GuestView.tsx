/*
 * Decides whether the shopper is a guest and gives guests a page with a login button. A screen
 * calls useIsGuest first and renders GuestView in place of its content if that is true.
 */
import { StyleSheet, View } from 'react-native';
import { fetchToken } from '@/api/identity';
import { useLoaded } from '@/components/async';
import { EmptyBlock, emptyPictures } from '@/components/display';
import { setPageToOpen } from '@/config/pageToOpen';
import { getRuvoCoinRatingXml } from '@/icons/library/coins';
import { logout } from '@/shopper/logout';

/**
 * `route` is limited to the screens named here, so another screen that needs a login must be added
 * to the list.
 */
type GuestViewProps = { route: 'Wallet' | 'WalletSummary' | 'GiftCardStep2' | 'WalletRecharge'; title: string; subtitle: string; isCoins?: boolean };

/** False until the stored login has been read. */
export const useIsGuest = () => useLoaded('login', fetchToken).data === '';

/** Asks a guest to log in. The sign-in then returns to `route`. */
export function GuestView({ route, title, subtitle, isCoins = false }: GuestViewProps) {
  // The route is noted before logout is called, so that it is already in place when the move to
  // the sign-in begins.
  const signIn = () => {
    setPageToOpen(route);
    logout(true);
  };
  return (
    <View style={styles.middle}>
      <EmptyBlock
        src={isCoins ? getRuvoCoinRatingXml() : emptyPictures.wallet}
        title={title}
        subtitle={subtitle}
        buttonText="Login"
        onPress={signIn}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: 'center', paddingHorizontal: 24, paddingBottom: 80 },
});
