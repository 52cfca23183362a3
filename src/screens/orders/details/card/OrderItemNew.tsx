/*
 * Draws the card for one order line and decides which extras its state calls for. `useLineFacts`
 * combines the item, the order, the refund and the made-to-order timeline into the facts used
 * here, and until tracking has loaded a shimmer stands in for the card. The product row comes
 * first, then a review offer, the timeline or a status word, and the blocks for refund, delivery,
 * certificate, care and tracking. Presses are passed up through callbacks, since the card holds no
 * state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { Shimmer } from '@/components/spinners/Shimmer';
import { SvgImage } from '@/components/SvgImage';
import type { Order } from '@/features/orders/order';
import { isDelivered } from '@/features/orders/statuses';
import { getNavigateArrowXml } from '@/icons/library/controls';
import { getAeroplaneXml } from '@/icons/library/deliveryAndStores';
import type { StatusTimeline } from '@/records/orders';
import { GREEN, MIST, MUTED, PALE_PINK, PINK } from '@/utils/colors';
import { humanReadbleDatePicker } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import { productOf } from '../lines';
import { SIDE } from '../look';
import { SheetButton } from '../SheetButton';
import { TextButton } from '../TextButton';
import { OrderTimeline } from './OrderTimeline';
import { personalisationOf, ProductRow, type ProductRowProps } from './ProductRow';
import { RefundClaim } from './RefundClaim';
import { ReviewOffer } from './ReviewOffer';
import { statusWord } from './timelines';
import { useLineFacts } from './useLineFacts';

/**
 * Extends the props of ProductRow because the whole props object is spread into it.
 */
type OrderItemProps = ProductRowProps & {
  order: Order;
  mtoTimeline?: StatusTimeline;
  /** Called when "Track Order" is pressed. */
  onPressAction: (trackingUrl: string) => void;
  /**
   * Gets the certificate value of this line, not an event; `setCareUrl` likewise gets the care
   * link.
   */
  handleAuthenticityButtonPress: (description: string) => void;
  setCareUrl: (url: string) => void;
  /**
   * Passed to RefundClaim as `onDone`, so it runs when the thank-you sheet is closed, not when the
   * message is sent.
   */
  onCloseRefundModal: () => void;
  onRefusedRefund: () => void;
};

/**
 * Shown for a line in transit when `personalisationOf` finds something. A colour without any text
 * is enough.
 */
const BeingCustomised = () => (
  <AppText size={13} line={18} style={styles.note}>
    Good things take time! We’re
    <Span font="demi" color={PINK}>
      {' '}
      hard at work customising{' '}
    </Span>
    this piece for you. We will dispatch it within 14 days of order placement. 🧑‍🔧
  </AppText>
);

/** One line of an order: the piece, its delivery steps, and the buttons for its status. */
export function OrderItemNew(props: OrderItemProps) {
  const { item, index, order, refundItem, isBlocked } = props;
  const { status, isInTransit, timeline, isTrackingLoading, trackingUrl, certificate, careUrl } = useLineFacts(
    item,
    order,
    refundItem,
    props.mtoTimeline,
  );
  // Must stay below the hook call: React needs the same hooks in the same order on every render.
  if (isTrackingLoading) return <Shimmer tone="pale" style={styles.placeholder} />;

  // Undefined when the line has no product to point to, in which case no review is offered.
  const productId = productOf(item);
  // A missing value becomes NaN and null becomes 0; both fail the test, as does "0", and the
  // delivery line is left out.
  const deliveredOn = Number(item.delivered_on) >= 1 ? humanReadbleDatePicker(item.delivered_on, '/') : '';
  // The estimate is kept only while the line is in transit or 'received', and only if it is a
  // string. Otherwise it is empty and its row is not drawn.
  const estimate = (isInTransit || status === 'received') && typeof item.estimated_delivery === 'string' ? item.estimated_delivery : '';

  // The `!!` tests matter: a bare empty string inside a View is an error in React Native. The
  // refund button needs `claimed` to be exactly false, so a refund entry that does not say whether
  // it was claimed gets no button. The UTR line appears only together with a timeline.
  return (
    <View style={[styles.card, index > 0 && styles.parted]}>
      <ProductRow {...props} />
      {isDelivered(status) && productId !== undefined && (
        <ReviewOffer item={item} productId={productId} orderMiniId={order.id} isBlocked={isBlocked} />
      )}
      {timeline ? (
        <OrderTimeline timeline={timeline} />
      ) : (
        <AppText font="demi" size={15} line={36} align="center" testID={`order_item_${index}_status_text`}>
          {statusWord(status)}
        </AppText>
      )}
      {!!timeline && !!refundItem?.arn && (
        <AppText size={11} color={MUTED} align="right" selectable>
          UTR {refundItem.arn}
        </AppText>
      )}
      {!!refundItem?.url && refundItem.claimed === false && (
        <RefundClaim
          request={{ order_id: order.id, sku: item.sku ?? '', url: refundItem.url }}
          onDone={props.onCloseRefundModal}
          onRefused={props.onRefusedRefund}
        />
      )}
      {!!deliveredOn && (
        <AppText font="demi" color={GREEN} align="center">
          Delivered On {deliveredOn}
        </AppText>
      )}
      {!!certificate && (
        <SheetButton title="View Authenticity Certificate" isOutlined onPress={() => props.handleAuthenticityButtonPress(certificate)} />
      )}
      {!!careUrl && (
        <View style={[styles.line, styles.link]}>
          <TextButton title="View Care Tip By RUVO" onPress={() => props.setCareUrl(careUrl)} />
        </View>
      )}
      {!!estimate && (
        <View style={[styles.line, styles.spaced]}>
          <SvgImage svg={getAeroplaneXml()} width={18} height={18} />
          <AppText>
            Estimated delivery by{' '}
            <Span font="demi" color={GREEN}>
              {estimate}
            </Span>
          </AppText>
        </View>
      )}
      {isInTransit && !!personalisationOf(item) && <BeingCustomised />}
      {!!trackingUrl && (
        <View style={[styles.line, styles.link]}>
          <SvgImage svg={getNavigateArrowXml()} width={16} height={16} />
          <TextButton title="Track Order" onPress={() => props.onPressAction(trackingUrl)} />
        </View>
      )}
    </View>
  );
}

/**
 * The margin of -10 on `link` offsets the card's gap of 14, leaving 4 between a text button and a
 * neighbour without a margin. `parted` draws the dividing line above every card but the first.
 */
const styles = StyleSheet.create({
  placeholder: { width: responsiveWidth(90), height: responsiveWidth(40), alignSelf: 'center', marginVertical: SIDE, borderRadius: 8 },
  card: { gap: 14, marginHorizontal: SIDE, paddingVertical: SIDE },
  parted: { borderTopWidth: 1, borderTopColor: MIST },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  spaced: { gap: 8 },
  link: { marginVertical: -10 },
  note: { padding: 10, borderRadius: 8, backgroundColor: PALE_PINK },
});
