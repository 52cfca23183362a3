import { Fragment, type ReactNode } from 'react';
import { holder, useHeld } from '@/utils/holder';

const modals = holder<{ key: number; content: ReactNode }[]>([]);
let count = 0;

/** Shows a modal over any screen, for code outside React. Returns the function that removes it. Only the newest is rendered. */
export function showAtRoot(content: ReactNode): () => void {
  const entry = { key: ++count, content };
  modals.set([...modals.get(), entry]);
  return () => modals.set(modals.get().filter((other) => other !== entry));
}

export function RootLayer() {
  const newest = useHeld(modals).at(-1);
  return newest ? <Fragment key={newest.key}>{newest.content}</Fragment> : null;
}
