/*
 * Draws one row of the order history from an `Order` that has already been read. The upper part is
 * a single button with the status heading and the card, and it opens the order's details. Below
 * it, a delivered piece that may still be reviewed gets a rating block. Whether it may comes from
 * the `reviews` object that the parent passes in, so rows that get the same object share its
 * answers. One flag, `canReview`, both squares the card's lower corners and shows the rating
 * block, so the two frames meet as one.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { AppText, Span } from '@/components/AppText';
import { CachedImage } from '@/components/pictures/CachedImage';
import { SvgImage } from '@/components/SvgImage';
import { QuickRating } from '@/features/reviews/QuickRating';
import { CouponsBanner } from '@/features/sections/CouponsBanner';
import * as icons from '@/icons/features/orderStatus';
import { getRuvoCoinOrderItemXml } from '@/icons/library/coins';
import { useGo } from '@/navigation/go';
import type { Id } from '@/records';
import { GREY, LINE, MUTED, PINK } from '@/utils/colors';
import { capitalizeWords, formatIndianCurrency } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import { orderDetailsParams, type Order } from './order';
import { OrderedVariant } from './OrderedVariant';
import { useCanReview, type ReviewChecks } from './reviewChecks';
import { getOrderIconStatus, isDelivered, statusLine } from './statuses';

/**
 * Looked up with the word from `getOrderIconStatus`, without a fallback, so a new word in
 * `StatusIcon` needs an entry here too. The elements are created once and used by every row.
 */
const ICONS = {
  pending: <icons.OrderPendingIcon />,
  confirmed: <icons.OrderConfirmedIcon />,
  delivered: <icons.OrderDeliveredIcon />,
  return: <icons.OrderReturnIcon />,
  exchange: <icons.OrderExchangeIcon />,
  warranty: <icons.OrderWarrantyIcon />,
  replating: <icons.OrderReplatingIcon />,
  cancelled: <icons.OrderCancelledIcon />,
};

/**
 * The receiver's name is added only when the line itself is delivered. A line with status
 * "archived" thus reads "Delivered to" and the name, while one in transit shows its status alone.
 */
function Status({ order }: { order: Order }) {
  const { full_name, action_date_text } = order.row;
  // Undefined for a placed order whose line has no status. No icon is drawn then, and the texts
  // take the full width.
  const word = getOrderIconStatus(order);
  return (
    <View style={styles.status}>
      {word && ICONS[word]}
      <View style={styles.texts}>
        <AppText font="demi" size={16} numberOfLines={2}>
          {statusLine(order)}
          {!!full_name && isDelivered(order.line.status) && <Span font="reg"> to {capitalizeWords(full_name)}</Span>}
        </AppText>
        {!!action_date_text && (
          <AppText size={13} color={MUTED}>
            {action_date_text}
          </AppText>
        )}
      </View>
    </View>
  );
}

/**
 * The pieces are read only for their pictures, and two may have the same one, so the position is
 * the key. It also gives the label: the piece at 0 is "Item 1".
 */
const BoxContents = ({ pieces }: { pieces: { src?: string }[] }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={styles.box}
    contentContainerStyle={styles.pieces}>
    {pieces.map(({ src }, at) => (
      <View key={at} style={styles.piece}>
        <CachedImage uri={src} style={styles.piecePicture} />
        <AppText size={11} color={GREY}>
          Item {at + 1}
        </AppText>
      </View>
    ))}
  </ScrollView>
);

/**
 * The size is left out for a box, as its pieces are shown instead, and for an order that is
 * pending or in the making. The coins appear only once the line is delivered, and `cashback` is 0
 * when the backend sent none, which hides them.
 */
function Summary({ order: { kind, name, cashback, line, row, isGold, isBox }, index }: { order: Order; index: number }) {
  // May be missing or empty. The check below turns the length into a boolean, as a bare 0 would be
  // rendered as text outside a text element, which React Native doesn't allow.
  const pieces = row.item?.byob_items;
  // A name wins over the kind: "#1001" gives "Order ID #1001" even while the payment is pending.
  // Without a name, only a pending order has a text, and for the others this is false and no line
  // is drawn.
  const reference = name ? `Order ID ${name}` : kind === 'pending' && 'Order Payment Pending';
  return (
    <View style={styles.summary}>
      <AppText font="demi" size={15} line={20} numberOfLines={2}>
        {line.title}
      </AppText>
      {/* Gold may be made in another size than its variant's, and the row doesn't contain that size. */}
      {kind === 'placed' && !isGold && !isBox && <OrderedVariant productId={line.productId} sku={row.sku} />}
      {!!pieces?.length && <BoxContents pieces={pieces} />}
      {reference && (
        <AppText size={13} color={GREY}>
          {reference}
        </AppText>
      )}
      {cashback !== 0 && isDelivered(line.status) && (
        <View style={styles.coins}>
          <SvgImage svg={getRuvoCoinOrderItemXml()} width={18} height={18} />
          <AppText size={13} testID={`order_item_${index}_price_text`}>
            {formatIndianCurrency(cashback, false)} RUVO Coins Earned
          </AppText>
        </View>
      )}
      <AppText font="demi" color={PINK} style={styles.link}>
        View Details
      </AppText>
    </View>
  );
}

