import { useEffect, useEffectEvent, useState } from 'react';
import { messageOf } from '@/api/answers';
import { showAlert } from '@/utils/toast';

type Outcome<Data> =
  { status: 'loading'; data?: undefined } | { status: 'failed'; data?: undefined; error: unknown } | { status: 'ready'; data: Data };

export type Loaded<Data> = Outcome<Data> & {
  /** Loads again from the start, with the status `loading`. */
  retry: () => void;
  /** Loads again while the data stays on screen. If that fails, the data stays and a toast says so. */
  reload: () => void;
  isReloading: boolean;
};

/** Each request is an object of its own: an answer to an older request is ignored. */
type State<Data> = { request: { key: string | null }; outcome: Outcome<Data>; isReloading: boolean };

const loadingState = <Data>(key: string | null): State<Data> => ({ request: { key }, outcome: { status: 'loading' }, isReloading: false });

/**
 * Loads at the first render and whenever `key` changes, so the key must name everything that `load` depends on. While it
 * is null, nothing is loaded. Only the newest answer counts, and the data of one key is never shown for another.
 */
export function useLoaded<Data>(key: string | null, load: () => Promise<Data>): Loaded<Data> {
  const [last, setState] = useState(() => loadingState<Data>(key));
  const state = last.request.key === key ? last : loadingState<Data>(key);
  if (state !== last) setState(state);
  const { request, outcome, isReloading } = state;

  const send = useEffectEvent(async () => load());
  const settle = useEffectEvent((next: Outcome<Data>) => {
    const keepsData = next.status === 'failed' && outcome.status === 'ready';
    if (keepsData) showAlert(messageOf(next.error));
    setState((now) => (now.request === request ? { request, outcome: keepsData ? outcome : next, isReloading: false } : now));
  });
  useEffect(() => {
    if (request.key === null) return;
    let isNewest = true;
    send().then(
      (data) => isNewest && settle({ status: 'ready', data }),
      (error: unknown) => isNewest && settle({ status: 'failed', error }),
    );
    return () => {
      isNewest = false;
    };
  }, [request]);

  return {
    ...outcome,
    isReloading,
    retry: () => setState((now) => loadingState(now.request.key)),
    reload: () =>
      setState((now) =>
        now.outcome.status === 'ready' ? { ...now, request: { ...now.request }, isReloading: true } : loadingState(now.request.key),
      ),
  };
}
