import { useState, type ReactNode } from 'react';

/** The looks and states of one component, by name. */
export type Looks = Record<string, ReactNode>;
/** A family of components. */
export type Stories = Record<string, Looks>;

/** Holds what a story's component leaves to its screen. */
export function Held<Value>({ initial, children }: { initial: Value; children: (value: Value, change: (value: Value) => void) => ReactNode }) {
  const [value, setValue] = useState(initial);
  return children(value, setValue);
}
