/*
 * Requests the estimate on demand and keeps the answer, the error and whether it was ever asked
 * for.
 */
import { useState } from 'react';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { OrderApi } from '@/api/orders';
import { useAction } from '@/components/async';
import type { Id } from '@/records';
import type { ExchangeBuyBackEstimate } from '@/records/orders';

/** Today's value of the gold in a line. `show` is called after the answer, also after a failure. */
export function useEstimate(orderId: Id, itemId: Id | undefined, show: () => void) {
  const [estimate, setEstimate] = useState<ExchangeBuyBackEstimate | null>(null);
  const [error, setError] = useState('');
  // Set before the request is sent and never reset, so it is already true while the answer is
  // awaited.
  const [wasRequested, setRequested] = useState(false);

  const { run, isBusy } = useAction(async () => {
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'EXCHANGE_BUYBACK_KNOW_YOUR_GOLD_PRICE_PRESS', {});
    setRequested(true);
    // Turning a failure into null lets the lines below run, so `show` is still called. The last
    // estimate is kept then, and `error` tells of the failure.
    const answer = await OrderApi.getBuyBackExchangeData({ order_item_id: itemId ?? '', order_id: orderId }).catch(() => null);
    setError(answer ? '' : 'An error occurred');
    if (answer?.data.data) setEstimate(answer.data.data);
    show();
  });

  return { estimate, error, wasRequested, isBusy, getExchangeAndBuyBackData: () => void run() };
}
