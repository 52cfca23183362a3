import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useNewest, useRetries } from '@/components/async';
import type { ServerPage } from '@/features/serverPage';
import type { HomeCache } from '@/shopper/homeCache';
import { afterPaint } from '@/utils/afterPaint';
import { onceInSight } from '@/utils/appInSight';
import { unlessOvertaken } from '@/utils/newest';
import { showAlert } from '@/utils/toast';
import { withTimeout } from '@/utils/withTimeout';
import { earlyPage, fetchHomePage, refreshRecommendations, reportLoadTime } from './homeRequests';

type State = {
  page: ServerPage;
  /** "failed" lasts until a new page has loaded; the old one is shown meanwhile. */
  status: 'loading' | 'ready' | 'failed';
  isRefreshing: boolean;
  /** Counts the refreshes, as each shows the page from its top. */
  version: number;
};

/** After this time the load counts as failed. A page that arrives later is still shown. */
const TIMEOUT_MS = 8000;

function firstState(cache?: HomeCache): State {
  const page = earlyPage();
  return {
    // The looks of the header and the offer bar aren't stored; they come with a new page.
    page: page ?? { sections: cache?.dynamicHomeContent ?? [], header: null, offers: null },
    status: page || cache?.showLoader10 === false ? 'ready' : 'loading',
    isRefreshing: false,
    version: 0,
  };
}

/** Loads the home page, and tries again until it succeeds. */
export function useHomePage(cache: HomeCache | undefined, inFocus: boolean) {
  const [state, setState] = useState(() => firstState(cache));
  const recommended = useRef(cache?.recoList ?? []);
  const beginWait = useNewest();
  const [beginRequest] = useState(unlessOvertaken);

  const show = (page: ServerPage) => {
    setState((previous) => ({ page, status: 'ready', isRefreshing: false, version: previous.version + (previous.isRefreshing ? 1 : 0) }));
    afterPaint(async () => {
      onceInSight(reportLoadTime);
      recommended.current = await refreshRecommendations(recommended.current);
    });
  };

  /** `showsFailure` adds a toast, for when the page on screen doesn't show the failure itself. */
  const loadHomePageContent = (showsFailure: boolean) => {
    const isAwaited = beginWait();
    const isNewest = beginRequest();
    const answer = fetchHomePage();
    answer.then((page) => isNewest() && show(page)).catch(() => undefined);
    const fail = () => {
      if (!isAwaited()) return;
      setState((previous) => ({ ...previous, status: 'failed', isRefreshing: false }));
      if (showsFailure) showAlert('The shop isn’t answering. Are you online?');
    };
    withTimeout(TIMEOUT_MS, answer).then((page) => page ?? fail(), fail);
  };

  const onOpen = useEffectEvent(() => loadHomePageContent(state.page.sections.length > 0));
  useEffect(() => onOpen(), []);
  useRetries(state.status === 'failed' && inFocus, () => loadHomePageContent(false));

  return {
    ...state,
    onRefresh() {
      setState((previous) => ({ ...previous, isRefreshing: true }));
      loadHomePageContent(true);
    },
  };
}
