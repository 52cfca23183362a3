/*
 * Gathers the timeline, tracking address, certificate and care tip for one line. The status and
 * the kind of order first decide which requests are needed, and a `null` key stands for a request
 * that isn't. The answers are then reduced to values that the card can test simply for being
 * there.
 */
import { dataOf } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { ProductApi } from '@/api/products';
import { useLoaded } from '@/components/async';
import type { Order } from '@/features/orders/order';
import { isDelivered } from '@/features/orders/statuses';
import type { OrderLineItem, RefundEntry, StatusTimeline } from '@/records/orders';
import { webAddress } from '../webAddress';
import { followsReturn, refundTimeline } from './timelines';

/**
 * The answer's `message` counts as the certificate only when its `data` is exactly `true`.
 * Otherwise the result is an empty string.
 */
async function fetchCertificate({ variant_id = '', sku = '' }: OrderLineItem): Promise<string> {
  const { data: answer } = await OrderApi.checkAuthencity(variant_id, sku);
  return (answer.data === true && answer.message) || '';
}

/** Loads what one line's card shows, and again when the line's status changes. Parts that fail to load are left out. */
export function useLineFacts(item: OrderLineItem, order: Order, refund?: RefundEntry, mtoTimeline?: StatusTimeline) {
  const status = item.item_status ?? '';
  const isInTransit = status.toLowerCase() === 'in transit';
  const isMto = order.kind === 'mto';
  const isRefunded = followsReturn(refund, status);
  const whenFinished = isDelivered(status) ? 'finished' : null;
  const shipment = isInTransit && item.fulfillment_id ? String(item.fulfillment_id) : null;

  // The `null` is the id of an order in the making. Those have their own timeline request.
  const steps = useLoaded(isMto || isRefunded ? null : status, () => dataOf(OrderApi.getOrderStatusTimeline(status, null, order.id)));
  const tracking = useLoaded(shipment, () => dataOf(OrderApi.getItemTrackingUrl({ fulfillment_id: shipment ?? '' })));
  const certificate = useLoaded(whenFinished, () => fetchCertificate(item));
  const careTip = useLoaded(whenFinished, () => dataOf(ProductApi.careTips({ sku: item.sku ?? '' })));

  // A refund's steps come first. If the refund's status has no timeline, an order in the making
  // falls back to `mtoTimeline`.
  const timeline = (isRefunded && refundTimeline(refund)) || (isMto ? mtoTimeline : steps.data);
  // A timeline without steps is returned as undefined. Tracking counts as loading only if there is
  // a shipment to track.
  return {
    status,
    isInTransit,
    timeline: timeline?.statuses?.length ? timeline : undefined,
    isTrackingLoading: !!shipment && tracking.status === 'loading',
    trackingUrl: webAddress(tracking.data?.tracking_urls?.[0]),
    certificate: certificate.data,
    careUrl: webAddress(careTip.data),
  };
}
