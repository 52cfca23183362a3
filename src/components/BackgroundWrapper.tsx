import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { LinearGradient } from '@/platform/LinearGradient';
import { Picture } from '@/platform/Picture';
import { responsiveHeight } from '@/utils/sizing';

type Point = { x: number; y: number };

const LEFT = { x: 0, y: 0 };
const RIGHT = { x: 1, y: 0 };

export type BackgroundWrapperProps = {
  children?: ReactNode;
  gradientColors?: unknown;
  /** The address of a picture, shown instead of the gradient. */
  imageSource?: string | null;
  style?: StyleProp<ViewStyle>;
  /** The picture's height. It covers at least the whole box. */
  height?: number;
  /** Where the gradient starts and ends, in fractions of the box. */
  start?: Point | null;
  end?: Point | null;
};

/** The server sends the colours: entries that aren't text are left out, and a single colour is repeated, as a gradient needs two. */
function validColors(colors: unknown): [string, string, ...string[]] {
  const [first = '#ffffff', second = first, ...rest] = Array.isArray(colors)
    ? colors.filter((color): color is string => typeof color === 'string' && color.trim() !== '')
    : [];
  return [first, second, ...rest];
}

/** The server sends the direction too, so it can be missing or wrong. */
const validPoint = (point: Point | null | undefined, otherwise: Point): Point =>
  Number.isFinite(point?.x) && Number.isFinite(point?.y) ? point! : otherwise;

export function BackgroundWrapper({ children, gradientColors, imageSource, style, height, start, end }: BackgroundWrapperProps) {
  if (imageSource) {
    return (
      <View style={[styles.box, style]}>
        <Picture bare source={imageSource} style={[styles.picture, { height: height || responsiveHeight(4) }]} />
        {children}
      </View>
    );
  }
  return (
    <LinearGradient colors={validColors(gradientColors)} start={validPoint(start, LEFT)} end={validPoint(end, RIGHT)} style={[styles.box, style]}>
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  picture: { position: 'absolute', top: 0, left: 0, right: 0, minHeight: '100%' },
});
