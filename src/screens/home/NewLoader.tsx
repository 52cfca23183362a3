/*
 * Draws a still skeleton of grey blocks with one looping gradient above it. Most sizes that must
 * fill a row derive from the window's width, while heights are fixed.
 */
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from '@/platform/LinearGradient';
import { LoopingView } from '@/platform/LoopingView';
import { getDynamicWidth, width as windowWidth } from '@/utils/sizing';

/**
 * Two halves and the gap of 10 must fit into a row: on a window 400 wide, a half is 172 and the
 * pair takes 354.
 */
const HALF = 0.43 * windowWidth;
const SWEEP_MS = 1400;

type BlockProps = { width: number | `${number}%`; height: number };
const Block = ({ width, height }: BlockProps) => <View style={[styles.block, { width, height }]} />;

const Pair = ({ height }: { height: number }) => (
  <View style={styles.row}>
    <Block width={HALF} height={height} />
    <Block width={HALF} height={height} />
  </View>
);

const Lines = () => (
  <View style={styles.lines}>
    <Block width="100%" height={24} />
    <Block width="50%" height={24} />
  </View>
);

/** The skeleton shown until the home page has first loaded. A single shimmer passes over all of its blocks. */
export function NewLoader() {
  // The gradient comes last so that it is painted over the blocks. It travels from one window
  // width left of its place to one right of it, so each round begins and ends out of sight; the
  // page's hidden overflow clips it there.
  return (
    <View style={styles.page} role="progressbar" accessibilityLabel="Loading">
      <View style={styles.circles}>
        {[0, 1, 2, 3, 4].map((index) => (
          <Block key={index} width={55} height={81} />
        ))}
      </View>
      <Block width="100%" height={169} />
      <Pair height={75} />
      <View style={styles.row}>
        <Block width={0.1 * windowWidth} height={24} />
        <Block width={0.76 * windowWidth} height={24} />
      </View>
      <Pair height={136} />
      <View style={styles.row}>
        <Lines />
        <Lines />
      </View>
      <LoopingView translateX={[-windowWidth, windowWidth]} duration={SWEEP_MS} style={StyleSheet.absoluteFill}>
        <LinearGradient
          colors={['#FFFFFF00', '#FFFFFFB0', '#FFFFFF00']}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      </LoopingView>
    </View>
  );
}

/**
 * The negative margin below `circles` takes 5 off the page's gap of 10, leaving 5 before the next
 * block.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: 10, marginHorizontal: getDynamicWidth(15), overflow: 'hidden' },
  block: { borderRadius: 3, backgroundColor: '#F1EDED' },
  circles: { flexDirection: 'row', gap: 10, marginTop: 15, marginBottom: -5 },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 10 },
  lines: { width: HALF, gap: 10 },
});
