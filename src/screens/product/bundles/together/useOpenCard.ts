import { useEffect, useRef, useState } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import { dragging } from '@/platform/dragging';
import { animateNextLayout } from '@/platform/motion';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

const STEP = getDynamicWidth(120) + responsiveWidth(5);
const LEAD = responsiveWidth(10);
const SWIPE = responsiveWidth(22);
/** How long the row takes to get its new width. */
const SCROLL_AFTER_MS = 100;

/** Props for a row that call `onSwipe` after a long drag: with 1 towards the row's end, with -1 towards its start. */
function swiping(onSwipe: (step: number) => void): ScrollViewProps {
  let offset = 0;
  let start: number | null = null;
  // A browser calls this again with every move, so only the first call counts.
  const begin = () => (start ??= offset);
  const end = () => {
    const distance = offset - (start ?? offset);
    start = null;
    if (Math.abs(distance) > SWIPE) onSwipe(Math.sign(distance));
  };
  return {
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }) => void (offset = nativeEvent.contentOffset.x),
    ...dragging(begin, end),
  };
}

/** Which card of a row is open. The row scrolls to it, and a long drag opens the next card instead. */
export function useOpenCard(count: number) {
  const row = useRef<ScrollView>(null);
  const [opened, setOpened] = useState<number | null>(null);
  const [swipes] = useState(() =>
    swiping((step) =>
      setOpened((now) => {
        if (now === null || now + step < 0 || now + step >= count) return now;
        animateNextLayout();
        return now + step;
      }),
    ),
  );

  useEffect(() => {
    if (opened === null) return undefined;
    const timer = setTimeout(() => row.current?.scrollTo({ x: Math.max(0, STEP * opened - LEAD), animated: true }), SCROLL_AFTER_MS);
    return () => clearTimeout(timer);
  }, [opened]);

  const handleToggleExpand = (index: number) => {
    animateNextLayout();
    setOpened((now) => (now === index ? null : index));
  };
  return { row, swipes, opened, handleToggleExpand };
}
