/*
 * Shows a horizontal row of pictures that grow as they near the middle of the page and shrink as
 * they leave it. The scroll position feeds one animated value, `offset`, from which each picture's
 * scale is derived without rendering again. The row begins at the second picture, so the value's
 * first number and the scroll made after the first layout must both be `START`.
 */
import { useRef, useState } from 'react';
import { Animated, StyleSheet, type LayoutChangeEvent, type ScrollView } from 'react-native';
import { nativeMotion } from '@/platform/motion';
import { snapping } from '@/platform/snapping';
import { exactWidth } from '@/utils/sizing';
import type { BannersProps } from './OffersCarousel';
import { openAndReport } from './openAndReport';
import { PictureTile } from './PictureTile';
import { edgeToEdge, SectionFrame } from './SectionFrame';
import { getSectionStyles, optionsOf } from './sectionStyles';

const ITEM = exactWidth(30);
/**
 * The space on either side of a centred picture: on a page 400 wide, `ITEM` is 120 and `MARGIN`
 * 140.
 */
const MARGIN = (exactWidth(100) - ITEM) / 2;
const SMALL = 0.8;
/** At first the second picture is in the middle. */
const START = ITEM;

const { row, rowStyle, pieceStyle } = snapping(ITEM, MARGIN);

/** Narrow pictures: the one in the middle at its full size, the others smaller. */
export function SnapCarousel(props: BannersProps) {
  const { images = [], title = '', moeTitle = '', pageName = '', sectionIndex = 0, borderRadius = 0, backgroundColor = '', sectionItem } = props;
  const list = useRef<ScrollView>(null);
  // Created once and kept, as a new value at each render would lose the scroll position. It begins
  // at `START`, so the scales are right even before the row has been scrolled.
  const [offset] = useState(() => new Animated.Value(START));
  const isPlaced = useRef(false);
  if (images.length === 0) return null;

  // Only once, although a screen that is shown again is laid out again.
  const placeAtStart = ({ nativeEvent }: LayoutChangeEvent) => {
    // A layout without width can't be scrolled yet, so it doesn't use up the single placement.
    if (isPlaced.current || nativeEvent.layout.width === 0) return;
    isPlaced.current = true;
    list.current?.scrollTo({ x: START, animated: false });
  };
  // Picture `index` is in the middle at the offset `index * ITEM`. With an `ITEM` of 120, picture
  // 1 has scale 0.8 at 0, 0.9 at 60, 1 at 120 and 0.8 again at 240. Clamping keeps pictures
  // further away at 0.8 instead of shrinking on.
  const scaleAt = (index: number) =>
    offset.interpolate({
      inputRange: [index - 1, index, index + 1].map((step) => step * ITEM),
      outputRange: [SMALL, 1, SMALL],
      extrapolate: 'clamp',
    });
  const place = { pageName, sectionIndex, moeTitle, sectionItem };
  return (
    <SectionFrame section={sectionItem} backgroundColor={backgroundColor} title={title} titleColor={optionsOf(sectionItem).titleColor}>
      <Animated.ScrollView
        ref={list}
        horizontal
        {...row}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], { useNativeDriver: nativeMotion })}
        onLayout={placeAtStart}
        style={[edgeToEdge(getSectionStyles(sectionItem)).row, rowStyle]}
        contentContainerStyle={styles.pieces}>
        {images.map((item, index) => (
          <Animated.View key={index} style={[pieceStyle, { transform: [{ scale: scaleAt(index) }] }]}>
            <PictureTile
              item={item}
              width={ITEM}
              borderRadius={borderRadius}
              testID={`${pageName}_${sectionIndex}_${index}_carousel`}
              onPress={() => openAndReport(item, index, place)}
            />
          </Animated.View>
        ))}
      </Animated.ScrollView>
    </SectionFrame>
  );
}

/**
 * Without this padding the first and last pictures couldn't reach the middle.
 */
const styles = StyleSheet.create({ pieces: { alignItems: 'center', paddingHorizontal: MARGIN } });
