import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { HomeCache } from '@/storage/homeCache';
import { afterPaint } from '@/utils/afterPaint';
import type { HomePage } from './homePage';
import { earlyPage, fetchHomePage, refreshRecommendations, reportLoadTime } from './homeRequests';
import { useRetries } from './useRetries';

type State = {
  page: HomePage;
  /** "failed" lasts until a page comes; what the last visit left shows meanwhile. */
  status: 'loading' | 'ready' | 'failed';
  isRefreshing: boolean;
  /** Counts the refreshes: each shows the page from its start. */
  edition: number;
};

/** Then the page counts as failed, though it still shows if it comes in the end. */
const PATIENCE_MS = 8000;

function firstState(cache?: HomeCache): State {
  const page = earlyPage();
  return {
    // The looks of the bars come with a fresh page only.
    page: page ?? { sections: cache?.dynamicHomeContent ?? [], header: null, offers: null },
    status: page || cache?.showLoader10 === false ? 'ready' : 'loading',
    isRefreshing: false,
    edition: 0,
  };
}

const unlessReady = (held: State): State => ({ ...held, status: held.status === 'loading' ? 'failed' : held.status });

/** Loads the home page, again for as long as it fails. */
export function useHomePage(cache: HomeCache | undefined, inFocus: boolean) {
  const [state, setState] = useState(() => firstState(cache));
  const recommended = useRef(cache?.recoList ?? []);
  const turns = useRef({ asked: 0, shown: 0 });

  const show = (page: HomePage, turn: number) => {
    // A newer answer may have been quicker.
    if (turn < turns.current.shown) return;
    turns.current.shown = turn;
    setState((held) => ({ page, status: 'ready', isRefreshing: false, edition: held.edition + (held.isRefreshing ? 1 : 0) }));
    afterPaint(async () => {
      reportLoadTime();
      recommended.current = await refreshRecommendations(recommended.current);
    });
  };
  const load = () => {
    const turn = ++turns.current.asked;
    fetchHomePage().then(
      (page) => show(page, turn),
      () => setState((held) => ({ ...unlessReady(held), isRefreshing: false })),
    );
  };

  const onOpen = useEffectEvent(load);
  useEffect(() => {
    onOpen();
    const timer = setTimeout(() => setState(unlessReady), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  useRetries(state.status === 'failed' && inFocus, load);

  return {
    ...state,
    refresh() {
      setState((held) => ({ ...held, isRefreshing: true }));
      load();
    },
  };
}
