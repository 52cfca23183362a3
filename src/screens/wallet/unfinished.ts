import { messageOf } from '@/api/answers';
import { STILL_CONFIRMING, type PurchaseResult } from '@/features/payments';
import { showAlert, showNativeAlert } from '@/utils/toast';

const WENT_WRONG = 'Something went wrong. Please try again';

/** Shows a message about a purchase that is neither done nor failed; for those two each screen has its own. */
export function showUnfinished(result: PurchaseResult<unknown>): void {
  if (result.status === 'owed') showAlert(messageOf(result.error, WENT_WRONG));
  if (result.status === 'undecided' || result.status === 'underWay') showNativeAlert(STILL_CONFIRMING);
  if (result.status === 'notStarted') showNativeAlert(result.message);
}
