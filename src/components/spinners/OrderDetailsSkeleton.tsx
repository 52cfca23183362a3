/*
 * Draws a still layout of pale shimmering shapes in place of an order while it loads. The small
 * helpers turn their numbers into sizes through the window-based functions, and the page stacks
 * them from top to bottom. Only the outer view speaks to screen readers, because the shapes are
 * hidden from them.
 */
import { StyleSheet, View } from 'react-native';
import { responsiveHeight as H, responsiveWidth as W } from '@/utils/sizing';
import { Shimmer } from './Shimmer';

/**
 * Both numbers go through W and H, so they are not pixels, unlike the margins in the styles.
 */
const Bar = ({ width = 40, height = 2 }) => <Shimmer tone="pale" style={[styles.bar, { width: W(width), height: H(height) }]} />;
const Pill = ({ width }: { width: number }) => <Shimmer tone="pale" style={[styles.pill, { width: W(width) }]} />;
const Divider = ({ top = 20 }) => <Shimmer tone="pale" style={[styles.divider, { marginTop: top }]} />;

/**
 * The divider stands outside the padded view, so that it runs from edge to edge while the item
 * keeps 20 at its sides.
 */
const ItemRow = () => (
  <>
    <View style={styles.item}>
      <View style={styles.ends}>
        <Pill width={25} />
        <Pill width={25} />
      </View>
      <View style={styles.product}>
        <Shimmer tone="pale" style={styles.thumbnail} />
        <View style={styles.texts}>
          <Pill width={60} />
          <Pill width={12} />
        </View>
      </View>
    </View>
    <Divider />
  </>
);

/** An order's state, addresses and lines. */
export const OrderDetailsSkeleton = () => (
  <View accessible role="progressbar" aria-label="Loading" style={styles.page}>
    <Bar />
    <Bar width={60} />
    <Bar height={10} />
    <Divider top={10} />
    <Bar />
    <Bar />
    <Divider />
    <Bar />
    <Bar />
    <Divider />
    {[0, 1, 2, 3].map((row) => (
      <ItemRow key={row} />
    ))}
  </View>
);

/**
 * The thumbnail takes both sides from H, which keeps it square whatever the window's proportions.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  bar: { marginTop: 10, marginLeft: 20 },
  pill: { height: 12, borderRadius: 8 },
  divider: { height: H(1), marginBottom: 10 },
  item: { paddingVertical: 10, paddingHorizontal: 20, gap: 10 },
  ends: { height: H(2), flexDirection: 'row', justifyContent: 'space-between' },
  product: { flexDirection: 'row', gap: 10 },
  thumbnail: { width: H(12), height: H(12), borderRadius: 8 },
  texts: { justifyContent: 'space-between' },
});
