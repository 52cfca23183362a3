/*
 * Shows pale shimmering blocks in the shape of a list of orders while the orders load.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Shimmer } from '@/components/spinners/Shimmer';
import { responsiveHeight, responsiveWidth } from '@/utils/sizing';

const BLOCKS = Array.from({ length: 10 }, (_, at) => at);
/**
 * The widths within a line must differ, as they also serve as React keys. `line` pushes two pieces
 * to opposite ends, and a single one stays on the left.
 */
const LINES = [
  { widths: [40, 10], height: 3, borderRadius: 5 },
  { widths: [20], height: 2, borderRadius: 8 },
  { widths: [30], height: 2, borderRadius: 8 },
  { widths: [60, 20], height: 2, borderRadius: 5 },
];

const Block = () => (
  <View style={styles.block}>
    {LINES.map(({ widths, height, borderRadius }, at) => (
      <View key={at} style={styles.line}>
        {widths.map((width) => (
          <Shimmer key={width} tone="pale" style={{ width: responsiveWidth(width), height: responsiveHeight(height), borderRadius }} />
        ))}
      </View>
    ))}
  </View>
);

export const OrderHistorySkeleton = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View role="progressbar" aria-label="Loading orders" style={[styles.page, style]}>
    {BLOCKS.map((at) => (
      <Block key={at} />
    ))}
  </View>
);

/**
 * The lines of a block take 3 + 2 + 2 + 2 and the three gaps 1 each: 12 of its height of 15.
 * Blocks that don't fit on the page are cut off by `overflow`.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: 10, paddingTop: 20, overflow: 'hidden', backgroundColor: 'white' },
  block: { width: responsiveWidth(90), height: responsiveHeight(15), gap: responsiveHeight(1) },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
});
