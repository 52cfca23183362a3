/*
 * Lays out wishlist products in rows of cards for both the shopper's own list and a shared one.
 * The products pass through wishRows, which drops those without a price and puts sold-out ones
 * under a heading, and the rows are then drawn by a RowList. If no row is left, the caller's empty
 * element takes the place of the list.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { ProductCard } from '@/features/cards';
import { isTablet } from '@/platform/device';
import { RowList } from '@/platform/RowList';
import type { Id, ProductMini } from '@/records';
import { width as windowWidth } from '@/utils/sizing';
import { wishRows, type WishRow } from './wishRows';

const COLUMNS = isTablet ? 4 : 2;
const GAP = isTablet ? 4 : 10;
/** The width of a card in the listings. */
const WIDTH = Math.round(windowWidth / 2) - 5;
/**
 * Only card rows are named as reusable; the heading has a different layout and appears at most
 * once.
 */
const REUSABLE: WishRow['kind'][] = ['cards'];

type CardsProps = {
  page: string;
  /** Given for the shopper's own wishlist: its cards have a bin in place of the heart. */
  onRemove?: (product: ProductMini) => void;
};

function Row({ row, page, onRemove }: CardsProps & { row: WishRow }) {
  if (row.kind === 'heading')
    return (
      <AppText role="heading" font="demi" size={18} style={styles.heading}>
        Out Of Stock Items
      </AppText>
    );
  // Cards are keyed by column, so when a row gets other products its cards stay mounted and
  // receive a new item. The index counts within the section: with two columns, the second card of
  // the second row is 2 + 1 = 3.
  return (
    <View style={styles.row}>
      {row.products.map((product, column) => (
        <ProductCard
          key={column}
          item={product}
          index={row.first + column}
          page={page}
          collectionName="WishList"
          wishMode={!!onRemove}
          removeFromWish={onRemove && (() => onRemove(product))}
          isPersonalised={product.jewellery_type === 'personalised'}
          checkOos
          showCarousel
          isZennoMember
          width={WIDTH}
          leftMargin={column % 2 === 0 ? GAP : 0}
          smallMargin={GAP}
        />
      ))}
    </View>
  );
}

type WishGridProps = CardsProps & {
  products: ProductMini[];
  soldOut?: Id[];
  /** Shown when there is no card. */
  empty: ReactElement;
};

/**
 * Without soldOut every priced product counts as in stock. The remaining props, page and onRemove,
 * go unchanged to each row.
 */
export function WishGrid({ products, soldOut = [], empty, ...cards }: WishGridProps) {
  const rows = wishRows(products, soldOut, COLUMNS);
  if (!rows.length) return empty;
  return (
    <RowList
      rows={rows}
      renderRow={(row) => <Row {...cards} row={row} />}
      reusable={REUSABLE}
      rowHeight={WIDTH + 140}
      footer={<View style={styles.end} />}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingTop: 10 },
  heading: { paddingHorizontal: 12, paddingTop: 24, paddingBottom: 4 },
  end: { height: 16 },
});
