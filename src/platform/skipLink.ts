import { createContext, use, useEffect, useRef } from 'react';
import type { View } from 'react-native';

export type SkipLink = { label: string; bar: { current: View | null } };

/** Adds a link to the screen around and gives its removal. Only the browser's screens take any. */
export const SkipLinks = createContext<((link: SkipLink) => () => void) | undefined>(undefined);

/** For a bar below a long page: the first press of the tab key on its screen offers a jump to it. Gives the bar's `ref`. */
export function useSkipLink(label: string) {
  const bar = useRef<View>(null);
  const add = use(SkipLinks);
  useEffect(() => add?.({ label, bar }), [add, label]);
  return bar;
}
