import { useRef, useState } from 'react';
import type { FlatList, LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { animateNextLayout } from '@/platform/motion';
import { width } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';

/** While the form glides to a section, the tabs don't follow it. */
const GLIDE_MS = 300;
const THIRD = width / 3;

/** Keeps a strip of tabs and the sections of a scrolling form in step. */
export function useSections() {
  const [active, setActive] = useState(0);
  const strip = useRef<FlatList<string>>(null);
  const form = useRef<ScrollView>(null);
  // Heights, not tops: a browser tells of a section that grew, but not of those that it pushed down.
  const heights = useRef<number[]>([]);
  const followsFrom = useRef(0);

  const topOf = (index: number) => heights.current.slice(0, index).reduce((sum, height) => sum + height, 0);
  const activate = (index: number) => {
    animateNextLayout();
    setActive(index);
    strip.current?.scrollToIndex({ index, viewOffset: THIRD });
  };
  const scrollTabBarTo = (index: number) => {
    followsFrom.current = Date.now() + GLIDE_MS;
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
    /** Shows a section, and says what it lacks. */
    pointTo(index: number, fault: string) {
      scrollTabBarTo(index);
      showAlert(fault);
    },
    handleScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      // A long glide outlasts the pause, so each of its steps prolongs it.
      if (Date.now() < followsFrom.current) {
        followsFrom.current = Math.max(followsFrom.current, Date.now() + GLIDE_MS / 3);
        return;
      }
      const reached = Math.max(0, heights.current.findLastIndex((_, index) => topOf(index) <= nativeEvent.contentOffset.y + THIRD));
      if (reached !== active) activate(reached);
    },
  };
}

export type Sections = ReturnType<typeof useSections>;
