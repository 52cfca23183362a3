/*
 * Wraps a page's sections in a pull-to-refresh scroll area and reports scrolling, window height
 * and content height to the `scroll` object. That object decides from these when to render more
 * sections, which arrive here again as `children`.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, type NativeScrollEvent } from 'react-native';
import { Spinner } from '@/components/spinners/Spinner';
import { nativeMotion } from '@/platform/motion';
import { PullToRefresh } from '@/platform/PullToRefresh';
import { SPINNER_HEIGHT } from './serverPage';
import type { useScrolledPage } from './useScrolledPage';

type PageScrollProps = { scroll: ReturnType<typeof useScrolledPage>; isRefreshing: boolean; onRefresh: () => void; children: ReactNode };

/** The scrolling area around the sections of `useScrolledPage`. */
export function PageScroll({ scroll, isRefreshing, onRefresh, children }: PageScrollProps) {
  return (
    <Animated.ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingBottom: scroll.bottomPadding }}
      scrollEventThrottle={16}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scroll.scrolled } } }], {
        useNativeDriver: nativeMotion,
        // `Animated.event` moves `scroll.scrolled` by itself; the listener additionally passes
        // each event to `handleScroll`, which loads further sections and moves the offer bar.
        listener: ({ nativeEvent }: { nativeEvent: NativeScrollEvent }) => scroll.handleScroll(nativeEvent),
      })}
      onLayout={({ nativeEvent }) => scroll.measure({ window: nativeEvent.layout.height })}
      onContentSizeChange={(_, height) => scroll.measure({ content: height })}
      refreshControl={<PullToRefresh refreshing={isRefreshing} onRefresh={onRefresh} />}>
      {children}
      {scroll.isMoreComing && <Spinner size="small" color="black" style={styles.more} />}
    </Animated.ScrollView>
  );
}

/**
 * `needsMore` subtracts this same height from the content, so the two must stay equal: content of
 * 800 with the spinner counts as 610.
 */
const styles = StyleSheet.create({ more: { height: SPINNER_HEIGHT } });
