/*
 * Builds placeholders for whole screens from one kind of shimmering bar: product cards in a grid
 * or a rail, a product's page, and a page with controls and rows. Sizes come from the window's
 * width, read once when the module loads, and from the responsive helpers. Each skeleton puts the
 * loading label on its outer view, so that a screen reader meets one indicator and not dozens of
 * bars.
 */
import { StyleSheet, View } from 'react-native';
import { responsiveHeight, responsiveWidth, width as windowWidth } from '@/utils/sizing';
import { Shimmer } from './Shimmer';

/**
 * Half of what remains after 32 of margins: a window of 390 gives 179.
 */
const CARD = Math.round((Math.round(windowWidth) - 32) / 2);
/**
 * Spread on the outermost view of each skeleton, and not on the bars, which are hidden from screen
 * readers.
 */
const LOADING = { accessible: true, role: 'progressbar', 'aria-label': 'Loading' } as const;
/**
 * Gives the indexes from 0 up to count - 1, which also serve as keys; that is fine because these
 * lists never change their order.
 */
const times = (count: number) => Array.from({ length: count }, (_, index) => index);

type BarProps = { width: number | `${number}%`; height: number; radius?: number; top?: number };
/**
 * A number is a width in layout units, whereas a text such as "40%" is a share of the parent,
 * which therefore needs a width of its own.
 */
const Bar = ({ width, height, radius = 5, top }: BarProps) => <Shimmer tone="pale" style={{ width, height, borderRadius: radius, marginTop: top }} />;

/**
 * With a CARD of 179 the picture is 171 by 159. The card has a fixed height and clips, so bars
 * that are too tall for it are cut off and don't push the next row down.
 */
function ProductPlaceholder() {
  return (
    <View style={styles.card}>
      <Bar width={CARD - 8} height={CARD - 20} radius={8} />
      <Bar width="100%" height={responsiveHeight(4)} radius={8} top={10} />
      <Bar width="40%" height={responsiveHeight(5)} radius={8} top={10} />
    </View>
  );
}

const productCards = (count: number) => times(count).map((index) => <ProductPlaceholder key={index} />);

/** A page of products. */
export const ProductGridSkeleton = () => (
  <View {...LOADING} style={[styles.cards, styles.grid]}>
    {productCards(10)}
  </View>
);

/**
 * Unlike the grid, this row doesn't wrap: cards that don't fit run on past the edge, as in a list
 * that scrolls sideways.
 */
export const ProductRailSkeleton = () => (
  <View {...LOADING} style={styles.cards}>
    {productCards(3)}
  </View>
);

/**
 * The content's width with 16 left free at each side: 358 in a window of 390.
 */
const WIDE = Math.round(windowWidth) - 32;

/** A product's page: picture, price, title and what follows them. */
export function ProductPageSkeleton() {
  // With a WIDE of 358, the first two tiles take 278.4 and 69.6, which leaves a gap of 10 between
  // them. The four later tiles are 177 wide, so two fit with a gap of 4 and the third wraps. That
  // is why the tiles from index 2 on have a top margin of 4: it equals the gap between the
  // columns.
  return (
    <View {...LOADING} style={styles.product}>
      <Bar width={WIDE} height={WIDE} radius={10} top={responsiveWidth(5)} />
      <View style={styles.tiles}>
        <Bar width={0.8 * (WIDE - 10)} height={responsiveHeight(8)} top={responsiveWidth(5)} />
        <Bar width={0.2 * (WIDE - 10)} height={responsiveHeight(8)} top={responsiveWidth(5)} />
      </View>
      <Bar width="40%" height={responsiveHeight(5)} top={10} />
      <Bar width="80%" height={responsiveHeight(3)} top={10} />
      <View style={styles.tiles}>
        {times(4).map((index) => (
          <Bar key={index} width={WIDE / 2 - 2} height={responsiveWidth(12)} top={index < 2 ? 10 : 4} />
        ))}
      </View>
      <Bar width="100%" height={responsiveHeight(30)} top={10} />
    </View>
  );
}

/** With what is above them, these fill a window of any height. */
const LINES = 5;

/** A page with a heading, controls and rows, such as the cart or the wallet. */
export function ListSkeleton() {
  // The page centres its children, so the heading and the blocks stretch themselves; this gives
  // them a definite width, on which the bars with a percentage rely. The rows at the end have a
  // width of their own and stay centred.
  return (
    <View {...LOADING} style={styles.page}>
      <View style={[styles.row, styles.heading]}>
        <View style={{ width: responsiveWidth(44) }}>
          <Bar width="80%" height={10} />
          <Bar width="20%" height={10} top={10} />
        </View>
        <Bar width={50} height={50} radius={10} />
      </View>

      <View style={styles.block}>
        <Bar width={50} height={10} />
        <View style={styles.pills}>
          {times(5).map((index) => (
            <Bar key={index} width={45} height={30} radius={25} />
          ))}
        </View>
        <View style={[styles.row, styles.lower]}>
          <Bar width={responsiveWidth(70)} height={15} />
          <Bar width={15} height={15} radius={10} />
        </View>
        <View style={[styles.centred, styles.lower]}>
          <Bar width={responsiveWidth(80)} height={50} radius={10} />
        </View>
      </View>

      <View style={styles.block}>
        <Bar width={60} height={10} />
        <Bar width="100%" height={50} radius={10} top={10} />
        <View style={[styles.row, styles.pair]}>
          <Bar width={responsiveWidth(40)} height={50} radius={10} />
          <Bar width={responsiveWidth(30)} height={50} radius={10} />
        </View>
      </View>

      {times(LINES).map((index) => (
        <View key={index} style={styles.line}>
          <View style={styles.row}>
            <Bar width={responsiveWidth(40)} height={responsiveHeight(2)} radius={8} />
            <Bar width={responsiveWidth(20)} height={responsiveHeight(2)} radius={8} />
          </View>
          <View style={styles.row}>
            <Bar width={responsiveWidth(30)} height={responsiveHeight(2)} radius={8} />
            <Bar width={responsiveWidth(10)} height={responsiveHeight(2)} radius={8} />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * A line's height includes its padding: of 12 parts, 3 above and 3 below leave 6, and two rows of
 * 2 parts each then stand about 2 apart.
 */
const styles = StyleSheet.create({
  product: { width: WIDE, alignSelf: 'center' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  cards: { flexDirection: 'row', marginTop: 10 },
  grid: { flexWrap: 'wrap', justifyContent: 'center' },
  card: { width: responsiveWidth(45), height: responsiveHeight(35), borderRadius: 10, marginBottom: 10, marginHorizontal: 5, overflow: 'hidden' },
  page: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  centred: { alignItems: 'center' },
  heading: { alignSelf: 'stretch', marginTop: 50, marginHorizontal: 30 },
  block: { alignSelf: 'stretch', marginTop: 50, marginHorizontal: 30 },
  lower: { marginTop: 20 },
  pills: { flexDirection: 'row', gap: 10, marginTop: 20 },
  pair: { marginTop: 10 },
  line: {
    width: responsiveWidth(90),
    height: responsiveHeight(12),
    justifyContent: 'space-between',
    marginTop: 10,
    paddingVertical: responsiveHeight(3),
    paddingHorizontal: 10,
  },
});
