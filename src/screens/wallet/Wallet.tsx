/*
 * Shows one balance, cash or coins, with its transactions. The route's mode picks the balance,
 * useWallet supplies the view state and the history, and the balances come from shared hooks. A
 * loading or guest view replaces the whole page; otherwise the balance and its extras form the
 * list's header and the paging button its footer. A recharge made in the cash header calls reload.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import type { WalletTransaction } from '@/api/user';
import { AppText } from '@/components/AppText';
import { ScreenNotice } from '@/components/async';
import { TransButton } from '@/components/buttons';
import { NewHeader } from '@/components/headers';
import { ListSkeleton } from '@/components/spinners';
import { ZennoPaymentPendingDescription } from '@/features/payments/ZennoPaymentPendingDescription';
import { PromoHelperModal } from '@/features/wallet/PromoHelperModal';
import type { ScreenProps } from '@/navigation/routes';
import { RowList } from '@/platform/RowList';
import { INK } from '@/utils/colors';
import { humanReadbleDate } from '@/utils/format';
import { getDynamicWidth, width } from '@/utils/sizing';
import { useBalances, usePromoExpiry } from './balances';
import { BalanceComp } from './parts/BalanceComp';
import { GuestView } from './parts/GuestView';
import { RecentHeading } from './parts/RecentHeading';
import { WalletItem } from './parts/WalletItem';
import { PayAndAddComp } from './recharge/PayAndAddComp';
import { isListed } from './transactions';
import { useWallet } from './useWallet';

/**
 * The two sets of texts differ only in wording and in the page name given to the header.
 */
const CASH = { title: 'RUVO Cash', page: 'PrimaryWallet', invitation: 'Login, get RUVO Cash cashbacks and more' };
const COINS = { title: 'RUVO Coins', page: 'PromoWallet', invitation: 'Login, get Coin cashbacks and more' };

type Row = { key: string; kind: 'transaction'; item: WalletTransaction; index: number; promoMode: boolean };

/**
 * Kept outside the component with renderRow, so the list receives the same references on every
 * render. For that reason each row carries its own promoMode.
 */
const REUSABLE: Row['kind'][] = ['transaction'];
const renderRow = ({ item, index, promoMode }: Row) => <WalletItem item={item} index={index} promoMode={promoMode} />;

function HowToEarn() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Pressable role="button" hitSlop={12} onPress={() => setOpen(true)} style={styles.link}>
        <AppText size={12} color="#4D7A50" style={styles.underlined}>
          How to earn RUVO coins?
        </AppText>
      </Pressable>
      <PromoHelperModal visible={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}

/**
 * Chooses what stands below the rows: a notice, nothing, or the button for the next page.
 */
function ListFoot({ history: { status, error, items, isLast, list } }: Pick<ReturnType<typeof useWallet>, 'history'>) {
  // The count is of all loaded items, including those the screen filters out. An empty history
  // shows a notice while loading or after a failure, and nothing once it has loaded. With items
  // present a failure gives no notice, and the button stays unless the last page is reached.
  if (items.length === 0) return (status === 'failed' || status === 'loading') && <ScreenNotice status={status} error={error} retry={list.refresh} />;
  if (isLast) return null;
  return (
    <View style={styles.more}>
      <TransButton
        testID="view_more_wallet_transactions"
        title="View More"
        isBorder
        borderRadius={6}
        backgroundColor="white"
        colorFlavor={INK}
        width={(width - 80) / 2}
        marginTop={16}
        loading={status === 'loadingMore'}
        onPress={() => list.loadMore()}
      />
    </View>
  );
}

/** One balance of the wallet, cash or coins, with its transactions. */
export function Wallet({ route }: ScreenProps<'Wallet'>) {
  // Number accepts both 1 and '1', as a link may carry text. A missing mode becomes NaN, which is
  // not 1, so cash is the default.
  const promoMode = Number(route.params?.data?.mode) === 1;
  // A link can switch the open screen to the other balance. The key then resets it.
  return <OneBalance key={String(promoMode)} promoMode={promoMode} />;
}

function OneBalance({ promoMode }: { promoMode: boolean }) {
  const { title, page, invitation } = promoMode ? COINS : CASH;
  const { view, history, pendingSince, reload } = useWallet(promoMode);
  const { cash, coins, total } = useBalances();
  const expiry = usePromoExpiry();
  // Runs once per mount. The key above remounts this component when the balance switches, so each
  // switch is reported as well.
  useEffect(() => addPageOpenAnalytics('WalletPage'), []);

  // Filtering comes before numbering, so the indexes have no gaps: of three items with the second
  // unlisted, the others get 0 and 1.
  const rows = history.items.filter(isListed).map((item, index): Row => ({ key: item.id, kind: 'transaction', item, index, promoMode }));
  // Taken from the unfiltered history, for the 'Updated at' line of the loading and guest views.
  // Coins have no such line.
  const newest = promoMode ? undefined : history.items[0];

  // This return must stay below every hook call, since React needs the same hooks in the same
  // order on each render.
  if (view !== 'content') {
    return (
      <SafeAreaView style={styles.page}>
        <NewHeader showBack titleText={title} subtitleText={newest && `Updated at ${humanReadbleDate(newest.timestamp)}`} />
        {view === 'loading' ? <ListSkeleton /> : <GuestView route="Wallet" title={title} subtitle={invitation} isCoins={promoMode} />}
      </SafeAreaView>
    );
  }

  // Spreading false adds no props, so the cash balance gets no expiry. The recharge form passes an
  // amount first, which is dropped here, as reload wants only the flag.
  const head = (
    <View>
      <BalanceComp balance={promoMode ? coins : cash} totalBalance={total} showTotal showIcon={promoMode} {...(promoMode && expiry)} />
      {promoMode ? (
        <HowToEarn />
      ) : (
        <>
          <RecentHeading title="Recharge your wallet" />
          <PayAndAddComp onSubmit={(_, keepsContent) => reload(keepsContent)} />
        </>
      )}
      {rows.length > 0 && <RecentHeading />}
    </View>
  );

  // The test against null lets a pending time of 0 still show its notice. Only the cash header
  // contains the recharge form, so holdsFields is off for coins. Coin rows are also taller, 96
  // against 76 before scaling.
  return (
    <SafeAreaView style={styles.page}>
      <NewHeader showBack titleText={title} page={page} />
      {pendingSince !== null && <ZennoPaymentPendingDescription orderMode time={pendingSince} />}
      <RowList
        holdsFields={!promoMode}
        rows={rows}
        renderRow={renderRow}
        reusable={REUSABLE}
        rowHeight={getDynamicWidth(promoMode ? 96 : 76)}
        header={head}
        footer={<ListFoot history={history} />}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  link: { alignSelf: 'center', paddingVertical: 6 },
  underlined: { textDecorationLine: 'underline' },
  more: { alignItems: 'center' },
});
