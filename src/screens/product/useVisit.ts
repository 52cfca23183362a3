import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { useScreenFocus } from '@/components/useScreenFocus';
import { getProductListFromStorage } from '@/features/cards';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { REWARD_IDS } from '@/features/rewards/rewardIds';
import { earnTaskReward } from '@/features/rewards/taskRewards';
import { useGo } from '@/navigation/go';
import { useAppActive } from '@/platform/useAppActive';
import type { Id, ProductMini } from '@/records';
import { store } from '@/store';
import { setCurrentRewardIdAction } from '@/store/actions';
import type { PageStore } from './page';
import { reportTimeOnPage } from './reports';

const TASK_DONE_MS = 5000;
const SHARES_FOR_REWARD = 5;

/** Calls `onChange` whenever the flag changes, but not for its first value. */
function useChanges(isOn: boolean, onChange: (isOn: boolean) => void): void {
  const was = useRef(isOn);
  const change = useEffectEvent(onChange);
  useEffect(() => {
    if (was.current !== isOn) change(isOn);
    was.current = isOn;
  }, [isOn]);
}

/**
 * Reports the time spent on the page when the product has loaded, when the page is covered or closed, and when the app goes to the background.
 * Each report adds the time since the last start, even if it follows another report: earlier figures, to which these are compared, were counted so.
 */
export function useTimeOnPage(id: Id | undefined, product: ProductMini | undefined): void {
  const clock = useRef({ since: 0, total: 0 });
  const startSession = () => void (clock.current.since = Date.now());
  const endSession = (shown: ProductMini | undefined) => {
    clock.current.total += Date.now() - clock.current.since;
    reportTimeOnPage(shown ?? { id }, clock.current.total);
  };
  const onChange = (isSeen: boolean) => (isSeen ? startSession() : endSession(product));
  useChanges(useScreenFocus(), onChange);
  useChanges(useAppActive(), onChange);

  const start = useEffectEvent(startSession);
  const end = useEffectEvent(endSession);
  useEffect(() => {
    start();
    return () => end(product);
  }, [product]);
}

/** Ends the loyalty task that is done by looking at a product for a while. */
export function useViewTask(): void {
  const go = useGo();
  useEffect(() => {
    const timer = setTimeout(() => {
      const task = store.getState().settings.currentRewardId;
      if (go.isFocused() && task?.type === REWARD_IDS.PRODUCT_PAGE_VIEW) store.dispatch(setCurrentRewardIdAction(null));
    }, TASK_DONE_MS);
    return () => clearTimeout(timer);
  }, [go]);
}

/** The server decides whether the reward is given again. */
async function checkSharedProductCount(): Promise<RewardCard | null> {
  return (await getProductListFromStorage()) < SHARES_FOR_REWARD ? null : earnTaskReward('share_products');
}

const noChanges = () => () => {};

/**
 * The scratch card for sharing products. It is requested whenever the shopper comes back: from another screen, from the app
 * that she shared with, or from a share that didn't leave this app, such as a copied link.
 */
export function useShareReward(page?: PageStore) {
  const isSharing = useSyncExternalStore(page?.subscribe ?? noChanges, () => !!page?.get().isSharing);
  const isFocused = useScreenFocus();
  const isSeen = useAppActive() && isFocused && !isSharing;
  const [card, setCard] = useState<RewardCard | null>(null);
  const isChecking = useRef(false);
  useEffect(() => {
    if (!isSeen || isChecking.current) return;
    isChecking.current = true;
    checkSharedProductCount()
      .catch(() => null)
      .then((won) => {
        isChecking.current = false;
        if (won) setCard(won);
      });
  }, [isSeen]);
  return { card, hide: () => setCard(null) };
}
