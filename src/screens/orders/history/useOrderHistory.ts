import { startTransition, useEffect, useEffectEvent, useRef, useState } from 'react';
import { isUndecided } from '@/api/answers';
import { fetchToken, isSignedIn, sameLogin } from '@/api/identity';
import { useRetries } from '@/components/async';
import { useScreenFocus } from '@/components/useScreenFocus';
import { isFiltered, useHistoryPages, WHOLE_HISTORY, type HistoryQuery, type OrderFilters } from '@/features/orders/history';
import { useGo } from '@/navigation/go';
import type { MyOrdersParams } from '@/navigation/routeParams';

/** Why the first page was last requested. Only a search hides the rows while it loads. */
type Cause = 'focus' | 'pull' | 'search';

export function useOrderHistory({ openDetails, isGuestPaying }: MyOrdersParams) {
  const go = useGo();
  const isFocused = useScreenFocus();
  const { list, status, items, shown, answer, version, isLast, error } = useHistoryPages();
  const [isSignedOut, setIsSignedOut] = useState(false);
  const [text, setText] = useState('');
  const [cause, setCause] = useState<Cause>('focus');
  const [start, setStart] = useState(0);

  async function load(query: HistoryQuery, why: Cause) {
    // A guest's token can still be there for a moment after her checkout.
    const hasLogin = !isGuestPaying && isSignedIn();
    setIsSignedOut(!hasLogin);
    if (!hasLogin) return list.clear();
    // When the same rows are loaded again, the list keeps its scroll position.
    const keepsPlace = why !== 'search' && !(shown && isFiltered(shown)) && answer?.page === 1;
    const before = list.read().version;
    setCause(why);
    setText(query.text);
    await list.load(query);
    // Rendered together with the new rows.
    if (!keepsPlace && before > 0 && list.read().version > before) startTransition(() => setStart((count) => count + 1));
  }

  const reload = (why: Cause) => void load(WHOLE_HISTORY, why);
  const checkToken = useEffectEvent(() => reload('focus'));
  useEffect(() => {
    // The login is known only after the token has been read from the device.
    if (isFocused) fetchToken().then(checkToken);
  }, [isFocused]);

  const query = shown ?? WHOLE_HISTORY;
  /** The `start` of the list that she has scrolled down. */
  const scrolled = useRef(-1);
  const isLacking = answer?.isWhole === false || (status !== 'failedMore' && isUndecided(error));
  const isAtRest = status === 'ready' || status === 'failed' || status === 'failedMore';
  /** Late rows come at the top, and further down they would move what she reads. */
  function loadLacking() {
    const isSameLogin = sameLogin();
    const isAtTop = () => scrolled.current !== start;
    return isAtTop() ? list.loadQuietly(WHOLE_HISTORY, () => isSameLogin() && isAtTop()) : undefined;
  }
  const needsRows = isFocused && isLacking && isAtRest && !isFiltered(query);
  useRetries(needsRows, loadLacking);

  function onScroll(offset: number) {
    const wasDown = scrolled.current === start;
    scrolled.current = offset > 0 ? start : -1;
    // She may have come back to look for the order.
    if (needsRows && wasDown && offset <= 0) loadLacking();
  }

  const hasRedirected = useRef(false);
  const redirect = useEffectEvent(() => {
    const first = items.find(({ order }) => order.kind === 'placed');
    if (openDetails === true && first && !hasRedirected.current) go.push('OrderDetails', { data: first.order.row });
    hasRedirected.current = true;
  });
  useEffect(() => {
    if (version > 0) redirect();
  }, [version]);

  const isWaiting = status === 'idle' || (status === 'loading' && shown === null);
  return {
    view: isSignedOut ? 'signedOut' : status === 'failed' ? 'failed' : isWaiting ? 'loading' : items.length > 0 ? 'list' : 'empty',
    error,
    isSearching: status === 'loading' && cause === 'search',
    text,
    setText,
    /** The filters that the visible rows were loaded with. */
    filters: query,
    search: (filters: OrderFilters = query) => void load({ ...filters, text }, 'search'),
    onRefresh: () => reload('pull'),
    refreshing: status === 'loading' && cause === 'pull',
    rows: {
      orderList: items,
      start,
      status,
      isLast,
      loadMore: list.loadMore,
      onScroll,
    },
  } as const;
}
