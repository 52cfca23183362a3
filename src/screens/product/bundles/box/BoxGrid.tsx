/*
 * Lists the products that can go into a box, two to a row, each with a button text that tells how
 * many of it are already inside. The grid keeps no state: the products come with their loading
 * status, the box's content comes as single units, and a press goes back through handleAddToBox.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { ScreenNotice, type Loaded } from '@/components/async';
import { ProductGridSkeleton } from '@/components/spinners';
import { ProductCard, type ProductCardProps } from '@/features/cards';
import type { CartItem, ProductMini } from '@/records';
import { MUTED } from '@/utils/colors';
import { isSameId } from '@/utils/ids';
import { exactWidth, responsiveWidth } from '@/utils/sizing';
import { getBuildBoxTitle } from './boxRules';

type Adding = Pick<ProductCardProps, 'handleAddToBox'>;

/**
 * Two cards of exactWidth(50) - SIDE and the grid's padding of SIDE at both edges add up to twice
 * exactWidth(50). Change the card width and the padding together, or the second card may wrap.
 */
const SIDE = responsiveWidth(5);

/** Gets only its own count, so that adding a product renders no other card again. */
const BoxCard = ({ item, index, count, handleAddToBox }: Adding & { item: ProductMini; index: number; count: number }) => (
  <ProductCard
    buildBoxMode
    item={item}
    index={index}
    width={exactWidth(50) - SIDE}
    builBoxTitle={getBuildBoxTitle(item, count)}
    handleAddToBox={handleAddToBox}
  />
);

export function BoxGrid({ products, units, handleAddToBox }: Adding & { products: Loaded<ProductMini[]>; units: CartItem[] }) {
  if (products.status !== 'ready')
    return (
      <ScreenNotice {...products}>
        <ProductGridSkeleton />
      </ScreenNotice>
    );
  if (!products.data.length)
    return (
      <AppText color={MUTED} align="center" style={styles.none}>
        No products found
      </AppText>
    );
  // The count goes by product id and ignores the variant: one single and two pairs of an anklet
  // give "Added (3)". It counts array items, so units must be single units and not entries with a
  // quantity.
  return (
    <View style={styles.grid}>
      {products.data.map((item, index) => (
        <BoxCard
          key={item.id}
          item={item}
          index={index}
          count={units.filter(({ id }) => isSameId(id, item.id)).length}
          handleAddToBox={handleAddToBox}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: SIDE, paddingHorizontal: SIDE },
  none: { padding: 2 * SIDE },
});
