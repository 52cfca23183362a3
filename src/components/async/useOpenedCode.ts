import { useEffect, useEffectEvent } from 'react';
import { TRY_AGAIN } from '@/api/answers';
import { showAlert } from '@/utils/toast';
import { useScreenFocus } from '../useScreenFocus';
import { useCode } from './useCode';

/** Loads the code of something that a tap opens. If that fails, a toast says so, and the next tap tries again. */
export function useOpenedCode<File>(load: () => Promise<File>, isOpen: boolean, close: () => void): File | undefined {
  const file = useCode(load, isOpen, () => {
    close();
    showAlert(TRY_AGAIN);
  });

  // If the shopper leaves the screen before the code has loaded, it must not open when she comes back.
  const isGivenUp = !useScreenFocus() && isOpen && !file;
  const giveUp = useEffectEvent(close);
  useEffect(() => {
    if (isGivenUp) giveUp();
  }, [isGivenUp]);

  return file;
}
