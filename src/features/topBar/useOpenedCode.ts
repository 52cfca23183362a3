import { TRY_AGAIN } from '@/api/answers';
import { useCode } from '@/components/loading/useCode';
import { showAlert } from '@/utils/toast';

/** The code of what a tap opens. When it doesn't come the shopper is told, and the next tap asks again. */
export const useOpenedCode = <File>(load: () => Promise<File>, isOpen: boolean, close: () => void) =>
  useCode(load, isOpen, () => {
    close();
    showAlert(TRY_AGAIN);
  });
