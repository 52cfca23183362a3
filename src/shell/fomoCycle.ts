import type { FomoItem } from '@/api/home';
import { newestOnly } from '@/utils/newest';

export type FomoTimes = { gap: number; stay: number; quiet: number };

const BLOCKED_ROUTES = ['ProductPage', 'Cart', 'Checkout', 'OrderConfirm'];
const BLOCKED_RETRY_MS = 10_000;
const FAILED_RETRY_MS = 20_000;
export const SLIDE_MS = 200;

type FomoOptions = {
  times: FomoTimes;
  currentRoute: () => string | undefined;
  fetchNotice: () => Promise<FomoItem | null | undefined>;
  /** Shows the notice; null hides it. */
  display: (notice: FomoItem | null) => void;
};

const firstText = (notice: FomoItem | undefined) => notice?.content?.texts?.[0]?.text;

/** Polls for notices and shows them one after the other. There is only one timer: a new wait cancels the last one. */
export function startFomo({ times, currentRoute, fetchNotice, display }: FomoOptions) {
  let shown: FomoItem | undefined;
  let shownAt: number | undefined;
  const beginCycle = newestOnly();
  let timer: ReturnType<typeof setTimeout>;

  const wait = (ms: number, next: () => void) => {
    clearTimeout(timer);
    timer = setTimeout(next, ms);
  };

  async function poll() {
    const isNewest = beginCycle();
    const route = currentRoute();
    if (!route) return wait(FAILED_RETRY_MS, poll);
    if (BLOCKED_ROUTES.includes(route)) return wait(BLOCKED_RETRY_MS, poll);
    let notice: FomoItem | null | undefined;
    try {
      notice = await fetchNotice();
    } catch {
      if (isNewest()) wait(FAILED_RETRY_MS, poll);
      return;
    }
    if (!isNewest()) return;
    if (!notice?.content || firstText(notice) === firstText(shown)) return wait(times.gap, poll);
    show(notice);
  }

  function show(notice: FomoItem) {
    const now = Date.now();
    shown = notice;
    // If a notice comes too soon after the last one, no more are shown until the shop is opened again.
    if (shownAt !== undefined && now - shownAt < times.gap) return;
    shownAt = now;
    display(notice);
    wait(SLIDE_MS + times.stay, () => {
      display(null);
      wait(SLIDE_MS + times.gap, poll);
    });
  }

  poll();
  return {
    /** The shopper closed or tapped the notice. */
    dismiss() {
      beginCycle();
      display(null);
      wait(SLIDE_MS + times.quiet, poll);
    },
    end() {
      beginCycle();
      clearTimeout(timer);
    },
  };
}
