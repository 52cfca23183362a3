/*
 * Draws a placeholder block and moves a soft band across it in an endless loop. The caller's style
 * gives the block its size and shape, and the tone picks a matching pair of background and band.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { LinearGradient } from '@/platform/LinearGradient';
import { LoopingView } from '@/platform/LoopingView';
import { EDGE, LINE } from '@/utils/colors';
import { width as windowWidth } from '@/utils/sizing';

const SWEEP_MS = 1200;

/**
 * Appends an alpha of 00 to the colour, so it must be written as six hex digits: #E9E6E6 becomes
 * #E9E6E600, the same colour but transparent, at both ends.
 */
const band = (colour: string) => [`${colour}00`, colour, colour, `${colour}00`] as const;
const TONES = {
  grey: { background: LINE, band: band(EDGE) },
  pale: { background: '#F3F1F1', band: band('#E9E6E6') },
};

type ShimmerProps = { style?: StyleProp<ViewStyle>; tone?: keyof typeof TONES };

/** A grey block with a band that sweeps over it, shown in place of something that is still loading. */
export function Shimmer({ style, tone = 'grey' }: ShimmerProps) {
  // The band travels from one window width left to one window width right, so on a block no wider
  // than the window it starts and ends out of sight. It is hidden from screen readers, so the
  // container around it has to announce the loading.
  return (
    <View style={[styles.block, { backgroundColor: TONES[tone].background }, style]} aria-hidden>
      <LoopingView translateX={[-windowWidth, windowWidth]} duration={SWEEP_MS} style={StyleSheet.absoluteFill}>
        <LinearGradient
          colors={TONES[tone].band}
          locations={[0, 0.3, 0.7, 1]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      </LoopingView>
    </View>
  );
}

const styles = StyleSheet.create({ block: { overflow: 'hidden' } });
