import { createContext, use, useEffect, useRef } from 'react';
import type { View } from 'react-native';

export type SkipLink = { label: string; bar: { current: View | null } };

/** Adds a link to the screen around the component, and returns the function that removes it. Only set in a browser. */
export const SkipLinks = createContext<((link: SkipLink) => () => void) | undefined>(undefined);

/** For a bar below a long page: on its screen, the first press of the Tab key offers a link that jumps to the bar. Returns the bar's `ref`. */
export function useSkipLink(label: string) {
  const bar = useRef<View>(null);
  const add = use(SkipLinks);
  useEffect(() => add?.({ label, bar }), [add, label]);
  return bar;
}
