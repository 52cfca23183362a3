import { TRY_AGAIN } from '@/api/answers';
import { clipboard } from '@/platform/clipboard';
import { showAlert } from '@/utils/toast';

/** Copies a code, and returns whether that worked. If a browser refuses, a toast says so. */
export const copyCode = (code: string): Promise<boolean> =>
  clipboard.set(code).then(
    () => true,
    () => {
      showAlert(TRY_AGAIN);
      return false;
    },
  );
