/*
 * Draws a button with a text, an optional icon after it and, while loading, a spinner at the end.
 * The props split in two: some are picked out by name, and the rest travel together as box styles
 * to the Pressable. Styles are layered from the base layout through those box props to the
 * caller's `style`, and a later layer wins.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Spinner } from '@/components/spinners/Spinner';
import { getDynamicHeight, getDynamicWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';

/**
 * Layout keys that a caller may pass as plain props. The function never names them, so they reach
 * the Pressable through the rest object.
 */
type Spacing = 'marginTop' | 'marginRight' | 'marginVertical' | 'marginHorizontal' | 'paddingVertical' | 'width';

type AllInButtonProps = Pick<ViewStyle, Spacing | 'backgroundColor' | 'borderWidth'> & {
  title?: string;
  onPress?: () => void;
  /** The colour of the text and the spinner. */
  color?: string;
  /** Shows a spinner and takes no presses. */
  loading?: boolean;
  /** Shown after the text. */
  svgIcon?: ReactNode;
  testID?: string;
  borderColor?: string;
  borderRadius?: number;
  marginBottom?: number;
  /**
   * Goes to the text alone, not to the box around it.
   */
  marginVerticalText?: number;
  /** Overrides all other styles. */
  style?: StyleProp<ViewStyle>;
};

export function AllInButton(props: AllInButtonProps) {
  const { title, onPress, color = '#ffffff', loading = false, svgIcon, testID, marginVerticalText, style, marginBottom, ...box } = props;
  // Read from `props` again, as these three also stay in `box`. They are written after the spread
  // of `box`, so a missing colour or radius ends up as its default here.
  const { backgroundColor = 'transparent', borderColor = '#ffffff', borderRadius = 2 } = props;
  return (
    <Pressable
      role="button"
      aria-busy={loading}
      disabled={loading}
      onPress={onPress}
      style={[styles.button, { ...box, backgroundColor, borderColor, borderRadius, marginBottom: marginBottom || 16 }, style]}
      {...testProps(testID)}
      accessibilityLabel={title}>
      <Text style={[styles.title, { color, marginVertical: marginVerticalText }]}>{title}</Text>
      {svgIcon && <View style={styles.icon}>{svgIcon}</View>}
      {loading && <Spinner size={12} color={color} style={styles.spinner} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: { fontFamily: 'demi', fontSize: getDynamicHeight(16), lineHeight: getDynamicHeight(18), textAlign: 'center' },
  icon: { marginLeft: getDynamicWidth(10) },
  spinner: { marginLeft: 10 },
});
