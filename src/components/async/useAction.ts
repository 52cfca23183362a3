import { useRef, useState } from 'react';
import { messageOf } from '@/api/answers';
import { showAlert } from '@/utils/toast';

export type Action<Args extends unknown[] = []> = {
  /** Never rejects: true if the action succeeded, false if it failed or another run hadn't ended yet. */
  run: (...args: Args) => Promise<boolean>;
  isBusy: boolean;
};

const showFailure = (error: unknown) => showAlert(messageOf(error));

/** Runs what a press starts, once at a time. A failure is shown as a toast, or passed to `onFailure` if given. */
export function useAction<Args extends unknown[]>(act: (...args: Args) => unknown, onFailure?: (error: unknown) => void): Action<Args> {
  const [isBusy, setBusy] = useState(false);
  // `isBusy` changes only with the next render, and a second press can come before that.
  const isRunning = useRef(false);

  const run = async (...args: Args) => {
    if (isRunning.current) return false;
    isRunning.current = true;
    setBusy(true);
    const failure = await new Promise((resolve) => resolve(act(...args))).then(
      () => null,
      (error: unknown) => ({ error }),
    );
    isRunning.current = false;
    setBusy(false);
    if (failure) (onFailure ?? showFailure)(failure.error);
    return !failure;
  };

  return { run, isBusy };
}
