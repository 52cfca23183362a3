import { TRY_AGAIN } from '@/api/answers';
import { useCode } from '@/components/loading';
import { showAlert } from '@/utils/toast';

/** The file of a modal that a tile opens. When it fails to come the shopper is told, and the next tap asks again. */
export function useModalCode<File>(load: () => Promise<File>, isOpen: boolean, close: () => void): File | undefined {
  return useCode(load, isOpen, () => {
    close();
    showAlert(TRY_AGAIN);
  });
}
