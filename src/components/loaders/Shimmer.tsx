/*
 * Draws a grey placeholder block and moves a gradient band across it in a loop, hidden from screen
 * readers.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { LoopingView } from '@/platform/LoopingView';
import { width as windowWidth } from '@/utils/sizing';

const SWEEP_MS = 1200;
/**
 * The ends are the same grey at zero opacity, so the band fades in and out without an edge. With
 * the stops 0, 0.3, 0.7 and 1, the middle 40% is solid.
 */
const BAND = ['#CBCBCB00', '#CBCBCB', '#CBCBCB', '#CBCBCB00'] as const;

/** A grey block with a darker band sweeping over it: the stand-in for anything that loads. */
export function Shimmer({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.block, style]} aria-hidden>
      <LoopingView translateX={[-windowWidth, windowWidth]} duration={SWEEP_MS} style={styles.band}>
        <LinearGradient colors={BAND} locations={[0, 0.3, 0.7, 1]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={StyleSheet.absoluteFill} />
      </LoopingView>
    </View>
  );
}

/**
 * `overflow` clips the band while it is beside the block; without it the band would sweep over its
 * neighbours.
 */
const styles = StyleSheet.create({
  block: { overflow: 'hidden', backgroundColor: '#E0E0E0' },
  band: { height: '100%', width: '100%' },
});
