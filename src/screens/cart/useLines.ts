import { useEffect, useRef, useState } from 'react';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { isUndecided } from '@/api/answers';
import { useOptional } from '@/components/async';
import { useScreenFocus } from '@/components/useScreenFocus';
import { setupViewCartEvent } from '@/features/cart/cartReports';
import { fetchLatestDataHelper } from '@/features/cart/freshLines';
import { useAppActive } from '@/platform/useAppActive';
import type { LoadPrices } from '@/shopper/cartLines';
import { useHeld } from '@/utils/holder';
import { shownOf } from './basket';
import { withSelection, type CartActions } from './cartActions';

/** A new key each time the screen comes into view. */
function useVisit(isSeen: boolean): string {
  const [last, hold] = useState({ isSeen, count: 0 });
  const now = last.isSeen === isSeen ? last : { isSeen, count: last.count + (isSeen ? 1 : 0) };
  if (now !== last) hold(now);
  return `${now.count}`;
}

/** She can change what is there after this time, although it may be out of date. */
const PATIENCE_MS = 5000;
/** Only after this time a cart is called empty without the shop having said so. */
const PATIENCE_IF_EMPTY_MS = 20_000;

/** The lines to show. Each visit loads them again and then refreshes their prices. */
export function useLines(actions: CartActions) {
  const { basket } = actions;
  const isSeen = useScreenFocus();
  const isInFront = useAppActive();
  const visit = useVisit(isSeen);
  const kept = useHeld(basket);
  const unselected = useHeld(actions.unselected);

  const lines = withSelection(shownOf(kept, basket.isBuyNow), unselected);

  const options = { isUrgent: true, isHidden: !isSeen || !isInFront };
  const reading = useOptional<string | null>(visit, () => basket.load().then(() => visit), null, {
    ...options,
    longestWaitMs: lines.length ? PATIENCE_MS : PATIENCE_IF_EMPTY_MS,
  });
  /** Stored lines are shown immediately. Only an empty cart waits for the server. */
  const isKnown = lines.length > 0 || reading.wasAnswered;

  /** Prices that are refreshed a second time don't report the same visit again. */
  const reportedVisit = useRef('');
  const report = () => {
    if (reportedVisit.current === visit) return;
    reportedVisit.current = visit;
    setupViewCartEvent(actions.lines(), basket.isBuyNow);
  };
  // If the lines come late, the stored ones get their prices first, and all get them once more afterwards.
  const isRead = isKnown && (!reading.isPending || reading.isFailing);
  const request = isRead ? `${visit} ${reading.data}` : null;
  /** The last request for prices that failed, until the shop answers again. */
  const failed = useRef<string>(null);
  const loadPrices: LoadPrices = async (lines, show) => {
    // A failing shop isn't asked for every product again before it has answered this one request for the prices of all lines, be it with a
    // refusal. A "Buy Now" sends only this request anyway.
    if (basket.isBuyNow || failed.current !== request) return basket.withTodaysPrices(lines, show);
    const priced = await fetchLatestDataHelper(lines).catch((error: unknown) => (isUndecided(error) ? Promise.reject(error) : lines));
    failed.current = null;
    await show(priced);
    return basket.withTodaysPrices(priced, show);
  };
  const refreshPrices = async () => {
    const refreshed = basket.refreshCartPrices(loadPrices).finally(report);
    await refreshed.catch((error: unknown) => {
      failed.current = request;
      throw error;
    });
  };
  const pricing = useOptional(request, refreshPrices, undefined, { ...options, longestWaitMs: PATIENCE_MS });

  useEffect(() => {
    if (!isSeen) return;
    addPageOpenAnalytics('Cart');
    // Saves a typed gift message when the shopper leaves the screen.
    return () => void actions.updateGiftWrapInCache();
  }, [actions, isSeen]);

  return { visit, lines, isKnown, reading, pricing };
}
