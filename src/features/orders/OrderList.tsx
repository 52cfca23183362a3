/*
 * Shows the loaded history rows in a scrolling list, with a banner above it while the shopper has
 * purchases to review. The rows and the paging state come from the parent. The list itself loads
 * only what concerns reviews: whether anything is unreviewed and which SKUs are blocked. It also
 * owns the `reviews` object that its rows share, so a row that scrolls away and back finds its
 * earlier answer.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dataOf } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { ProductApi } from '@/api/products';
import { ListEnd } from '@/components/async';
import type { ListEndProps } from '@/components/async/ListEnd';
import { EmptyBlock, emptyPictures } from '@/components/display';
import { useScreenFocus } from '@/components/useScreenFocus';
import { CouponsBanner } from '@/features/sections/CouponsBanner';
import { RowList } from '@/platform/RowList';
import { PAPER } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { EachOrderNew } from './EachOrderNew';
import type { HistoryRow } from './history';
import { createReviewChecks } from './reviewChecks';

/**
 * Both review requests are extras. If one fails, its state keeps the last value and the orders are
 * shown as usual.
 */
const ignored = () => undefined;

/** Loaded again whenever the list comes into view, as the shopper may have just written a review. */
function useReviewOffer() {
  const isFocused = useScreenFocus();
  const [blockedSkus, setBlockedSkus] = useState<string[]>([]);
  const [hasUnreviewed, setHasUnreviewed] = useState(false);
  useEffect(() => {
    // The effect also runs when the focus is lost, and nothing is requested then.
    if (!isFocused) return;
    dataOf(ProductApi.getRecentNotReviewedOrders(), []).then((items) => setHasUnreviewed(items.length > 0), ignored);
    dataOf(OrderApi.fetchBlockedProductSkus(), []).then(setBlockedSkus, ignored);
  }, [isFocused]);
  // While the list of blocked pieces is not loaded, or is empty, all pieces count as blocked.
  return { hasUnreviewed, isBlocked: (sku = '') => blockedSkus.length === 0 || blockedSkus.includes(sku) };
}

/**
 * `index` counts through all loaded pages, not within one. It ends up in the row's test ID.
 */
const listed = (rows: HistoryRow[]) => rows.map(({ id, order }, index) => ({ key: id, kind: 'order', order, index }));

const EmptyOrder = () => <EmptyBlock src={emptyPictures.orders} title="No orders found " hideButton />;

/**
 * The props that the list doesn't name itself are collected in `end` and go to the footer.
 * `loadMore` is used twice: there and when the scrolling nears the end.
 */
type OrderListProps = ListEndProps & {
  orderList: HistoryRow[];
  /** The list scrolls to its top when this changes. */
  start?: number;
  onScroll?: (offset: number) => void;
  refreshing?: boolean;
  onRefresh?: () => void;
};

/** Renders the rows of `fetchOrderHistory`. The parent loads the pages. */
export function OrderList({ orderList, start, onScroll, refreshing, onRefresh, ...end }: OrderListProps) {
  const { hasUnreviewed, isBlocked } = useReviewOffer();
  // The function is passed, not called, so React runs it for the first render only. Calling it
  // here would build an unused object on each render.
  const [reviews] = useState(createReviewChecks);
  // Must come after the hooks, as a list that goes from empty to filled would otherwise change
  // their number between renders.
  if (orderList.length === 0) return <EmptyOrder />;
  return (
    <View testID="my_orders_list_container" style={styles.list}>
      {hasUnreviewed && (
        <View style={styles.strip}>
          <CouponsBanner isHome={false} subTitle="on adding a review for your purchase" />
        </View>
      )}
      <RowList
        key={start}
        rows={listed(orderList)}
        renderRow={({ order, index }) => <EachOrderNew order={order} index={index} isBlocked={isBlocked(order.row.sku)} reviews={reviews} />}
        rowHeight={responsiveWidth(75)}
        footer={<ListEnd {...end} />}
        onEndNear={end.loadMore}
        onScroll={onScroll}
        refreshing={refreshing}
        onRefresh={onRefresh}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: PAPER },
  strip: { marginBottom: 1, paddingHorizontal: responsiveWidth(5), paddingBottom: responsiveWidth(2.5), backgroundColor: 'white' },
});
