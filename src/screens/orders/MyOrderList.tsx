/*
 * Lists fixed rows that differ only in their status and its colour. On opening, it reports the
 * page and requests the first page of orders, but the rows come from the constants and don't
 * depend on the answer.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { OrderApi } from '@/api/orders';
import { AppText } from '@/components/AppText';
import { NewHeader } from '@/components/headers';
import { ChevronRightIcon } from '@/icons/features/account';
import { BLUE, FAINT, GREEN, GREY, LINE, RED } from '@/utils/colors';

/**
 * Every status in `SAMPLES` needs an entry here, because the row looks up its text colour by
 * status.
 */
const COLOURS = { Purchased: GREEN, Delivered: GREEN, Cancelled: RED, 'On The Way': '#FAC814', Information: BLUE, Archived: FAINT };
/**
 * `as const` keeps the exact words as types, so they can index `COLOURS`. Some statuses repeat, so
 * rows are keyed by position.
 */
const SAMPLES = ['Cancelled', 'Purchased', 'On The Way', 'Delivered', 'Information', 'Archived', 'Archived', 'Delivered'] as const;

/** Sample rows, the same for everyone. The shopper's own orders are in `MyOrders`. */
export default function MyOrderList() {
  // Runs once per mounting. The `catch` keeps a failed request from becoming an unhandled
  // rejection.
  useEffect(() => {
    addPageOpenAnalytics('MyOrderList');
    OrderApi.fetchOrders({ page: 0 }).catch(() => undefined);
  }, []);

  return (
    <SafeAreaView style={styles.page}>
      <NewHeader showBack titleText="My Order" />
      <ScrollView>
        {SAMPLES.map((status, at) => (
          <View key={at} style={styles.row}>
            <View style={styles.texts}>
              <AppText font="demi" size={16}>
                #R2021091401
              </AppText>
              <AppText color={GREY}>1 item</AppText>
              <AppText color={COLOURS[status]}>{status}</AppText>
              <AppText font="demi">Ordered on Sept 14, 2021</AppText>
            </View>
            <View style={styles.end}>
              <ChevronRightIcon width={6} height={12} />
              <AppText size={16}>$700</AppText>
            </View>
          </View>
        ))}
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * `texts` takes the free width and pushes `end` to the right. `end` is stretched to the height of
 * the row, so its arrow sits at the top and the amount at the bottom.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  row: { flexDirection: 'row', padding: 16, borderBottomWidth: 1, borderColor: LINE },
  texts: { flex: 1, gap: 4 },
  end: { alignItems: 'flex-end', justifyContent: 'space-between', paddingTop: 4 },
});
