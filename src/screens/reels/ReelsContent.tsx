import type { ReactNode } from 'react';
import type { Id, Reel } from '@/records';
import type { ReelMode } from './reelFeed';

type ReelsContentProps = {
  data: Reel;
  selected?: Id;
  shopBy: ReelMode;
  /** Counted from 1. */
  itemIndex: number;
  tickerText: string;
  /** Asks for the pieces that are worn in this reel. */
  handleViewStyleButtonPress: () => void;
};

/** The page in view. A reel's record holds nothing but its id and its kind, so there is nothing to draw. */
export const ReelsContent: (props: ReelsContentProps) => ReactNode = () => null;
