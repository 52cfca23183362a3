import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useNewest } from '@/components/async';
import type { HomeCache } from '@/shopper/homeCache';
import { afterPaint } from '@/utils/afterPaint';
import { unlessOvertaken } from '@/utils/newest';
import { showAlert } from '@/utils/toast';
import type { ServerPage } from '@/features/serverPage';
import { earlyPage, fetchHomePage, refreshRecommendations, reportLoadTime } from './homeRequests';
import { useRetries } from './useRetries';

type State = {
  page: ServerPage;
  /** "failed" lasts until a fresh page comes; the one that is here shows meanwhile. */
  status: 'loading' | 'ready' | 'failed';
  isRefreshing: boolean;
  /** Counts the refreshes: each shows the page from its start. */
  version: number;
};

/** Then the page counts as failed, though it still shows if it comes in the end. */
const PATIENCE_MS = 8000;

const inTime = <Result>(answer: Promise<Result>) =>
  Promise.race([answer, new Promise<never>((_, reject) => setTimeout(reject, PATIENCE_MS))]);

function firstState(cache?: HomeCache): State {
  const page = earlyPage();
  return {
    // The looks of the bars come with a fresh page only.
    page: page ?? { sections: cache?.dynamicHomeContent ?? [], header: null, offers: null },
    status: page || cache?.showLoader10 === false ? 'ready' : 'loading',
    isRefreshing: false,
    version: 0,
  };
}

/** Loads the home page, again for as long as it fails. */
export function useHomePage(cache: HomeCache | undefined, inFocus: boolean) {
  const [state, setState] = useState(() => firstState(cache));
  const recommended = useRef(cache?.recoList ?? []);
  const beginWait = useNewest();
  const [ask] = useState(unlessOvertaken);

  const show = (page: ServerPage) => {
    setState((held) => ({ page, status: 'ready', isRefreshing: false, version: held.version + (held.isRefreshing ? 1 : 0) }));
    afterPaint(async () => {
      reportLoadTime();
      recommended.current = await refreshRecommendations(recommended.current);
    });
  };

  /** Tells of a failure when the shopper looks at a page that doesn't show it. */
  const loadHomePageContent = (tellsFailure: boolean) => {
    const isAwaited = beginWait();
    const isInTime = ask();
    const answer = fetchHomePage();
    answer.then((page) => isInTime() && show(page)).catch(() => undefined);
    inTime(answer).catch(() => {
      if (!isAwaited()) return;
      setState((held) => ({ ...held, status: 'failed', isRefreshing: false }));
      if (tellsFailure) showAlert('The shop isn’t answering. Are you online?');
    });
  };

  const onOpen = useEffectEvent(() => loadHomePageContent(state.page.sections.length > 0));
  useEffect(() => onOpen(), []);
  useRetries(state.status === 'failed' && inFocus, () => loadHomePageContent(false));

  return {
    ...state,
    onRefresh() {
      setState((held) => ({ ...held, isRefreshing: true }));
      loadHomePageContent(true);
    },
  };
}
