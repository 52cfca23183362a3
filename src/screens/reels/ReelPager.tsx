/*
 * Shows a vertical run of full-height pages, renders the content of the current one alone and
 * marks its place at the side. The pager measures its own height, and scroll offsets divided by
 * that height give the current position. That position decides which page is filled, which marks
 * are drawn and when the owner is told that the end is reached.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { EDGE, PINK } from '@/utils/colors';
import type { ReelPage } from './reelFeed';

type ReelPagerProps = {
  pages: ReelPage[];
  /** Called only for the page in view; the others stay empty. */
  renderPage: (page: ReelPage, position: number) => ReactNode;
  /**
   * Called on scrolling to the last page, and again after leaving it and coming back; a feed of
   * one page never calls it.
   */
  onLastPage: () => void;
};

/** How many marks are shown on each side of the current page's. */
const MARKS_AROUND = 4;

/** Pages as high as the pager, swiped vertically one at a time. */
export function ReelPager({ pages, renderPage, onLastPage }: ReelPagerProps) {
  // Stays 0 until the first layout, so the pages have no height before then.
  const [height, setHeight] = useState(0);
  const [selected, setSelected] = useState(0);

  const handlePageSelected = (offset: number) => {
    // With a height of 800 and 3 pages, an offset of 1300 gives 1.6 and so position 2. Bouncing
    // past either end is clamped to the first or last page.
    const position = Math.min(Math.max(Math.round(offset / height), 0), pages.length - 1);
    // Scroll events come many times per swipe, and this lets only a change of page through. It
    // also drops the useless result of dividing by a height of 0.
    if (!height || position === selected) return;
    setSelected(position);
    if (position > 0 && position === pages.length - 1) onLastPage();
  };

  return (
    <View style={styles.pager} onLayout={({ nativeEvent: { layout } }) => layout.height > 0 && setHeight(layout.height)}>
      <ScrollView
        pagingEnabled
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => handlePageSelected(nativeEvent.contentOffset.y)}>
        {pages.map((page, position) => (
          <View key={page.id} style={{ height }}>
            {position === selected && renderPage(page, position)}
          </View>
        ))}
      </ScrollView>
      <View role="img" aria-label={`Reel ${selected + 1} of ${pages.length}`} style={styles.marks}>
        {pages.map(
          ({ id }, position) =>
            Math.abs(position - selected) <= MARKS_AROUND && <View key={id} style={[styles.mark, position === selected && styles.active]} />,
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pager: { flex: 1 },
  marks: { position: 'absolute', top: 0, right: 10, bottom: 0, justifyContent: 'center', gap: 6, pointerEvents: 'none' },
  mark: { width: 6, height: 6, borderRadius: 3, backgroundColor: EDGE },
  active: { backgroundColor: PINK },
});
