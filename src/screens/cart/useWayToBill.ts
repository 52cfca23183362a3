import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { afterPaint } from '@/utils/afterPaint';

/**
 * Scrolls the cart to the bill at its end. What still loads above the bill would push it out of the window again, so the list
 * stays at its end until the shopper touches it or scrolls back.
 */
export function useWayToBill() {
  const list = useRef<ScrollView>(null);
  const stays = useRef(false);
  const last = useRef({ top: 0, height: 0 });
  const scroll = () => {
    if (stays.current) list.current?.scrollToEnd();
  };
  return {
    goToBill() {
      stays.current = true;
      afterPaint(scroll);
    },
    listProps: {
      ref: list,
      scrollEventThrottle: 16,
      onContentSizeChange: scroll,
      onTouchStart: () => void (stays.current = false),
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        const now = { top: nativeEvent.contentOffset.y, height: nativeEvent.contentSize.height };
        // A list that has become shorter moves back by itself.
        if (now.top < last.current.top && now.height >= last.current.height) stays.current = false;
        last.current = now;
      },
    },
  };
}
