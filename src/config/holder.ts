import { useSyncExternalStore } from 'react';

/** A value that the server may replace at any time, also after the first screens have been drawn. */
export function holder<Value>(value: Value) {
  const listeners = new Set<() => void>();
  return {
    get: () => value,
    set(next: Value): void {
      value = next;
      listeners.forEach((listener) => listener());
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

/** While drawing. React Compiler would keep the result of a plain `get()` for as long as the component lives. */
export const useHeld = <Value>({ subscribe, get }: ReturnType<typeof holder<Value>>): Value => useSyncExternalStore(subscribe, get);
