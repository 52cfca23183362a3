/*
 * Shows the shopper's past orders with a search field and a filter sheet. `useOrderHistory` holds
 * the search text, the filters and the rows, and its `view` picks one of three bodies: a notice
 * while loading or after a failure, a page for an empty list or a signed-out shopper, or the list
 * itself. Pulling down and the retry button both call the same `onRefresh`.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { ScreenNotice } from '@/components/async';
import { NewHeader } from '@/components/headers';
import { NoOrders, type WhyNoOrders } from '@/features/orders/NoOrders';
import { OrderList } from '@/features/orders/OrderList';
import type { ScreenProps } from '@/navigation/routes';
import { PullToRefresh } from '@/platform/PullToRefresh';
import { OrderFilterModal } from './OrderFilterModal';
import { OrderHistoryFilterComp } from './OrderHistoryFilterComp';
import { OrderHistorySkeleton } from './OrderHistorySkeleton';
import { useOrderHistory } from './useOrderHistory';

type NothingProps = { why: WhyNoOrders; refreshing: boolean; onRefresh: () => void };

/**
 * A scroll view although there is little to scroll, because pulling to refresh needs one. A
 * shopper without orders can thus still look for new ones.
 */
const Nothing = ({ why, ...pull }: NothingProps) => (
  <ScrollView refreshControl={<PullToRefresh {...pull} />} contentContainerStyle={styles.nothing}>
    <NoOrders why={why} />
  </ScrollView>
);

export default function MyOrders({ route }: ScreenProps<'MyOrders'>) {
  // The screen can be opened without any data, and then counts as an ordinary visit.
  // `isGuestPaying` changes the reason given on the empty page, whether the view is 'empty' or
  // 'signedOut'.
  const params = route.params?.data ?? {};
  const history = useOrderHistory(params);
  const { view, refreshing, onRefresh } = history;
  // The sheet is mounted just while this is true, so it starts from the filters in force each time
  // and forgets choices that weren't applied.
  const [showFilterModal, setShowFilterModal] = useState(false);

  useEffect(() => {
    // Reported twice on purpose: the brand's statistics expect it.
    addPageOpenAnalytics('MyOrders');
    addPageOpenAnalytics('MyOrders');
  }, []);

  return (
    <SafeAreaView style={styles.page}>
      <NewHeader showBack titleText="Order History" page={view === 'loading' ? '' : 'OrdersPage'} />
      {(view === 'loading' || view === 'failed') && (
        <ScreenNotice status={view} error={history.error} retry={onRefresh}>
          <OrderHistorySkeleton />
        </ScreenNotice>
      )}
      {(view === 'empty' || view === 'signedOut') && (
        <Nothing why={params.isGuestPaying ? 'guestPaying' : view} refreshing={refreshing} onRefresh={onRefresh} />
      )}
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
            // Applying hands over new filters, whereas the search button calls `search` without
            // any.
            history.search(filters);
          }}
        />
      )}
    </SafeAreaView>
  );
}

/**
 * `flexGrow` stretches the empty page to the full height, yet lets it become longer than the
 * screen.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  nothing: { flexGrow: 1, paddingHorizontal: 16 },
});
