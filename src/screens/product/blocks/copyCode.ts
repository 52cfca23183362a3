import { TRY_AGAIN } from '@/api/answers';
import { clipboard } from '@/platform/clipboard';
import { showAlert } from '@/utils/toast';

/** Whether the code is on the clipboard now. A browser may refuse, and then the shopper is told. */
export const copyCode = (code: string): Promise<boolean> =>
  clipboard.set(code).then(
    () => true,
    () => {
      showAlert(TRY_AGAIN);
      return false;
    },
  );
