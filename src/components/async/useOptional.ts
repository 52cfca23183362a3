import { useEffect, useEffectEvent, useState } from 'react';
import { afterPaint } from '@/utils/afterPaint';

type State<Data> = { key: string | null; data: Data; wasAnswered: boolean };

type Options = {
  /** Requests at once, not only after the current render has appeared on the screen. */
  isUrgent?: boolean;
  /** After this time the request no longer counts as pending. Its answer still counts when it comes. */
  longestWaitMs?: number;
};

/**
 * Loads something that a screen can do without, whenever `key` changes and isn't null. After a failure or an empty answer
 * the earlier data stays, and only the newest request counts.
 */
export function useOptional<Data>(
  key: string | null,
  load: () => Promise<Data | null | undefined>,
  initial: Data,
  { isUrgent = false, longestWaitMs }: Options = {},
) {
  const [state, setState] = useState<State<Data>>({ key: null, data: initial, wasAnswered: false });
  const ask = useEffectEvent(load);
  useEffect(() => {
    if (key === null) return;
    let isNewest = true;
    const timer = longestWaitMs === undefined ? undefined : setTimeout(() => setState((now) => ({ ...now, key })), longestWaitMs);
    const begin = () =>
      ask()
        .catch(() => null)
        .then((data) => {
          if (!isNewest) return;
          clearTimeout(timer);
          setState((now) => ({ key, data: data ?? now.data, wasAnswered: true }));
        });
    const cancel = isUrgent ? void begin() : afterPaint(begin);
    return () => {
      isNewest = false;
      clearTimeout(timer);
      cancel?.();
    };
  }, [key, isUrgent, longestWaitMs]);
  return {
    data: state.data,
    isPending: key !== null && state.key !== key,
    /** A request has been answered or has failed, the present one or an earlier one. */
    wasAnswered: state.wasAnswered,
  };
}
