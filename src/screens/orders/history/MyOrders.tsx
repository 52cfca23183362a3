import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { EmptyBlock, emptyPictures } from '@/components/display';
import { NewHeader } from '@/components/headers';
import { ScreenNotice } from '@/components/loading';
import { OrderList } from '@/features/orders/OrderList';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import { PullToRefresh } from '@/platform/PullToRefresh';
import { store } from '@/store';
import { setSignedAction, SIGN_IN } from '@/store/actions';
import { height, width } from '@/utils/sizing';
import { OrderFilterModal } from './OrderFilterModal';
import { OrderHistoryFilterComp } from './OrderHistoryFilterComp';
import { OrderHistorySkeleton } from './OrderHistorySkeleton';
import { useOrderHistory } from './useOrderHistory';

const NOTHING = {
  empty: {
    title: 'No order history!',
    subtitle: "It looks like you haven't odered yet. Your current and past orders will be displayed here.",
    buttonText: 'Back to Home',
  },
  signedOut: { title: 'Login to view orders', subtitle: 'Login to view your orders, get offers and more', buttonText: 'Login' },
  guestPaying: {
    title: 'We are verifying your payment',
    subtitle:
      'Please don’t pay again: this can take up to 30 minutes, and your order is placed as soon as the payment is confirmed. ' +
      'If it isn’t, any amount deducted will be refunded within 5-7 business days.',
    buttonText: 'Back to Home',
  },
};

type NothingProps = { why: keyof typeof NOTHING; refreshing: boolean; onRefresh: () => void };

function Nothing({ why, ...pull }: NothingProps) {
  const go = useGo();
  const onPress = () => (why === 'signedOut' ? store.dispatch(setSignedAction(SIGN_IN)) : go.to('Home'));
  return (
    <ScrollView refreshControl={<PullToRefresh {...pull} />} contentContainerStyle={styles.nothing}>
      <EmptyBlock {...NOTHING[why]} src={emptyPictures.orders} width={width - 32} height={Math.round(height / 2)} marginTop={40} onPress={onPress} />
    </ScrollView>
  );
}

export default function MyOrders({ route }: ScreenProps<'MyOrders'>) {
  const params = route.params?.data ?? {};
  const history = useOrderHistory(params);
  const { view, refreshing, onRefresh } = history;
  const [showFilterModal, setShowFilterModal] = useState(false);

  useEffect(() => addPageOpenAnalytics('MyOrders'), []);

  return (
    <SafeAreaView style={styles.page}>
      <NewHeader showBack titleText="Order History" page={view === 'loading' ? '' : 'OrdersPage'} />
      {(view === 'loading' || view === 'failed') && (
        <ScreenNotice status={view} error={history.error} retry={onRefresh}>
          <OrderHistorySkeleton />
        </ScreenNotice>
      )}
      {(view === 'empty' || view === 'signedOut') && <Nothing why={params.isGuestPaying ? 'guestPaying' : view} refreshing={refreshing} onRefresh={onRefresh} />}
      {view === 'list' && (
        <>
          <OrderHistoryFilterComp
            searchQuery={history.text}
            setSearchQuery={history.setText}
            onSearchClick={() => history.search()}
            onFilterClick={() => setShowFilterModal(true)}
          />
          <View style={styles.page}>
            <OrderList {...history.rows} refreshing={refreshing} onRefresh={onRefresh} />
            {history.isSearching && <OrderHistorySkeleton style={StyleSheet.absoluteFill} />}
          </View>
        </>
      )}
      {showFilterModal && (
        <OrderFilterModal
          defaultFilters={history.filters}
          onClose={() => setShowFilterModal(false)}
          onApply={(filters) => {
            setShowFilterModal(false);
            history.search(filters);
          }}
        />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  nothing: { flexGrow: 1, paddingHorizontal: 16 },
});
