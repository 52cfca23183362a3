/*
 * Moves a column of offers up behind a frame one row high, a row every three seconds. The position
 * lives in a ref and the movement in an animated value, so a step causes no render. The timer runs
 * only while there are offers and the screen has focus, and after a pause it goes on from the same
 * offer.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { LimitedOffer } from '@/api/productPage';
import { AppText } from '@/components/AppText';
import { useScreenFocus } from '@/components/useScreenFocus';
import { nativeMotion } from '@/platform/motion';
import { FAINT } from '@/utils/colors';
import { getDynamicHeight } from '@/utils/sizing';
import { listOf } from '../records';

/**
 * The frame, each row and each step share this height. If they differed, the column would stop
 * between two offers.
 */
const ROW_HEIGHT = getDynamicHeight(33);
const SHOWN_MS = 3000;
/** How often the list of offers is repeated, so that scrolling back to the top is seldom seen. */
const COPIES = 3;

/** Shows the offers one after the other in a single line. It pauses while another screen covers the page. */
export function LimitedOfferScroller({ data }: { data?: LimitedOffer[] | null }) {
  const offers = listOf(data);
  const rows = Array.from({ length: COPIES }, () => offers).flat();
  const count = rows.length;
  const isSeen = useScreenFocus();
  const current = useRef(0);
  const [offset] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // The list can shrink below the current place. At row 7 of 9, a change to two offers leaves 6
    // rows, and the frame would be empty without this reset.
    if (current.current >= count) {
      current.current = 0;
      offset.setValue(0);
    }
    if (!count || !isSeen) return;
    const timer = setInterval(() => {
      // With two offers there are 6 rows, so the place runs from 0 to 5 and the column scrolls
      // back to the top only every 18 seconds.
      current.current = (current.current + 1) % count;
      Animated.timing(offset, { toValue: -current.current * ROW_HEIGHT, duration: 300, useNativeDriver: nativeMotion }).start();
    }, SHOWN_MS);
    return () => clearInterval(timer);
  }, [count, isSeen, offset]);

  if (!count) return null;
  return (
    <View style={styles.frame}>
      <Animated.View style={{ transform: [{ translateY: offset }] }}>
        {rows.map((offer, index) => (
          <View key={index} aria-hidden={index >= offers.length} style={styles.row}>
            <AppText font="bold" size={18} color={offer?.color || FAINT} numberOfLines={1}>
              {offer?.title}
            </AppText>
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { height: ROW_HEIGHT, overflow: 'hidden' },
  row: { height: ROW_HEIGHT, justifyContent: 'center' },
});
