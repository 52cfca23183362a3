/*
 * Shows the combined balance, a row for each of cash and coins, and the recharge box. Whether a
 * login token loads decides between the skeleton, the guest view and the content. Signing in
 * triggers a refresh of the balances, which reach the screen through the shared hooks. A change in
 * cash also loads the first page of transactions again, and that decides whether the coupon banner
 * shows.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { dataOf } from '@/api/answers';
import { fetchToken } from '@/api/identity';
import { UserApi } from '@/api/user';
import { useLoaded } from '@/components/async';
import { NewHeader } from '@/components/headers';
import { ListSkeleton } from '@/components/spinners';
import { SvgImage } from '@/components/SvgImage';
import { CouponsBanner } from '@/features/sections/CouponsBanner';
import { getRuvoCashXml, getRuvoCoinRatingXml } from '@/icons/library/coins';
import { go as rootGo, useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import { FieldScroll } from '@/platform/keyboard';
import { refreshBalances } from '@/shopper/account';
import { responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { useBalances, usePromoExpiry } from './balances';
import { BalanceComp } from './parts/BalanceComp';
import { GuestView } from './parts/GuestView';
import { RecentHeading } from './parts/RecentHeading';
import { WalletActionItem } from './parts/WalletActionItem';
import { WalletOffers } from './parts/WalletOffers';
import { PayAndAddComp } from './recharge/PayAndAddComp';

const TITLE = 'RUVO Wallet';

/** Whether the cash wallet is still unused; false while that isn't known. */
function useNeverRecharged(cash: number, isSignedIn: boolean) {
  // Loaded again when the cash changes, whichever screen recharged it.
  const { data } = useLoaded(isSignedIn ? String(cash) : null, () => dataOf(UserApi.primaryWalletTransactions({ page: 1 })));
  // An empty first page means there are no transactions at all. While data is undefined the
  // comparison gives false, so the banner doesn't flash up during loading.
  return data?.length === 0;
}

/**
 * Gathers the loading and login state of the screen, so the component below only lays it out.
 */
function useSummary(cash: number) {
  const login = useLoaded('login', fetchToken);
  // Without a token, be it still loading or missing, the shopper doesn't count as signed in. The
  // screen tells the two apart by isLoading.
  const isSignedIn = !!login.data;
  const neverRecharged = useNeverRecharged(cash, isSignedIn);

  useEffect(() => {
    // Waits for the token, so nothing is refreshed for a guest. It runs again only when the login
    // state flips.
    if (isSignedIn) refreshBalances();
  }, [isSignedIn]);

  function onRecharged(_amount: number, keepsContent: boolean) {
    // The login is loaded again only when the recharge doesn't ask to keep the content. The amount
    // goes unused but holds its place before the flag.
    if (!keepsContent) login.retry();
  }

  return { isLoading: login.status === 'loading', isSignedIn, neverRecharged, onRecharged };
}

/** Both balances of the wallet, and the box to recharge it. */
export function WalletSummary({ route }: ScreenProps<'WalletSummary'>) {
  const go = useGo();
  const { cash, coins, total } = useBalances();
  const { isLoading, isSignedIn, neverRecharged, onRecharged } = useSummary(cash);
  const expiry = usePromoExpiry();
  useEffect(() => addPageOpenAnalytics('WalletSummary'), []);

  // Remembered, as claiming another reward later returns to this screen with other parameters.
  const [isFromReview, setFromReview] = useState(false);
  // Setting state while rendering makes React render again at once. The check of isFromReview ends
  // that after one round; without it the component would loop.
  if (route.params?.data?.isWriteReview && !isFromReview) setFromReview(true);
  // Replaces the header's back action for a signed-in shopper who came from writing a review.
  const toOrders = () => {
    go.toTop();
    rootGo.to('MyOrders');
  };
  // Returns a handler, so open(0) can be passed as a prop without navigating during render. Wallet
  // shows coins for mode 1 and cash for 0.
  const open = (mode: 0 | 1) => () => go.to('Wallet', { data: { mode, loggedIn: true } });
  // Rounds to one decimal for display: 100.26 becomes 1002.6, then 1003, then 100.3. The rows
  // below show cash and coins unrounded, so their sum can differ slightly from this figure.
  const shownTotal = Math.round(total * 10) / 10;

  // The undefined gobackCall leaves going back to the header itself. The expiry props go to the
  // coins row alone, as cash has no expiry here.
  return (
    <SafeAreaView style={styles.page}>
      <NewHeader showBack titleText={TITLE} page="WalletSummary" gobackCall={isSignedIn && isFromReview ? toOrders : undefined} />
      {isLoading && <ListSkeleton />}
      {!isLoading && !isSignedIn && <GuestView route="WalletSummary" title={TITLE} subtitle="Login to get RUVO Cash cashbacks and more" />}
      {isSignedIn && (
        <FieldScroll clearance={responsiveHeight(16)} showsVerticalScrollIndicator={false}>
          <BalanceComp balance={shownTotal} totalBalance={shownTotal} />
          <WalletActionItem
            title="RUVO Cash"
            leftIcon={<SvgImage svg={getRuvoCashXml()} width={21} height={21} />}
            subTitle="Balance recharged using UPI, Debit/Credit Cards, Wallets, Netbanking"
            rightText={`₹${cash}`}
            onPress={open(0)}
          />
          <WalletActionItem
            title="RUVO Coins"
            leftIcon={<SvgImage svg={getRuvoCoinRatingXml()} width={21} height={21} />}
            subTitle="Earned from promotions & offers at RUVO. Redeem them before they expire. 1 RUVO Coin = ₹1. T&C apply."
            rightText={`₹${coins}`}
            onPress={open(1)}
            {...expiry}
          />
          <RecentHeading title="Recharge your wallet" />
          {neverRecharged && (
            <View style={styles.banner}>
              <CouponsBanner isWallet isHome={false} showButton={false} />
            </View>
          )}
          <PayAndAddComp onSubmit={onRecharged} />
          <WalletOffers />
        </FieldScroll>
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  banner: { marginHorizontal: responsiveWidth(5), marginBottom: responsiveWidth(3) },
});
