import { useRef, useState } from 'react';
import type { FlatList, LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { animateNextLayout } from '@/platform/motion';
import { width } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';

/** While the form scrolls to the section of a pressed tab, the scrolling doesn't change the tab. */
const SCROLL_MS = 300;
const THIRD = width / 3;

/** Connects a strip of tabs with the sections of a form: a press scrolls to the section, and scrolling changes the tab. */
export function useSections() {
  const [active, setActive] = useState(0);
  const strip = useRef<FlatList<string>>(null);
  const form = useRef<ScrollView>(null);
  // Heights instead of positions: a browser reports a section that has grown, but not those below, which only moved.
  const heights = useRef<number[]>([]);
  const followsFrom = useRef(0);

  const topOf = (index: number) => heights.current.slice(0, index).reduce((sum, height) => sum + height, 0);
  const activate = (index: number) => {
    animateNextLayout();
    setActive(index);
    strip.current?.scrollToIndex({ index, viewOffset: THIRD });
  };
  const scrollTabBarTo = (index: number) => {
    followsFrom.current = Date.now() + SCROLL_MS;
    activate(index);
    form.current?.scrollTo({ y: topOf(index) });
  };

  return {
    active,
    strip,
    form,
    handleOnLayout(index: number, { nativeEvent }: LayoutChangeEvent) {
      heights.current[index] = nativeEvent.layout.height;
    },
    scrollTabBarTo,
    /** Scrolls to a section, and shows a message about what is missing there. */
    showFault(index: number, fault: string) {
      scrollTabBarTo(index);
      showAlert(fault);
    },
    handleScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      // Scrolling a long way takes longer than this pause, so each scroll event prolongs it.
      if (Date.now() < followsFrom.current) {
        followsFrom.current = Math.max(followsFrom.current, Date.now() + SCROLL_MS / 3);
        return;
      }
      const reached = Math.max(
        0,
        heights.current.findLastIndex((_, index) => topOf(index) <= nativeEvent.contentOffset.y + THIRD),
      );
      if (reached !== active) activate(reached);
    },
  };
}

export type Sections = ReturnType<typeof useSections>;
