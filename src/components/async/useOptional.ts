import { useEffect, useEffectEvent, useState } from 'react';
import { afterPaint } from '@/utils/afterPaint';

type Held<Data> = { key: string | null; data: Data };

/**
 * Something that a screen can do without. It is asked for whenever `key` changes and not while that is null; a failure
 * or an answer of nothing leaves what was known, and only the newest answer counts. Unless it `isUrgent`, it waits until
 * what was just drawn can be seen.
 */
export function useOptional<Data>(key: string | null, load: () => Promise<Data | null | undefined>, initial: Data, { isUrgent = false } = {}) {
  const [held, hold] = useState<Held<Data>>({ key: null, data: initial });
  const ask = useEffectEvent(load);
  useEffect(() => {
    if (key === null) return;
    let isNewest = true;
    const begin = () =>
      ask()
        .catch(() => null)
        .then((data) => isNewest && hold((now) => ({ key, data: data ?? now.data })));
    const callOff = isUrgent ? void begin() : afterPaint(begin);
    return () => {
      isNewest = false;
      callOff?.();
    };
  }, [key, isUrgent]);
  return { data: held.data, isPending: key !== null && held.key !== key, wasAnswered: held.key !== null };
}
