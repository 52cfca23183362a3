import { useEffect, useRef, useState } from 'react';
import { useAppActive } from '@/platform/useAppActive';

const ROUNDS = 2;
const GRID_AFTER_MS = 1000;

/** Plays the film twice and then opens the grid of its products. When the grid is closed, the film stays paused until it is tapped. */
export function usePlayback(autoOpenViewAll: boolean) {
  const [stage, setStage] = useState<'playing' | 'paused' | 'grid'>('playing');
  const ends = useRef(0);
  const isAppActive = useAppActive();

  useEffect(() => {
    if (!autoOpenViewAll) return undefined;
    const timer = setTimeout(() => setStage('grid'), GRID_AFTER_MS);
    return () => clearTimeout(timer);
  }, [autoOpenViewAll]);

  return {
    isPlaying: stage === 'playing' && isAppActive,
    isPaused: stage === 'paused',
    showsGrid: stage === 'grid',
    toggle: () => setStage(stage === 'playing' ? 'paused' : 'playing'),
    openGrid: () => setStage('grid'),
    closeGrid: () => setStage('paused'),
    onEnd: () => {
      ends.current += 1;
      if (ends.current % ROUNDS === 0) setStage('grid');
    },
  };
}
