/*
 * Draws a coloured ribbon with a short label on it for a product category. `Badge` looks the
 * category up in a fixed table, which gives the ribbon's colour, width and usual label.
 */
import { StyleSheet, Text, View } from 'react-native';
import { svgText } from '@/icons/picture';
import { solid } from '@/icons/shapes';
import { SvgText } from '@/platform/SvgText';
import { INK } from '@/utils/colors';

const RIBBON = 'M0 .5H76q1 0 .5.9L69.2 9l7.3 7.6q.5.9-.5.9H0Z';

/** A ribbon with a notched end. */
export const Badge1 = ({ clr, width, height }: { clr: string; width: number; height: number }) => (
  <SvgText xml={svgText({ width: 77, height: 20, viewBox: '0 0 77 18', body: solid(RIBBON, clr) })} width={width} height={height} />
);

/**
 * Each width is set by hand to suit its label. An undefined title makes `Badge` fall back to its
 * `text`.
 */
const CATEGORIES = {
  FlashSale: { clr: 'rgba(242, 199, 60, 1)', width: 75, title: 'Flash Sale' },
  BestSeller: { clr: 'rgba(250, 65, 105, 1)', width: 75, title: 'Bestseller' },
  NewArrival: { clr: 'rgba(0, 115, 229, 1)', width: 80, title: 'New Arrival' },
  ZennoDeal: { clr: INK, width: 80, title: undefined },
};

type BadgeCategory = keyof typeof CATEGORIES;

/** A ribbon with the product's category. `text` is the title of a "ZennoDeal". */
export function Badge({ category, text }: { category?: BadgeCategory | null; text?: string }) {
  // No category, or one that isn't in the table, renders nothing.
  const known = category && CATEGORIES[category];
  if (!known) return null;
  return (
    <View>
      <Badge1 clr={known.clr} width={known.width} height={21} />
      <Text numberOfLines={1} style={styles.text}>
        {known.title ?? text}
      </Text>
    </View>
  );
}

/**
 * The text lies over the ribbon: 3 + 15 = 18, within its height of 21.
 */
const styles = StyleSheet.create({
  text: { position: 'absolute', top: 3, left: 10, fontFamily: 'reg', fontSize: 10, lineHeight: 15, color: 'white' },
});
