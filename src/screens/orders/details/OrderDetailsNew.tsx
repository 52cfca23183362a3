/*
 * Checks whether the route brought an order and shows either its details or a not-found block with
 * a way back. With an order, a hook supplies the rest of the data, and a skeleton inside a notice
 * stands in until there is something to show. The header is drawn in both cases.
 */
import { StatusBar, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ScreenNotice } from '@/components/async';
import { EmptyBlock, emptyPictures } from '@/components/display';
import { NewHeader } from '@/components/headers/NewHeader';
import { OrderDetailsSkeleton } from '@/components/spinners/OrderDetailsSkeleton';
import { readOrder, type Order } from '@/features/orders/order';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import { humanReadbleDate } from '@/utils/format';
import { NOT_FOUND } from './loadOrder';
import { OrderPage } from './OrderPage';
import { useOrder } from './useOrder';

/**
 * The key given to this component joins the ids of the order and its line, so a different order or
 * line mounts it afresh instead of inheriting the earlier state.
 */
function Content({ order }: { order: Order }) {
  const { loaded, shown, ...surroundings } = useOrder(order);
  // Testing this before the status keeps the page on screen whenever there is data, whatever state
  // the load is in.
  if (shown) return <OrderPage shown={shown} reload={loaded.reload} {...surroundings} />;
  if (loaded.status === 'ready') return null;
  return (
    <ScreenNotice {...loaded}>
      <OrderDetailsSkeleton />
    </ScreenNotice>
  );
}

export default function OrderDetailsNew({ route }: ScreenProps<'OrderDetails'>) {
  const go = useGo();
  // A link from the server can open this screen without an order.
  const row = route.params?.data;
  // A row without an id counts as no order, so nothing is loaded for it.
  const order = row?.id === undefined ? undefined : readOrder(row);
  // A placing time of 0 falls back to the row's update time.
  const day = humanReadbleDate(order?.placedAt || row?.updated_at);
  return (
    <SafeAreaView style={styles.page}>
      <StatusBar barStyle="dark-content" />
      <NewHeader
        showBack
        page="OrderDetails"
        titleText={order?.kind === 'pending' ? 'Order Payment Pending' : order?.name}
        subtitleText={day && `Ordered on ${day}`}
      />
      {!order ? (
        <EmptyBlock src={emptyPictures.orders} subtitle={NOT_FOUND} buttonText="Go Back" onPress={go.back} />
      ) : (
        <Content key={`${order.id} ${order.line.id}`} order={order} />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
