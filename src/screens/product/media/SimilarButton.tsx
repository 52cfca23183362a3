/*
 * Renders a pressable chip whose text folds away after a while. A single animated value, `stage`,
 * runs from 0 to 2, and the label's opacity, width and shift are all computed from it, so they
 * stay in step. The effect starts the run once `loading` is false and begins anew if `loading`
 * changes.
 */
import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { getSimilarSvgXml } from '@/icons/library/contact';
import { SvgText } from '@/platform/SvgText';
import { getDynamicWidth } from '@/utils/sizing';

/**
 * The label starts to fade after 3500 ms, is invisible at 3900 ms and has given up its width at
 * 4200 ms.
 */
const SHOWN_MS = 3500;
const FADE_MS = 400;
const FOLD_MS = 300;
const LABEL_WIDTH = getDynamicWidth(120);

/** Shows its label for a few seconds, and then only its icon. */
export function SimilarButton({ loading, onPress }: { loading: boolean; onPress?: () => void }) {
  /** 0: the label is visible; 1: it has faded out; 2: it takes up no more space. */
  const [stage] = useState(() => new Animated.Value(0));
  // While `loading` is true the value rests at 0, so the countdown can't run out before the
  // content is there. The cleanup stops a running sequence, which would otherwise go on moving
  // `stage` after a reset.
  useEffect(() => {
    stage.setValue(0);
    if (loading) return;
    // The native driver can't animate `maxWidth`, a layout property, and the three styles share
    // one value, so the whole run stays in JavaScript.
    const step = (toValue: number, duration: number, delay = 0) => Animated.timing(stage, { toValue, duration, delay, useNativeDriver: false });
    const folding = Animated.sequence([step(1, FADE_MS, SHOWN_MS), step(2, FOLD_MS)]);
    folding.start();
    return () => folding.stop();
  }, [loading, stage]);

  // Takes the outputs for stages 0, 1 and 2. `through(LABEL_WIDTH, LABEL_WIDTH, 0)` keeps the full
  // width during the fade and is at half of it at stage 1.5.
  const through = (...outputRange: number[]) => stage.interpolate({ inputRange: [0, 1, 2], outputRange });
  return (
    <Pressable role="button" accessibilityLabel="See Similar" hitSlop={6} onPress={() => onPress?.()} style={styles.chip}>
      <SvgText xml={getSimilarSvgXml()} width={getDynamicWidth(25)} height={getDynamicWidth(25)} />
      <Animated.View
        style={[
          styles.label,
          { opacity: through(1, 0, 0), maxWidth: through(LABEL_WIDTH, LABEL_WIDTH, 0), transform: [{ translateX: through(0, 20, 20) }] },
        ]}>
        <AppText font="demi" size={12} numberOfLines={1} style={styles.words}>
          See Similar
        </AppText>
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: 'auto',
    padding: 5,
    overflow: 'hidden',
    borderRadius: 20,
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
  },
  label: { overflow: 'hidden' },
  words: { marginHorizontal: 5 },
});
