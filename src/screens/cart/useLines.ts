import { useEffect, useState } from 'react';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { useOptional } from '@/components/async';
import { useScreenFocus } from '@/components/useScreenFocus';
import { useHeld } from '@/utils/holder';
import { setupViewCartEvent } from '@/features/cart/cartReports';
import { shownOf } from './basket';
import { withSelection, type CartActions } from './cartActions';

/** Another name each time the screen comes into view. */
function useVisit(isSeen: boolean): string {
  const [last, hold] = useState({ isSeen, count: 0 });
  const now = last.isSeen === isSeen ? last : { isSeen, count: last.count + (isSeen ? 1 : 0) };
  if (now !== last) hold(now);
  return `${now.count}`;
}

/** The lines to show. Each visit reads them anew and then brings their prices up to date. */
export function useLines(actions: CartActions) {
  const { basket } = actions;
  const isSeen = useScreenFocus();
  const visit = useVisit(isSeen);
  const kept = useHeld(basket);
  const unselected = useHeld(actions.unselected);

  const reading = useOptional(visit, basket.load, null, { isUrgent: true });
  const refreshPrices = async () => {
    await basket.refreshCartPrices(basket.withTodaysPrices);
    setupViewCartEvent(actions.lines(), basket.isBuyNow);
  };
  const pricing = useOptional(reading.isPending ? null : visit, refreshPrices, undefined);

  useEffect(() => {
    if (!isSeen) return;
    addPageOpenAnalytics('Cart');
    // A gift message that was typed and not saved outlasts the way to another screen.
    return () => void actions.updateGiftWrapInCache();
  }, [actions, isSeen]);

  const lines = withSelection(shownOf(kept, basket.isBuyNow), unselected);
  return {
    visit,
    /** What the device holds is shown at once; only an empty cart has to wait for the server's word. */
    isLoaded: lines.length > 0 || reading.wasAnswered,
    /** The prices may be about to change. */
    isLoading: reading.isPending || pricing.isPending,
    lines,
  };
}
