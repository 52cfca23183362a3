/*
 * Supplies the order screen with its order and keeps it current. A placed order is loaded by its
 * id, and loaded again when the screen regains focus or the app reports a change to it. An order
 * that is pending or made to order is shown from its stored data instead, which a later answer may
 * replace. The cancel reasons and blocked SKUs are loaded beside it and may be missing without
 * stopping the screen.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { StaticsApi } from '@/api/home';
import { OrderApi } from '@/api/orders';
import { useLoaded, useNewest } from '@/components/async';
import { useScreenFocus } from '@/components/useScreenFocus';
import { changedOrder } from '@/features/orders/changedOrder';
import type { Order } from '@/features/orders/order';
import type { EligibleReturnType, StatusTimeline } from '@/records/orders';
import { isSameId } from '@/utils/ids';
import { loadOrder, madeMeanwhile, optional, storedOrder, type ShownOrder } from './loadOrder';

const BUILT_IN_REASONS = ['Expected a shorter delivery time', 'Changed my mind', 'Ordered by mistake', 'Wrong Product', 'Just want to cancel'];

/** The server's reasons, or the built-in ones: without a reason no order could be cancelled. */
function cancelReasonsOf(points: unknown): EligibleReturnType[] {
  // Entries that are null or have no label would give an empty choice, so they are dropped. If
  // none is left, the built-in reasons are used.
  const given = Array.isArray(points) ? (points as EligibleReturnType[]).filter((point) => point?.label) : [];
  return given.length > 0 ? given : BUILT_IN_REASONS.map((label) => ({ label }));
}

/** Loads the order, and reloads it in the background whenever the shopper returns to the screen. */
export function useOrder(order: Order) {
  const isStored = order.kind !== 'placed';
  // The order shown last. It is handed to the next load and is also the fallback for an unasked
  // one that fails.
  const last = useRef<ShownOrder>(undefined);
  /** Whether the order is loaded again without her asking. If that fails, the order stays as it is: a toast would replace the news of the change. */
  const isUnasked = useRef(false);
  const load = async () => {
    const kept = isUnasked.current ? last.current : undefined;
    // Cleared before the request starts, so that the next reload, if she asks for it herself,
    // reports its failure again.
    isUnasked.current = false;
    return loadOrder(order, last.current).catch((error: unknown) => {
      if (kept) return kept;
      throw error;
    });
  };
  const loaded = useLoaded(isStored ? null : String(order.id), load);
  const returnTypes = useLoaded('reasons', () => optional(StaticsApi.getReturnTypes()));
  const blocked = useLoaded('blocked', () => optional(OrderApi.fetchBlockedProductSkus()));
  const [mtoTimeline, setMtoTimeline] = useState<StatusTimeline>();
  const [stored, setStored] = useState(() => (isStored ? storedOrder(order) : undefined));

  useEffect(() => {
    last.current = loaded.data;
  }, [loaded.data]);
  useEffect(() => addPageOpenAnalytics('OrderDetails'), []);

  const isSeen = useScreenFocus();
  const wasSeen = useRef(false);
  const begin = useNewest();
  const refresh = useEffectEvent(() => {
    if (order.kind === 'mto') {
      // One ticket covers both requests below: a newer visit makes the late answers of this one
      // void.
      const isNewest = begin();
      optional(OrderApi.getMtoOrderDetails(order.id)).then((made) => made?.app_timeline && isNewest() && setMtoTimeline(made.app_timeline));
      madeMeanwhile(order).then((now) => now && isNewest() && setStored(now));
    }
    if (isStored) return;
    addPageOpenAnalytics('OrderDetails');
    // The first focus comes with the load that `useLoaded` starts by itself. Reloading then would
    // request the order twice.
    if (wasSeen.current) loaded.reload();
    wasSeen.current = true;
  });
  useEffect(() => {
    if (isSeen) refresh();
  }, [isSeen]);

  // The subscription is made once, and the effect event lets it still see the current order and
  // `loaded`.
  const handleChange = useEffectEvent(() => {
    if (!isSameId(changedOrder.get().id, order.id)) return;
    isUnasked.current = true;
    loaded.reload();
  });
  useEffect(() => changedOrder.subscribe(() => handleChange()), []);

  return {
    loaded,
    shown: stored ?? loaded.data,
    mtoTimeline,
    blockedSkus: Array.isArray(blocked.data) ? blocked.data : undefined,
    cancellationReasons: cancelReasonsOf(returnTypes.data?.Cancellation?.points),
  };
}
