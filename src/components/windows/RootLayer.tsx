import { Fragment, type ReactNode } from 'react';
import { holder, useHeld } from '@/utils/holder';

const raised = holder<{ key: number; content: ReactNode }[]>([]);
let count = 0;

/** How a service shows a modal whatever screen is open. Gives the function that takes it away. The newest covers the others. */
export function showAtRoot(content: ReactNode): () => void {
  const entry = { key: ++count, content };
  raised.set([...raised.get(), entry]);
  return () => raised.set(raised.get().filter((other) => other !== entry));
}

export function RootLayer() {
  const newest = useHeld(raised).at(-1);
  return newest ? <Fragment key={newest.key}>{newest.content}</Fragment> : null;
}
