import { useState } from 'react';
import type { Id } from '@/records';

/**
 * State that belongs to one product. When a list reuses the card for another product, the state is reset, and a late
 * answer for the earlier product changes nothing.
 */
export function useProductState<State extends object>(productId: Id | undefined, initial: State) {
  const [held, setHeld] = useState({ productId, state: initial });
  const isReused = held.productId !== productId;
  if (isReused) setHeld({ productId, state: initial });

  const change = (changes: Partial<State>) =>
    setHeld((now) => (now.productId === productId ? { productId, state: { ...now.state, ...changes } } : now));
  return [isReused ? initial : held.state, change] as const;
}
