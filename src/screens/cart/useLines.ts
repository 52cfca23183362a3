import { useEffect, useRef, useState } from 'react';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { useOptional } from '@/components/async';
import { useScreenFocus } from '@/components/useScreenFocus';
import { setupViewCartEvent } from '@/features/cart/cartReports';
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

const URGENT = { isUrgent: true, longestWaitMs: 5000 };

/** The lines to show. Each visit loads them again and then refreshes their prices. */
export function useLines(actions: CartActions) {
  const { basket } = actions;
  const isSeen = useScreenFocus();
  const visit = useVisit(isSeen);
  const kept = useHeld(basket);
  const unselected = useHeld(actions.unselected);

  const lines = withSelection(shownOf(kept, basket.isBuyNow), unselected);

  const reading = useOptional<string | null>(visit, () => basket.load().then(() => visit), null, URGENT);
  /** Stored lines are shown immediately. Only an empty cart waits for the server. */
  const isKnown = lines.length > 0 || reading.wasAnswered;

  /** Prices that are refreshed a second time don't report the same visit again. */
  const reportedVisit = useRef('');
  const refreshPrices = async () => {
    await basket.refreshCartPrices(basket.withTodaysPrices);
    if (reportedVisit.current === visit) return;
    reportedVisit.current = visit;
    setupViewCartEvent(actions.lines(), basket.isBuyNow);
  };
  // If the lines come late, the stored ones get their prices first, and all get them once more afterwards.
  const pricing = useOptional(isKnown && !reading.isPending ? `${visit} ${reading.data}` : null, refreshPrices, undefined, URGENT);

  useEffect(() => {
    if (!isSeen) return;
    addPageOpenAnalytics('Cart');
    // Saves a typed gift message when the shopper leaves the screen.
    return () => void actions.updateGiftWrapInCache();
  }, [actions, isSeen]);

  return { visit, lines, isKnown, reading, pricing };
}
