/*
 * Handles a press on a task in a fixed order: it reports the press to two analytics services,
 * stores the task, then opens a screen chosen by the task's type.
 */
import { GOOGLE_EVENT, sendGenericEvent } from '@/analytics/events';
import { quietly } from '@/analytics/quietly';
import { REWARD_IDS } from '@/features/rewards/rewardIds';
import type { Go } from '@/navigation/go';
import { openTarget } from '@/navigation/openTarget';
import type { PageTarget } from '@/navigation/routes';
import { engagement } from '@/platform/vendors/engagement';
import type { CoinTask } from '@/records/rewards';
import { store } from '@/store';
import { setCurrentRewardIdAction } from '@/store/actions';

/** Opens the screen where a task is done. That screen reads the task from the store. */
export function handleRewardPress(task: CoinTask, go: Go): void {
  const values = { task_type: task.type };
  quietly(() => engagement.track('REWARD_ITEM_PRESSED', values));
  sendGenericEvent([GOOGLE_EVENT], 'REWARD_ITEM_PRESSED', values);
  // Dispatching is synchronous, so the task is in the store before the switch below opens the
  // screen that reads it.
  store.dispatch(setCurrentRewardIdAction(task));

  // There is no default case: a type not listed here, such as 'unheard_of', has been reported and
  // stored by now but opens nothing.
  switch (task.type) {
    case REWARD_IDS.GENDER:
    case REWARD_IDS.DOB:
    case REWARD_IDS.ANNIVERSARY_DATE:
    case REWARD_IDS.SPECIAL_OCCASION_DATE:
      return go.to('EditProfile');
    case REWARD_IDS.COLLECTION_SCROLL:
    case REWARD_IDS.PRODUCT_PAGE_VIEW:
      // The cast affects type checking alone, and null is among the values passed on.
      return openTarget(task.redirect_url as PageTarget | null);
    case REWARD_IDS.TEXT_REVIEW:
    case REWARD_IDS.IMAGE_REVIEW:
    case REWARD_IDS.VIDEO_REVIEW:
      return go.to('MyOrders', { data: { openDetails: true } });
  }
}
