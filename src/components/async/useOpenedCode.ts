import { useEffect, useEffectEvent } from 'react';
import { TRY_AGAIN } from '@/api/answers';
import { showAlert } from '@/utils/toast';
import { useScreenFocus } from '../useScreenFocus';
import { useCode } from './useCode';

/** The code of what a tap opens. When it doesn't come the shopper is told, and the next tap asks again. */
export function useOpenedCode<File>(load: () => Promise<File>, isOpen: boolean, close: () => void): File | undefined {
  const file = useCode(load, isOpen, () => {
    close();
    showAlert(TRY_AGAIN);
  });

  // A shopper who has gone on meanwhile doesn't expect it at her return.
  const isGivenUp = !useScreenFocus() && isOpen && !file;
  const giveUp = useEffectEvent(close);
  useEffect(() => {
    if (isGivenUp) giveUp();
  }, [isGivenUp]);

  return file;
}
