import { useEffect, useEffectEvent, useState } from 'react';
import { afterPaint } from '@/utils/afterPaint';

type State<Data> = { key: string | null; data: Data };

/**
 * Loads something that a screen can do without, whenever `key` changes and isn't null. After a failure or an empty answer
 * the earlier data stays, and only the newest request counts. Unless it `isUrgent`, it is requested only after the current
 * render has appeared on the screen.
 */
export function useOptional<Data>(key: string | null, load: () => Promise<Data | null | undefined>, initial: Data, { isUrgent = false } = {}) {
  const [state, setState] = useState<State<Data>>({ key: null, data: initial });
  const ask = useEffectEvent(load);
  useEffect(() => {
    if (key === null) return;
    let isNewest = true;
    const begin = () =>
      ask()
        .catch(() => null)
        .then((data) => isNewest && setState((now) => ({ key, data: data ?? now.data })));
    const cancel = isUrgent ? void begin() : afterPaint(begin);
    return () => {
      isNewest = false;
      cancel?.();
    };
  }, [key, isUrgent]);
  return { data: state.data, isPending: key !== null && state.key !== key, wasAnswered: state.key !== null };
}
