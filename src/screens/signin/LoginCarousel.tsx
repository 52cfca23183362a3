/*
 * Draws a carousel of login pictures that turns by itself and slides up while the keyboard is
 * open. The page number lives in useTurns: its timer advances it, and the carousel reports manual
 * moves back through onRest, so both sources feed the same activeIndex. The lift is a separate
 * animated margin on the surrounding box, which clips whatever overflows it.
 */
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { CustomCarousel } from '@/components/carousel';
import { isTablet } from '@/platform/device';
import { exactWidth, getDynamicWidth, responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import type { LoginSlide } from './loginContent';

/**
 * The wait before a turn in milliseconds; it doubles to 6000 once onRest has been called.
 */
const TURN_MS = 3000;

type LoginCarouselProps = { images?: LoginSlide[]; autoPlay?: boolean; keyboardActive?: boolean };

/** Turns the page by itself, and later when the shopper has just turned it. */
function useTurns(count: number, autoPlay: boolean) {
  const [page, setPage] = useState(0);
  const [rested, setRested] = useState(0);
  // Each change of page starts a fresh timeout, and the cleanup drops the old one, so at most one
  // is pending. With 3 slides, page 2 is followed by (2 + 1) % 3 = 0. Fewer than two slides set no
  // timer, which also avoids a remainder by zero.
  useEffect(() => {
    if (!autoPlay || count < 2) return;
    const timer = setTimeout(() => setPage((page + 1) % count), rested ? 2 * TURN_MS : TURN_MS);
    return () => clearTimeout(timer);
  }, [autoPlay, count, page, rested]);
  return {
    page,
    // Counting the rests, rather than setting a flag, restarts the timer even when the carousel
    // rests on the page it already had.
    onRest(next: number) {
      setPage(next);
      setRested((times) => times + 1);
    },
  };
}

function Slide({ slide, index }: { slide: LoginSlide; index: number }) {
  return (
    <View {...testProps(`login_${index}_carousel`)} accessibilityLabel={slide.title}>
      <Image source={slide.img_url || slide.img} contentFit="cover" style={styles.picture} />
      <LinearGradient colors={['#0000004D', '#00000000']} style={styles.caption}>
        <Text style={styles.title}>{slide.title}</Text>
      </LinearGradient>
    </View>
  );
}

/** Makes room for the keyboard. */
function useLift(keyboardActive: boolean) {
  // The lazy initialiser creates one animated value for the component's lifetime; a new one on
  // each render would lose the running animation.
  const [marginTop] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The native driver has to stay off because it cannot animate layout properties such as a
    // margin.
    Animated.timing(marginTop, { toValue: keyboardActive ? LIFT : 0, duration: 250, useNativeDriver: false }).start();
  }, [keyboardActive, marginTop]);
  return marginTop;
}

/** Pictures that end in a white wave. */
export function LoginCarousel({ images = [], autoPlay = true, keyboardActive = false }: LoginCarouselProps) {
  const { page, onRest } = useTurns(images.length, autoPlay);
  const marginTop = useLift(keyboardActive);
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
      <Image source={require('@/assets/images/wave.png')} tintColor="white" contentFit="fill" style={styles.wave} />
    </Animated.View>
  );
}

/**
 * Negative, so that the margin pulls the box upwards. It can stand below useLift because it is
 * read only when the effect runs, after the module has loaded.
 */
const LIFT = responsiveWidth(-70);
/**
 * Shared by the box and its pictures, so that a picture fills the box exactly.
 */
const HEIGHT = exactWidth(90);
/**
 * Lifts the caption and the page marks by the same amount, clear of the box's lower edge.
 */
const RAISED = responsiveHeight(isTablet ? 12 : 6);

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
  wave: { position: 'absolute', bottom: -1, width: '100%', height: exactWidth(15), pointerEvents: 'none' },
});
