import { useRef, useState } from 'react';
import { messageOf } from '@/api/answers';
import { showAlert } from '@/utils/toast';

export type Action<Args extends unknown[] = []> = {
  /** Never rejects: true when the action went through, false when it failed or one was already under way. */
  run: (...args: Args) => Promise<boolean>;
  isBusy: boolean;
};

const tellFailure = (error: unknown) => showAlert(messageOf(error));

/** What a press sets off: one at a time, and a failure is told, by a toast unless `onFailure` has a better place for it. */
export function useAction<Args extends unknown[]>(act: (...args: Args) => unknown, onFailure?: (error: unknown) => void): Action<Args> {
  const [isBusy, setBusy] = useState(false);
  // Two presses can come before the state is drawn.
  const isUnderWay = useRef(false);

  const run = async (...args: Args) => {
    if (isUnderWay.current) return false;
    isUnderWay.current = true;
    setBusy(true);
    const failure = await new Promise((resolve) => resolve(act(...args))).then(
      () => null,
      (error: unknown) => ({ error }),
    );
    isUnderWay.current = false;
    setBusy(false);
    if (failure) (onFailure ?? tellFailure)(failure.error);
    return !failure;
  };

  return { run, isBusy };
}