/**
 * Offers two ways to review: the stars directly in the row, or the banner's button, which opens
 * the review page.
 */
function Rating({ order, productId }: { order: Order; productId: Id }) {
  const go = useGo();
  const openReview = () => {
    // A row may have no `item`. The empty object then leaves these fields undefined instead of
    // throwing.
    const { title, image_url, src } = order.row.item ?? {};
    // Two different ids are passed: `id` is the product's, and `orderMiniId` is that of the order
    // it was bought in.
    go.push('WriteReviews', { data: { id: productId, title, image_url, src }, grantReward: true, orderMiniId: order.id });
    sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'OrderDetailsWriteReview', { product_id: productId, title });
  };
  return (
    <View style={styles.rating}>
      <AppText align="center">
        Rate & Review to <Span font="demi">win RUVO Coins</Span>
      </AppText>
      <QuickRating productId={productId} size={5.5} isOfOrder />
      <CouponsBanner isHome={false} subTitle="on adding a review" showButton actiontitle="Add Now" onPress={openReview} />
    </View>
  );
}

type EachOrderNewProps = {
  order: Order;
  /**
   * Combined with the answer from `reviews`: a blocked piece gets no rating even if that answer
   * allows one.
   */
  index: number;
  /** The piece can't be reviewed. */
  isBlocked: boolean;
  /**
   * Must stay the same object between renders, as `useCanReview` has it among its effect's
   * dependencies and its answers are stored inside.
   */
  reviews: ReviewChecks;
};

/** One line of an order in the history. The rating is beside the row's button, not inside, as it has buttons of its own. */
export function EachOrderNew({ order, index, isBlocked, reviews }: EachOrderNewProps) {
  const go = useGo();
  // This is the status of the line, not of the whole order, so one piece can be rated while
  // another of the same order is still on its way.
  const { productId, status, picture } = order.line;
  // Passing undefined for a piece that isn't delivered saves the request. The hook must stay left
  // of `&&`: behind `!isBlocked` it would be skipped in some renders, and React needs the same
  // hooks in each.
  const canReview = useCanReview(reviews, isDelivered(status) ? productId : undefined) && !isBlocked;
  return (
    <View testID="order_row" style={styles.row}>
      <Pressable
        role="button"
        onPress={() => go.push('OrderDetails', { data: orderDetailsParams(order) })}
        style={({ pressed }) => pressed && styles.pressed}>
        <Status order={order} />
        <View style={[styles.card, canReview && styles.aboveRating]}>
          <CachedImage uri={picture} style={styles.picture} />
          <Summary order={order} index={index} />
        </View>
      </Pressable>
      {canReview && productId !== undefined && <Rating order={order} productId={productId} />}
    </View>
  );
}

const SPACE = responsiveWidth(3);
/**
 * Shared by the card and the rating block, so that their borders and paddings line up. The rating
 * drops its own top border, as the card's bottom border already separates them.
 */
const framed = { padding: SPACE, gap: SPACE, borderWidth: 1, borderColor: LINE, borderRadius: 10 };

/**
 * `flexGrow: 0` on the box keeps its scroll view as high as its pieces, as a scroll view otherwise
 * grows to fill the column.
 */
const styles = StyleSheet.create({
  row: { marginBottom: responsiveWidth(2.5), padding: responsiveWidth(5), backgroundColor: 'white' },
  pressed: { opacity: 0.7 },
  status: { flexDirection: 'row', alignItems: 'center', gap: SPACE, marginBottom: SPACE },
  texts: { flex: 1, gap: 2 },
  card: { ...framed, flexDirection: 'row' },
  aboveRating: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  picture: { width: responsiveWidth(30), height: responsiveWidth(30), borderRadius: 8 },
  summary: { flex: 1, justifyContent: 'center', gap: 6 },
  box: { flexGrow: 0 },
  pieces: { gap: 10 },
  piece: { alignItems: 'center', gap: 2 },
  piecePicture: { width: 35, height: 35, borderRadius: 4 },
  coins: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  link: { textDecorationLine: 'underline' },
  rating: { ...framed, borderTopWidth: 0, borderTopLeftRadius: 0, borderTopRightRadius: 0 },
});
