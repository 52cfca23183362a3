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
  /** Shows the products that are worn in this reel. */
  handleViewStyleButtonPress: () => void;
};

/** The reel in view. Its record holds only an id and a kind, so there is nothing to render. */
export const ReelsContent: (props: ReelsContentProps) => ReactNode = () => null;
