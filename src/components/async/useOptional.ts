import { useEffect, useEffectEvent, useState } from 'react';
import { isResultUnknown } from '@/api/answers';
import { afterPaint } from '@/utils/afterPaint';

type State<Data> = {
  /** The request that is no longer waited for. */
  request: string | null;
  data: Data;
  wasAnswered: boolean;
  isLost: boolean;
};

type Options = {
  /** Requests at once, not only after the current render has appeared on the screen. */
  isUrgent?: boolean;
  /**
   * Something waits for the answer, at most for this time. Unless the shop refuses it, a request that failed is sent again until the shop
   * answers, as it may do so in a moment. An answer that comes later still counts.
   */
  longestWaitMs?: number;
  /** Nothing is sent again while this is true. */
  isHidden?: boolean;
};

const REPEAT_MS = 1500;
/** After so many failures in a row nothing waits any more, as a browser may block an address for good. */
const MOST_FAILURES = 4;

/**
 * Loads something that a screen can be shown without, whenever `key` changes and isn't null. After a failure or an empty answer
 * the earlier data stays, and only the newest request counts.
 */
export function useOptional<Data>(
  key: string | null,
  load: () => Promise<Data | null | undefined>,
  initial: Data,
  { isUrgent = false, longestWaitMs, isHidden = false }: Options = {},
) {
  const [state, setState] = useState<State<Data>>({ request: null, data: initial, wasAnswered: false, isLost: false });
  const [round, setRound] = useState(0);
  const request = key === null ? null : `${round} ${key}`;
  const ask = useEffectEvent(load);
  const isPaused = useEffectEvent(() => isHidden);
  const wasLost = useEffectEvent(() => state.isLost);
  useEffect(() => {
    if (request === null) return;
    let isNewest = true;
    // After it was given up once it has two tries, so that an address that is blocked for good holds up each press only briefly.
    let failures = wasLost() ? MOST_FAILURES - 2 : 0;
    let next: ReturnType<typeof setTimeout> | undefined;
    const stopWaiting = () => setState((now) => ({ ...now, request, isLost: true }));
    const timer = longestWaitMs === undefined ? undefined : setTimeout(stopWaiting, longestWaitMs);
    const settle = (data?: Data | null) => {
      if (!isNewest) return;
      clearTimeout(timer);
      setState((now) => ({ request, data: data ?? now.data, wasAnswered: true, isLost: false }));
    };
    const fail = (error: unknown) => {
      if (longestWaitMs === undefined || !isResultUnknown(error)) return settle();
      if (!isNewest) return;
      failures += 1;
      setState((now) => (now.wasAnswered ? now : { ...now, wasAnswered: true }));
      if (failures === MOST_FAILURES) stopWaiting();
      next = setTimeout(repeat, REPEAT_MS);
    };
    const begin = () => ask().then(settle, fail);
    const repeat = () => {
      if (isPaused()) next = setTimeout(repeat, REPEAT_MS);
      else begin();
    };
    const cancel = isUrgent ? void begin() : afterPaint(begin);
    return () => {
      isNewest = false;
      clearTimeout(timer);
      clearTimeout(next);
      cancel?.();
    };
  }, [request, isUrgent, longestWaitMs]);
  const isPending = request !== null && state.request !== request;
  return {
    data: state.data,
    isPending,
    /** A request has been answered or has failed, the present one or an earlier one. */
    wasAnswered: state.wasAnswered,
    /** Nothing waits for the answer any more, although none has come. */
    isLost: state.isLost && !isPending,
    longestWaitMs,
    loadAgain: () => setRound((now) => now + 1),
  };
}
