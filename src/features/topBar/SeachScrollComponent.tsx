/*
 * Slides search hints through a window one row high. The position counts rows, not pixels: a timer
 * raises it by one every two seconds, and it is multiplied by the row height for the shift. The
 * texts come from the static content, with a built-in list as the fallback.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import { useScreenFocus } from '@/components/useScreenFocus';
import { useStatics } from '@/config/homeStatics';
import { isTablet } from '@/platform/device';
import { nativeMotion } from '@/platform/motion';
import { useAppActive } from '@/platform/useAppActive';
import { FAINT } from '@/utils/colors';
import { exactHeight, getDynamicHeight, getDynamicWidth } from '@/utils/sizing';

/**
 * Exported because the search box gives its field the same height.
 */
export const ROW_HEIGHT = isTablet ? exactHeight(4) : getDynamicHeight(44);

const EVERY_MS = 2000;
const SLIDE_MS = 350;
const BUILT_IN = ['Search "Bracelets"', 'Search "Rings"', 'Search "Collection"', 'Search "Gold Jewellery"'];

function hintsOf(hints: unknown): string[] {
  // The content is untyped: anything but a filled array gives the built-in hints, and entries are
  // turned into text.
  return Array.isArray(hints) && hints.length > 0 ? hints.map(String) : BUILT_IN;
}

/** Suggestions for a search, one after another. They stop while the screen isn't visible. */
export function SeachScrollComponent() {
  const hints = hintsOf(useStatics().search_texts);
  const [position] = useState(() => new Animated.Value(0));
  const isSeen = useScreenFocus();
  const isActive = useAppActive();
  // A single hint has nothing to slide to, so no timer is started.
  const isMoving = isSeen && isActive && hints.length > 1;

  useEffect(() => {
    if (!isMoving) return;
    let index = 0;
    position.setValue(0);
    // With four hints the index runs from 1 to 4, where 4 is the copy of the first. The next tick
    // sets it to 0 and slides to 1 at once. A slide takes 350 ms, so it is over well before the
    // next tick.
    const timer = setInterval(() => {
      // The first hint is repeated below the last, so that the jump back to the top can't be seen.
      if (index === hints.length) position.setValue((index = 0));
      index += 1;
      Animated.timing(position, { toValue: index, duration: SLIDE_MS, easing: Easing.inOut(Easing.cubic), useNativeDriver: nativeMotion }).start();
    }, EVERY_MS);
    return () => {
      clearInterval(timer);
      position.stopAnimation();
    };
  }, [isMoving, hints.length, position]);

  const translateY = Animated.multiply(position, -ROW_HEIGHT);
  return (
    <View style={styles.window} aria-hidden>
      <Animated.View style={{ transform: [{ translateY }] }}>
        {[...hints, hints[0]].map((hint, index) => (
          <View key={index} style={styles.row}>
            <Text numberOfLines={1} style={styles.hint}>
              {hint}
            </Text>
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, height: ROW_HEIGHT, overflow: 'hidden' },
  row: { height: ROW_HEIGHT, justifyContent: 'center' },
  hint: { fontFamily: 'reg', fontSize: getDynamicWidth(isTablet ? 18 : 14), color: FAINT },
});
