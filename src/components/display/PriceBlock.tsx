/*
 * Puts two texts on one row, pushed to opposite edges; both are printed as given, so the caller
 * formats the amount.
 */
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';

type PriceBlockProps = {
  leftText?: string;
  rightText?: string;
  /** The colour of the right text. */
  color?: string;
  width?: ViewStyle['width'];
  marginLeft?: number;
  marginVertical?: number;
};

/** Not in use. What something is, and what it costs. */
export function PriceBlock({ leftText, rightText, color, width, marginLeft = 16, marginVertical = 6 }: PriceBlockProps) {
  return (
    <View style={[styles.row, { width, marginLeft, marginVertical }]}>
      <Text style={styles.left}>{leftText}</Text>
      <Text style={[styles.right, { color }]}>{rightText}</Text>
    </View>
  );
}

/**
 * Only the left text may shrink: a long description wraps, while the price keeps its full width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  left: { flexShrink: 1, fontFamily: 'reg', fontSize: 16, lineHeight: 16 },
  right: { fontFamily: 'reg', fontSize: 16, lineHeight: 18 },
});
