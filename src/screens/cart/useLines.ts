import { useEffect, useState } from 'react';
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

/** The checkout doesn't wait longer for current prices. */
const LONGEST_WAIT_MS = 5000;

/** Turns true a while after each change of `key`. */
function useIsLate(key: string | null): boolean {
  const [late, setLate] = useState<string | null>(null);
  useEffect(() => {
    const timer = setTimeout(() => setLate(key), LONGEST_WAIT_MS);
    return () => clearTimeout(timer);
  }, [key]);
  return key !== null && late === key;
}

/** The lines to show. Each visit loads them again and then refreshes their prices. */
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
  const pricedVisit = reading.isPending ? null : visit;
  const pricing = useOptional(pricedVisit, refreshPrices, undefined, { isUrgent: true });
  const isLate = useIsLate(pricedVisit);

  useEffect(() => {
    if (!isSeen) return;
    addPageOpenAnalytics('Cart');
    // Saves a typed gift message when the shopper leaves the screen.
    return () => void actions.updateGiftWrapInCache();
  }, [actions, isSeen]);

  const lines = withSelection(shownOf(kept, basket.isBuyNow), unselected);
  return {
    visit,
    /** Stored lines are shown immediately. Only an empty cart waits for the server. */
    isLoaded: lines.length > 0 || reading.wasAnswered,
    /** The prices may still change. Those that come late are shown, but nothing waits for them. */
    isLoading: reading.isPending || (pricing.isPending && !isLate),
    /** Products that haven't loaded by now are no longer waited for. */
    isLate,
    lines,
  };
}
