import type { FomoItem } from '@/api/home';
import { newestOnly } from '@/utils/newest';

export type FomoTimes = { gap: number; stay: number; quiet: number };

const BLOCKED_ROUTES = ['ProductPage', 'Cart', 'Checkout', 'OrderConfirm'];
const BLOCKED_RETRY_MS = 10_000;
const FAILED_RETRY_MS = 20_000;
export const SLIDE_MS = 200;

type FomoWorld = {
  times: FomoTimes;
  currentRoute: () => string | undefined;
  fetchNotice: () => Promise<FomoItem | null | undefined>;
  /** Shows the notice, or takes it away with null. */
  display: (notice: FomoItem | null) => void;
};

const firstText = (notice: FomoItem | undefined) => notice?.content?.texts?.[0]?.text;

/** Polls for notices and shows them one after the other. One timer at a time: a new wait ends the old one. */
export function startFomo({ times, currentRoute, fetchNotice, display }: FomoWorld) {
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
    // A notice that comes too soon after the last one ends the toasts until the shop is opened anew.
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
