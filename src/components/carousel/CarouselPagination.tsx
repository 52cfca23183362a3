import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { FAINT, GREY, LIGHT_PINK, LINE } from '@/utils/colors';
import { getDynamicHeight, responsiveWidth } from '@/utils/sizing';

/** The server may send other names; they look like "numbered", but without numbers. */
export type PaginationStyle = 'dotted' | 'pinkDotted' | 'numbered' | 'loginMode' | 'none' | (string & {});

type CarouselPaginationProps = {
  totalLength?: number;
  activeIndex?: number;
  paginationStyle?: PaginationStyle;
};

/** Sizes in percent of the window's width. In a pair, the first value is for the current page's mark, the second for the others. */
type Marks = { width: number; heights: [number, number]; colors: [string, string]; gap: number };

const GREYS: [string, string] = [GREY, LINE];
const PILLS: Marks = { width: 7, heights: [4, 1], colors: GREYS, gap: 1.25 };
const LOOKS: Record<string, Marks> = {
  dotted: { width: 1.75, heights: [1.75, 1.75], colors: GREYS, gap: 2.5 },
  pinkDotted: { width: 2, heights: [2, 2], colors: [LIGHT_PINK, LINE], gap: 2.5 },
  loginMode: { width: 5, heights: [1, 1], colors: ['white', FAINT], gap: 1.25 },
};

/** Marks that show which page of a carousel is in view. */
export function CarouselPagination({ totalLength = 0, activeIndex = 0, paginationStyle = 'dotted' }: CarouselPaginationProps) {
  const strip = useRef<ScrollView>(null);
  const { width, heights, colors, gap } = LOOKS[paginationStyle] ?? PILLS;
  // Scrolls so that two marks stay visible before the current one.
  const step = responsiveWidth(width) + responsiveWidth(gap);
  useEffect(() => strip.current?.scrollTo({ x: Math.max(0, (activeIndex - 2) * step), animated: true }), [activeIndex, step]);

  return (
    <ScrollView
      ref={strip}
      horizontal
      scrollEnabled={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={[styles.marks, { gap: responsiveWidth(gap) }]}>
      {Array.from({ length: totalLength }, (_, index) => {
        const which = index === activeIndex ? 0 : 1;
        return (
          <View
            key={index}
            style={[styles.mark, { width: responsiveWidth(width), height: responsiveWidth(heights[which]), backgroundColor: colors[which] }]}>
            {which === 0 && paginationStyle === 'numbered' && (
              <Text style={styles.number} maxFontSizeMultiplier={1.2}>
                {index + 1}/{totalLength}
              </Text>
            )}
          </View>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, maxWidth: responsiveWidth(41.25) },
  // A margin, as the `ScrollView` cuts off anything that sticks out, even by half a pixel.
  marks: { alignItems: 'center', paddingVertical: 1 },
  mark: { alignItems: 'center', justifyContent: 'center', borderRadius: responsiveWidth(5) },
  number: { fontFamily: 'reg', fontSize: Math.max(8, getDynamicHeight(8)), color: 'white' },
});
