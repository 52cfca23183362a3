import { useEffect, useEffectEvent, useState } from 'react';
import { messageOf } from '@/api/answers';
import { showAlert } from '@/utils/toast';

type Outcome<Data> =
  | { status: 'loading'; data?: undefined }
  | { status: 'failed'; data?: undefined; error: unknown }
  | { status: 'ready'; data: Data };

export type Loaded<Data> = Outcome<Data> & {
  /** Begins anew, with the loading state. */
  retry: () => void;
  /** Asks again while the data stays on screen; should that fail, it stays and a toast says so. */
  reload: () => void;
  isReloading: boolean;
};

/** Each asking is an object of its own: an answer counts only while its asking is the one held. */
type Held<Data> = { asking: { key: string | null }; outcome: Outcome<Data>; isReloading: boolean };

const begun = <Data>(key: string | null): Held<Data> => ({ asking: { key }, outcome: { status: 'loading' }, isReloading: false });

/**
 * Loads when first drawn and whenever `key` changes, so the key names all that `load` depends on; while it is null
 * nothing is asked. Only the newest answer counts, and one key's data never shows under another.
 */
export function useLoaded<Data>(key: string | null, load: () => Promise<Data>): Loaded<Data> {
  const [last, hold] = useState(() => begun<Data>(key));
  const held = last.asking.key === key ? last : begun<Data>(key);
  if (held !== last) hold(held);
  const { asking, outcome, isReloading } = held;

  const ask = useEffectEvent(async () => load());
  const settle = useEffectEvent((next: Outcome<Data>) => {
    const keepsData = next.status === 'failed' && outcome.status === 'ready';
    if (keepsData) showAlert(messageOf(next.error));
    hold((now) => (now.asking === asking ? { asking, outcome: keepsData ? outcome : next, isReloading: false } : now));
  });
  useEffect(() => {
    if (asking.key === null) return;
    let isNewest = true;
    ask().then(
      (data) => isNewest && settle({ status: 'ready', data }),
      (error: unknown) => isNewest && settle({ status: 'failed', error }),
    );
    return () => {
      isNewest = false;
    };
  }, [asking]);

  return {
    ...outcome,
    isReloading,
    retry: () => hold((now) => begun(now.asking.key)),
    reload: () =>
      hold((now) => (now.outcome.status === 'ready' ? { ...now, asking: { ...now.asking }, isReloading: true } : begun(now.asking.key))),
  };
}
