import { startTransition, useEffect, useEffectEvent, useRef, useState } from 'react';
import { isResultUnknown } from '@/api/answers';
import { fetchToken, isSignedIn, sameLogin } from '@/api/identity';
import { useNewest, useRetries } from '@/components/async';
import { useScreenFocus } from '@/components/useScreenFocus';
import { fetchOrderHistory, isFiltered, useHistoryPages, WHOLE_HISTORY, type HistoryQuery, type OrderFilters } from '@/features/orders/history';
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
  /** The newest load of the whole history got no answer, or not all of it. */
  const [isLacking, setIsLacking] = useState(false);
  /** The `start` of the list that she has scrolled down. */
  const [scrolled, setScrolled] = useState<number | null>(null);
  const beginRepeat = useNewest();
  const query = shown?.query ?? WHOLE_HISTORY;

  async function load(wanted: HistoryQuery, why: Cause) {
    beginRepeat();
    // A guest's token can still be there for a moment after her checkout.
    const hasLogin = !isGuestPaying && isSignedIn();
    setIsSignedOut(!hasLogin);
    if (!hasLogin) return list.clear();
    // When the same rows are loaded again, the list keeps its scroll position.
    const keepsPlace = why !== 'search' && !isFiltered(query) && answer?.page === 1;
    const before = list.read().version;
    setCause(why);
    setText(wanted.text);
    const request = { query: wanted, before: items };
    await list.load(request);
    const now = list.read();
    // Rendered together with the new rows.
    if (!keepsPlace && before > 0 && now.version > before) startTransition(() => setStart((count) => count + 1));
    // If a newer request has overtaken this one, only that counts.
    if (list.latest === request && !isFiltered(wanted)) setIsLacking(now.shown === request ? !now.answer?.isWhole : isResultUnknown(now.error));
  }

  const reload = (why: Cause) => void load(WHOLE_HISTORY, why);
  const checkToken = useEffectEvent(() => reload('focus'));
  useEffect(() => {
    // The login is known only after the token has been read from the device.
    if (isFocused) fetchToken().then(checkToken);
  }, [isFocused]);

  /** Says nothing when it fails. Anything that she loads, and any scrolling down, makes its answer outdated. */
  async function repeat() {
    const isNewest = beginRepeat();
    const isSameLogin = sameLogin();
    const found = await fetchOrderHistory(WHOLE_HISTORY, 1).catch((error: unknown) => ({ error }));
    if (!isNewest() || !isSameLogin()) return;
    if ('error' in found) return setIsLacking(isResultUnknown(found.error));
    // The rows on screen may include what is missing this time.
    if (shown && !found.isWhole) return;
    setIsLacking(!found.isWhole);
    await list.load({ query: WHOLE_HISTORY, first: found });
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

  const isAtRest = status !== 'idle' && status !== 'loading';
  // Further down, late rows at the top would move what she reads.
  useRetries(isFocused && isLacking && isAtRest && !isFiltered(query) && scrolled !== start, repeat);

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
      onScroll(offset: number) {
        if (offset > 0) beginRepeat();
        setScrolled(offset > 0 ? start : null);
      },
    },
  } as const;
}
