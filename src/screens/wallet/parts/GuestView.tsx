import { StyleSheet, View } from 'react-native';
import { fetchToken } from '@/api/identity';
import { useLoaded } from '@/components/async';
import { EmptyBlock, emptyPictures } from '@/components/display';
import { setPageToOpen } from '@/config/pageToOpen';
import { getRuvoCoinRatingXml } from '@/icons/library/coins';
import { logout } from '@/shopper/logout';

type GuestViewProps = { route: 'Wallet' | 'WalletSummary' | 'GiftCardStep2' | 'WalletRecharge'; title: string; subtitle: string; isCoins?: boolean };

/** False until the device has told. */
export const useIsGuest = () => useLoaded('login', fetchToken).data === '';

/** Leads through the sign-in and back to `route`. */
export function GuestView({ route, title, subtitle, isCoins = false }: GuestViewProps) {
  const signIn = () => {
    setPageToOpen(route);
    logout(true);
  };
  return (
    <View style={styles.middle}>
      <EmptyBlock src={isCoins ? getRuvoCoinRatingXml() : emptyPictures.wallet} title={title} subtitle={subtitle} buttonText="Login" onPress={signIn} />
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: 'center', paddingHorizontal: 24, paddingBottom: 80 },
});
