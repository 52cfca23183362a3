import { startTransition, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ProductMini } from '@/records';
import { afterPaint } from '@/utils/afterPaint';
import { responsiveWidth } from '@/utils/sizing';
import { RailCard, type RailCardProps } from './CardRow';

type CardColumnsProps = Omit<RailCardProps, 'product' | 'index'> & { products: ProductMini[] };

const PER_ROW = 2;

/** Cards in two columns. They are rendered row by row, as all at once would make the scrolling stutter. */
export function CardColumns({ products, isNewCard, shared, onShow }: CardColumnsProps) {
  const [rendered, setRendered] = useState(PER_ROW);
  const isComplete = rendered >= products.length;
  useEffect(() => (isComplete ? undefined : afterPaint(() => startTransition(() => setRendered(rendered + PER_ROW)))), [rendered, isComplete]);

  return (
    <View style={styles.columns}>
      {products.map((product, index) => (
        <View key={`${product.id}-${index}`} style={[styles.cell, index >= rendered && { width: shared.width, height: 1.7 * (shared.width ?? 0) }]}>
          {index < rendered && <RailCard product={product} index={index} isNewCard={isNewCard} shared={shared} onShow={onShow} />}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Each card has a margin on its right. That of the last one extends over the edge.
  columns: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginRight: -responsiveWidth(2.5) },
  cell: { flexDirection: 'row', marginBottom: responsiveWidth(3.75) },
});
