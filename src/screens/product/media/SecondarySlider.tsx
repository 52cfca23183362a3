/*
 * Shows the slides as a horizontal row of square thumbnails, with an arrow at each end when there
 * are more than three. A press reports the slide to the parent and, in the larger form, also
 * scrolls the row to it. The arrows move the row only and select nothing. The scroll position is
 * kept in a ref, so arrow steps start from wherever the shopper has dragged the row.
 */
import { useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { ChevronDownIcon } from '@/icons/features/navigation';
import { responsiveWidth } from '@/utils/sizing';
import { SlideItem } from './SlideItem';
import type { Slide } from './slides';

type SecondarySliderProps = {
  slides: Slide[];
  onPress?: (index: number, slide: Slide) => void;
  /** For a card of products bought together: smaller, and only pictures can be pressed. */
  isFBT?: boolean;
};

const GAP = responsiveWidth(2.5);
const MOST_WITHOUT_ARROWS = 3;
const ARROW_STEP = 2;
/**
 * One icon serves both sides: the downward chevron points left after a quarter turn clockwise and
 * right after three.
 */
const ARROWS = {
  left: { label: 'Earlier pictures', testID: 'image_arrow_left', rotate: '90deg' },
  right: { label: 'More pictures', testID: 'right', rotate: '270deg' },
};

function ArrowButton({ side, isSmall, onPress }: { side: keyof typeof ARROWS; isSmall: boolean; onPress: () => void }) {
  const { label, testID, rotate } = ARROWS[side];
  return (
    <Pressable
      role="button"
      accessibilityLabel={label}
      testID={testID}
      hitSlop={8}
      onPress={onPress}
      style={[styles.arrow, isSmall && styles.smallArrow]}>
      <View style={{ transform: [{ rotate }] }}>
        <ChevronDownIcon />
      </View>
    </Pressable>
  );
}

/** The slides as a strip of thumbnails. */
export function SecondarySlider({ slides, onPress, isFBT = false }: SecondarySliderProps) {
  const strip = useRef<ScrollView>(null);
  // A ref and not state, because it changes many times a second during scrolling and nothing drawn
  // depends on it.
  const offset = useRef(0);
  const side = responsiveWidth(isFBT ? 15 : 20);
  const hasArrows = slides.length > MOST_WITHOUT_ARROWS;

  // Stops one gap short of the thumbnail. With a side of 80 and a gap of 10, index 3 scrolls to 3
  // × 90 − 10 = 260. An index past the end is treated as the last one, and one below zero ends up
  // at 0.
  const scrollTo = (index: number) =>
    strip.current?.scrollTo({ x: Math.max(0, Math.min(index, slides.length - 1) * (side + GAP) - GAP), animated: true });
  // Rounding turns the offset back into an index: 260 / 90 is about 2.9, so 3, and the right arrow
  // goes on to 5. Rounding down would give 2 and lose a thumbnail on each step.
  const step = (by: number) => scrollTo(Math.round(offset.current / (side + GAP)) + by);
  const choose = (index: number) => {
    onPress?.(index, slides[index]);
    if (!isFBT) scrollTo(index);
  };

  return (
    <View style={[styles.row, !isFBT && styles.underCarousel]}>
      {hasArrows && <ArrowButton side="left" isSmall={isFBT} onPress={() => step(-ARROW_STEP)} />}
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.x;
        }}
        contentContainerStyle={styles.thumbnails}>
        {slides.map((slide, index) => (
          <SlideItem
            key={index}
            slide={slide}
            index={index}
            idPrefix="mini_caroudel_item_"
            onPress={isFBT && slide.type === 'video' ? undefined : choose}
            style={{ width: side, height: side, borderRadius: isFBT ? 6 : 15 }}
          />
        ))}
      </ScrollView>
      {hasArrows && <ArrowButton side="right" isSmall={isFBT} onPress={() => step(ARROW_STEP)} />}
    </View>
  );
}

/**
 * The thumbnails' container grows to the row's width, so a few of them are centred, while a longer
 * row can still scroll.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  underCarousel: { marginVertical: GAP },
  thumbnails: { flexGrow: 1, justifyContent: 'center', gap: GAP },
  arrow: { width: 32, height: 44, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
  smallArrow: { width: 20, height: 25, borderRadius: 15 },
});
