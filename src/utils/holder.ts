import { useSyncExternalStore } from 'react';

/** A value kept outside React: whoever shows it follows it with `useHeld`, so that a change redraws nothing else. */
export function holder<Value>(value: Value) {
  const listeners = new Set<() => void>();
  const set = (next: Value): void => {
    value = next;
    listeners.forEach((listener) => listener());
  };
  return {
    get: () => value,
    set,
    /** Replaces some fields of a record. */
    change: (part: Partial<Value>): void => set({ ...value, ...part }),
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

/** While drawing. React Compiler would keep the result of a plain `get()` for as long as the component lives. */
export const useHeld = <Value>({ subscribe, get }: ReturnType<typeof holder<Value>>): Value => useSyncExternalStore(subscribe, get);
