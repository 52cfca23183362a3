/*
 * Shows three looping dots, centred in the space that the parent gives, and announces them to
 * screen readers as one loading indicator.
 */
import { StyleSheet, View } from 'react-native';
import { LoopingView } from '@/platform/LoopingView';
import { PINK } from '@/utils/colors';
import { width as windowWidth } from '@/utils/sizing';

/**
 * Sizes follow the window: a width of 390 gives 56 here, and so dots of about 9.3.
 */
const BASE = Math.round(Math.round(windowWidth) / 7);
const FAINT = 0.25;
/**
 * One row of opacities per dot. The peak moves from row to row, and each row ends on the value it
 * starts with, so the loop restarts without a jump.
 */
const GLOWS = [
  [1, FAINT, FAINT, 1],
  [FAINT, 1, FAINT, FAINT],
  [FAINT, FAINT, 1, FAINT],
];

/** Three dots that light up in turn. */
export function MinLoader() {
  return (
    <View style={styles.place} accessible role="progressbar" accessibilityLabel="Loading">
      <View style={styles.dots}>
        {GLOWS.map((opacity, index) => (
          <LoopingView key={index} opacity={opacity} duration={900} style={styles.dot} />
        ))}
      </View>
    </View>
  );
}

const DOT = BASE / 6;

const styles = StyleSheet.create({
  place: { flex: 1, marginBottom: 10, alignItems: 'center', justifyContent: 'center' },
  dots: { width: BASE / 1.2, height: BASE / 2.3, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: PINK },
});
