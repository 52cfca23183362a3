/*
 * Shows the slides of the sign-in page in a carousel that turns by itself and moves up for the
 * keyboard. The page index lives in useTurns: a timer advances it, the carousel receives it as
 * activeIndex, and the carousel's snaps come back through onRest, which also restarts the timer.
 * The lift is a separate animated margin on the surrounding box, so it doesn't affect the turning.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { CustomCarousel } from '@/components/carousel/CustomCarousel';
import { CachedImage } from '@/components/pictures/CachedImage';
import { useScreenFocus } from '@/components/useScreenFocus';
import { isTablet } from '@/platform/device';
import { LinearGradient } from '@/platform/LinearGradient';
import { Picture } from '@/platform/Picture';
import { SvgText } from '@/platform/SvgText';
import { exactWidth, getDynamicWidth, responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import type { LoginSlide } from './loginContent';

const TURN_MS = 3000;
const WAVE =
  '<svg viewBox="0 0 414 62" xmlns="http://www.w3.org/2000/svg"><path d="M0 34C66 4 128 2 204 26C280 50 350 46 414 14V62H0z" fill="white"/></svg>';

type LoginCarouselProps = { images?: LoginSlide[]; autoPlay?: boolean; keyboardActive?: boolean };

/** Turns the pages automatically: the first after three seconds, the later ones after six, as each stop of the carousel delays the next turn. */
function useTurns(count: number, autoPlay: boolean) {
  // The page that the carousel is told to show, changed by the timer and by the carousel's own
  // reports.
  const [page, setPage] = useState(0);
  // Counts the reports. The delay needs only zero or more, but the growing number also restarts
  // the timer when the same page is reported again.
  const [stops, setStops] = useState(0);
  // The hook must stay first in this chain, or the short circuit would skip it on some renders.
  // With a count of 0 or 1 there is nothing to turn to, and the remainder below never divides by
  // 0.
  const runs = useScreenFocus() && autoPlay && count > 1;
  useEffect(() => {
    if (!runs) return;
    // The last page wraps to the first: with 3 slides, page 2 leads to (2 + 1) % 3 = 0.
    const timer = setTimeout(() => setPage((page + 1) % count), stops ? 2 * TURN_MS : TURN_MS);
    // Each change of page, stops, count or focus cancels the pending turn, so at most one timer is
    // waiting.
    return () => clearTimeout(timer);
  }, [runs, count, page, stops]);
  return {
    page,
    onRest(next: number) {
      setPage(next);
      setStops((times) => times + 1);
    },
  };
}

/**
 * img is used only if there is no img_url. The slide at index 0 loads with high priority, the
 * others with low.
 */
function Slide({ slide, index }: { slide: LoginSlide; index: number }) {
  return (
    <View {...testProps(`login_${index}_carousel`)} accessibilityLabel={slide.title}>
      {!slide.img_url && slide.img ? (
        <Picture source={slide.img} priority={index ? 'low' : 'high'} style={styles.picture} />
      ) : (
        <CachedImage uri={slide.img_url} priority={index ? 'low' : 'high'} style={styles.picture} />
      )}
      <LinearGradient colors={['#0000004D', '#00000000']} style={styles.caption}>
        <Text style={styles.title}>{slide.title}</Text>
      </LinearGradient>
    </View>
  );
}

/** Moves the carousel up while the keyboard is open. */
function useLift(keyboardActive: boolean) {
  // The initializer function creates the animated value once, and the same one serves all later
  // renders.
  const [marginTop] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The native driver can't animate layout properties such as marginTop, so this runs in
    // JavaScript. If the keyboard changes halfway, the new animation starts from the margin
    // reached so far.
    Animated.timing(marginTop, { toValue: keyboardActive ? LIFT : 0, duration: 250, useNativeDriver: false }).start();
  }, [keyboardActive, marginTop]);
  return marginTop;
}

/** A carousel of pictures with a white wave along the bottom. */
export function LoginCarousel({ images = [], autoPlay = true, keyboardActive = false }: LoginCarouselProps) {
  const { page, onRest } = useTurns(images.length, autoPlay);
  const marginTop = useLift(keyboardActive);
  // The index in each key keeps slides apart that have the same title or none: two untitled slides
  // get "0" and "1".
  return (
    <Animated.View style={[styles.box, { marginTop }]}>
      <CustomCarousel
        data={images}
        renderItem={(slide, index) => <Slide slide={slide} index={index} />}
        keyExtractor={(slide, index) => `${slide.title ?? ''}${index}`}
        activeIndex={page}
        handleManualSnap={onRest}
        paginationStyle="loginMode"
        paginationStyles={styles.marks}
      />
      <SvgText xml={WAVE} width={exactWidth(100)} height={exactWidth(15)} style={styles.wave} />
    </Animated.View>
  );
}

/**
 * Negative, so the content below the carousel moves up with it.
 */
const LIFT = responsiveWidth(-70);
/**
 * Shared by the box and the pictures, so that a picture fills the box exactly.
 */
const HEIGHT = exactWidth(90);
/**
 * The caption and the page marks start at the same height above the bottom edge. The caption's
 * bottom padding then keeps the title above the marks.
 */
const RAISED = responsiveHeight(isTablet ? 12 : 6);

/**
 * The wave hangs one unit below the box, which clips it, so no line of the picture shows under it.
 * It ignores touches, so swipes there reach the carousel.
 */
const styles = StyleSheet.create({
  box: { width: exactWidth(100), height: HEIGHT, overflow: 'hidden' },
  picture: { width: '100%', height: HEIGHT },
  caption: {
    position: 'absolute',
    bottom: RAISED,
    alignSelf: 'center',
    paddingHorizontal: responsiveWidth(5),
    paddingTop: responsiveWidth(2),
    paddingBottom: responsiveHeight(4),
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
  },
  title: { fontFamily: 'demi', fontSize: getDynamicWidth(16), textAlign: 'center', color: 'white' },
  marks: { position: 'absolute', bottom: RAISED, width: '100%' },
  wave: { position: 'absolute', bottom: -1, pointerEvents: 'none' },
});
