import { useSyncExternalStore } from 'react';

/** A value kept outside React's state. Only components that read it with `useHeld` rerender when it changes. */
export function holder<Value>(value: Value) {
  const listeners = new Set<() => void>();
  const set = (next: Value): void => {
    value = next;
    listeners.forEach((listener) => listener());
  };
  return {
    get: () => value,
    set,
    /** Replaces some fields of an object. */
    change: (part: Partial<Value>): void => set({ ...value, ...part }),
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

type Held<Value> = { get: () => Value; subscribe: (listener: () => void) => () => void };

/**
 * The value, or the part of it that `select` picks: the component rerenders only when that changes. `select` must not make a
 * new object. A plain `get()` is for handlers: when rendering, React Compiler would keep its first result.
 */
export function useHeld<Value>(held: Held<Value>): Value;
export function useHeld<Value, Part>(held: Held<Value>, select: (value: Value) => Part): Part;
export function useHeld<Value>({ subscribe, get }: Held<Value>, select?: (value: Value) => unknown) {
  return useSyncExternalStore(subscribe, () => (select ? select(get()) : get()));
}
