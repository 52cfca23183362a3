/*
 * Draws a title and, if `isAnimated` is set, a dashed ribbon with a bow over it. One animated
 * value, 1 for tied and 0 for undone, drives the ribbon's shift, turn and fade together. The
 * title's measured width decides how far the ribbon slides to the left.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { GiftBowIcon } from '@/icons/features/sideMenu';
import { nativeMotion } from '@/platform/motion';
import { getDynamicHeight } from '@/utils/sizing';

type AnimatedGiftTextProps = { text?: string; isAnimated?: boolean; expanded?: boolean; color?: string; textStyles?: StyleProp<TextStyle> };

const UNTIE_MS = 400;
const DASHES = [0, 1, 2, 3, 4, 5];

function Ribbon({ expanded, color, titleWidth }: { expanded: boolean; color: string; titleWidth: number }) {
  // Created once, by the lazy initialiser. It starts at 1, so a title that mounts expanded still
  // plays the untying.
  const [tied] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const run = Animated.timing(tied, {
      toValue: expanded ? 0 : 1,
      duration: UNTIE_MS,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: nativeMotion,
    });
    run.start();
    // Stops a running animation before the next one starts, so a quick second tap continues from
    // the position reached.
    return () => run.stop();
  }, [expanded, tied]);

  // The arguments are the values at 0 (undone) and at 1 (tied). With a title 200 wide, the ribbon
  // moves from 0 to -(100 + 2) = -102, which brings its centre just past the title's left edge.
  const between = (open: number, closed: number) => tied.interpolate({ inputRange: [0, 1], outputRange: [open, closed] });
  // The strip and the bow share this turn, but only the strip fades: the bow stays visible beside
  // the title.
  const rotate = tied.interpolate({ inputRange: [0, 1], outputRange: ['-45deg', '0deg'] });
  return (
    <Animated.View aria-hidden style={[styles.ribbon, { transform: [{ translateX: between(-(titleWidth / 2 + 2), 0) }] }]}>
      <Animated.View style={[styles.strip, { opacity: tied, transform: [{ rotate }] }]}>
        {DASHES.map((dash) => (
          <View key={dash} style={[styles.dash, { backgroundColor: color }]} />
        ))}
      </Animated.View>
      <Animated.View style={[styles.bow, { transform: [{ translateY: between(-getDynamicHeight(3), -getDynamicHeight(8)) }, { rotate }] }]}>
        <GiftBowIcon size={14} />
      </Animated.View>
    </Animated.View>
  );
}

/** A title that can have a gift ribbon, which comes undone when the row is opened. */
export function AnimatedGiftText({ text = '', isAnimated = false, expanded = false, color = 'black', textStyles }: AnimatedGiftTextProps) {
  // The 200 serves until the first layout reports the real width.
  const [titleWidth, setTitleWidth] = useState(200);
  if (!isAnimated) return <Text style={[styles.title, textStyles]}>{text}</Text>;
  return (
    <View style={styles.title} onLayout={({ nativeEvent }) => setTitleWidth(nativeEvent.layout.width)}>
      <Ribbon expanded={expanded} color={color} titleWidth={titleWidth} />
      <Text style={textStyles}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { flexShrink: 1 },
  ribbon: { position: 'absolute', top: -4, left: 0, right: 0, alignItems: 'center' },
  strip: { width: getDynamicHeight(48), flexDirection: 'row', justifyContent: 'center', gap: getDynamicHeight(5), overflow: 'hidden' },
  dash: { width: getDynamicHeight(3), height: getDynamicHeight(2), borderRadius: 1 },
  bow: { position: 'absolute', top: 0 },
});
