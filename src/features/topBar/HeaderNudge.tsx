import { useState } from 'react';
import { useCode } from '@/components/async/useCode';
import { useScreenFocus } from '@/components/useScreenFocus';
import { CommonStateData } from '@/config/commonState';
import { useAppSelector } from '@/store';

const loadNudge = () => import('./nudge/CartNudge');

/** Reminds the shopper of a cart that had pieces when she first saw the bar, once after each start of the app. */
export function HeaderNudge({ top, isHidden }: { top: number; isHidden: boolean }) {
  const hasLines = useAppSelector(({ cart }) => cart.items?.length > 0);
  const isSeen = useScreenFocus();
  const [isWanted, setWanted] = useState<boolean>();
  if (isSeen && isWanted === undefined) setWanted(hasLines && !CommonStateData.fetchKey('cartNudgeClosed'));
  const isDue = !!isWanted && hasLines && isSeen;
  const nudge = useCode(loadNudge, isDue);
  return nudge && isDue ? <nudge.CartNudge top={top} isHidden={isHidden} /> : null;
}
