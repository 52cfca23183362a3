/*
 * Draws the pieces a range slider is put together from: the thumb, the two rails, and a label with
 * a notch that form a balloon. They keep no state and don't know the slider's values;
 * `RangeSlider` receives them as props and places them.
 */
import { StyleSheet, Text, View, type StyleProp, type TextProps, type ViewProps, type ViewStyle } from 'react-native';
import { responsiveWidth } from '@/utils/sizing';

type SliderPart = { style?: StyleProp<ViewStyle> };

/**
 * `RangeSlider` calculates with this too, so that a thumb stays within the track. If it is 20 and
 * the track 320 wide, the thumb's middle runs from 10 to 310.
 */
export const THUMB = responsiveWidth(5);
/**
 * The default of both label and notch; a caller that changes one colour has to change the other to
 * match.
 */
const BLUE = '#4499ff';

export const Thumb = ({ style }: SliderPart) => <View style={[styles.thumb, style]} />;
export const Rail = ({ style }: SliderPart) => <View style={[styles.rail, style]} />;
export const RailSelected = ({ style }: SliderPart) => <View style={[styles.railSelected, style]} />;

/** A value above a thumb. */
export const Label = ({ text, bgColor = BLUE, style, ...box }: ViewProps & { text: TextProps['children']; bgColor?: string }) => (
  <View {...box} style={[styles.label, { backgroundColor: bgColor }, style]}>
    <Text style={styles.labelText}>{text}</Text>
  </View>
);

/** Points from the label down to its thumb. */
export const Notch = ({ color = BLUE, style, ...box }: ViewProps & { color?: string }) => (
  <View {...box} style={[styles.notch, { borderTopColor: color }, style]} />
);

/**
 * The notch is all border: 4 + 4 fill its width and 8 its height. With the sides transparent, the
 * top border remains as a triangle pointing down.
 */
const styles = StyleSheet.create({
  thumb: { width: THUMB, height: THUMB, borderRadius: THUMB / 2, backgroundColor: 'black', boxShadow: '0 1px 3px rgba(0, 0, 0, 0.25)' },
  rail: { alignSelf: 'stretch', height: 6, borderWidth: 1, borderColor: 'black', borderRadius: 10, backgroundColor: 'white' },
  railSelected: { height: 6, borderRadius: 2, backgroundColor: 'black' },
  label: { alignItems: 'center', padding: 8, borderRadius: 4 },
  labelText: { fontFamily: 'reg', fontSize: 16, color: 'white' },
  notch: {
    width: 8,
    height: 8,
    borderLeftWidth: 4,
    borderRightWidth: 4,
    borderTopWidth: 8,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
});
