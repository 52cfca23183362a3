import { useEffect, useEffectEvent, useState } from 'react';
import { isUndecided } from '@/api/answers';
import { afterPaint } from '@/utils/afterPaint';
import { onNetworkBack } from '@/utils/keepTrying';

type State<Data> = {
  /** The last request that has ended in any way. */
  request: string | null;
  /** `failing`: it is sent again, and something may still wait for it. `lost`: it is sent again, but nothing waits for it any more. */
  status: 'failing' | 'lost' | 'answered';
  data: Data;
  wasAnswered: boolean;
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

/** After so many failures in a row nothing waits any more, as a browser may block an address for good. */
const MOST_FAILURES = 4;
/** The pause between two tries while something waits. Afterwards each is twice as long as the last. */
const FIRST_PAUSE_MS = 1500;
const LONGEST_PAUSE_MS = 60_000;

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
  const [state, setState] = useState<State<Data>>({ request: null, status: 'answered', data: initial, wasAnswered: false });
  const [round, setRound] = useState(0);
  const request = key === null ? null : `${round} ${key}`;
  const ask = useEffectEvent(load);
  // Read when they are needed, as a change of them alone sends no request.
  const now = useEffectEvent(() => ({ isUrgent, longestWaitMs, isHidden, wasLost: state.status === 'lost' }));
  useEffect(() => {
    if (request === null) return;
    const { longestWaitMs: limit, wasLost } = now();
    let isNewest = true;
    // After it was given up once it has two tries, so that an address that is blocked for good holds up each press only briefly.
    let triesLeft = wasLost ? 2 : MOST_FAILURES;
    let pause = FIRST_PAUSE_MS;
    let next: ReturnType<typeof setTimeout> | undefined;
    let endWatch: (() => void) | undefined;
    const giveUp = () => {
      triesLeft = 0;
      setState(({ data }) => ({ request, status: 'lost', data, wasAnswered: true }));
    };
    const timer = limit === undefined ? undefined : setTimeout(giveUp, limit);
    const settle = (data?: Data | null) => {
      if (!isNewest) return;
      clearTimeout(timer);
      setState((before) => ({ request, status: 'answered', data: data ?? before.data, wasAnswered: true }));
    };
    const fail = (error: unknown) => {
      if (limit === undefined || !isUndecided(error)) return settle();
      if (!isNewest) return;
      if (triesLeft > 1) {
        triesLeft -= 1;
        setState((before) => ({ ...before, request, status: 'failing' }));
      } else {
        clearTimeout(timer);
        giveUp();
        pause = Math.min(pause * 2, LONGEST_PAUSE_MS);
      }
      next = setTimeout(repeat, pause);
      if (!endWatch) endWatch = onNetworkBack(goOn);
    };
    const begin = () => ask().then(settle, fail);
    const repeat = () => {
      clearTimeout(next);
      next = undefined;
      if (now().isHidden) next = setTimeout(repeat, FIRST_PAUSE_MS);
      else begin();
    };
    /** The first try on a new connection often fails as well, so the pauses begin again too. */
    const goOn = () => {
      pause = FIRST_PAUSE_MS;
      if (next) repeat();
    };
    const cancel = now().isUrgent ? void begin() : afterPaint(begin);
    return () => {
      isNewest = false;
      clearTimeout(timer);
      clearTimeout(next);
      endWatch?.();
      cancel?.();
    };
  }, [request]);
  const status = request === null ? 'answered' : state.request === request ? state.status : 'asking';
  return {
    data: state.data,
    isPending: status === 'asking' || status === 'failing',
    /** Still pending, but a try has failed. */
    isFailing: status === 'failing',
    /** Nothing waits for the answer any more, although none has come. */
    isLost: status === 'lost',
    /** The present request or an earlier one was answered or given up. */
    wasAnswered: state.wasAnswered,
    longestWaitMs,
    loadAgain: () => setRound((last) => last + 1),
  };
}
