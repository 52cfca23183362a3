/*
 * Lays out the cards of a rail in a horizontal list and renders them progressively. Each product
 * has a wrapper with a minimum width from the start, while the card inside it is added once
 * `rendered` exceeds its index. Scrolling raises that number, and the height of the row is
 * reported to the parent through `onHeight`. `RailCard`, which picks the kind of card, is shared
 * with `CardColumns`.
 */
import { startTransition, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { cardWidth, NewProductCard, ProductCard, type ProductCardProps } from '@/features/cards';
import { snapping } from '@/platform/snapping';
import type { ProductMini } from '@/records';
import { responsiveWidth, width as windowWidth } from '@/utils/sizing';
import { edgeToEdge } from './SectionFrame';

/**
 * Passed to the cards as their margin and also counted in `step`. The two must agree, or the
 * places and the snapping drift away from the cards.
 */
const GAP = responsiveWidth(2.5);

/** The props that all cards of a rail share. */
export type SharedCardProps = Omit<ProductCardProps, 'item' | 'index' | 'onPress'>;
type ShowProduct = (product: ProductMini, isPersonalised: boolean) => void;

export type RailCardProps = { product: ProductMini; index: number; isNewCard: boolean; shared: SharedCardProps; onShow: ShowProduct };

/**
 * The card's own props come after the shared ones and win over them. The card reports only whether
 * it is personalised; the product is added here.
 */
export function RailCard({ product, index, isNewCard, shared, onShow }: RailCardProps) {
  const Card = isNewCard ? NewProductCard : ProductCard;
  return <Card {...shared} item={product} index={index} smallMargin={GAP} onPress={(isPersonalised) => onShow(product, isPersonalised)} />;
}

type CardRowProps = Omit<RailCardProps, 'product' | 'index'> & {
  products: ProductMini[];
  /** Shown before the first card. */
  head?: ReactNode;
  /** The rail's own padding at both sides. */
  padding: { paddingLeft: number; paddingRight: number };
  scrollStyles?: StyleProp<ViewStyle>;
  onHeight: (height: number) => void;
};

/** Cards side by side. A card is rendered when the shopper scrolls near it. Until then its place is kept empty. */
export function CardRow({ products, head, padding, scrollStyles, isNewCard, shared, onShow, onHeight }: CardRowProps) {
  // The distance from the start of one card to the start of the next.
  const step = cardWidth(shared.width ?? 0) + GAP;
  // The number of cards that begin before this offset. With a step of 150, an offset of 400 gives
  // 3. A head isn't counted, so behind one a few more cards are rendered than needed, never fewer.
  const within = (offset: number) => Math.ceil(offset / step);
  const [rendered, setRendered] = useState(() => within(windowWidth));
  // The snapping props are left out when there is a head, as its width needn't be a multiple of
  // `step`.
  const snap = snapping(step, padding.paddingLeft);
  const { row, content } = edgeToEdge(padding);

  return (
    <ScrollView
      horizontal
      {...(!head && snap.row)}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      bounces={false}
      overScrollMode="never"
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        // Looks one window beyond the visible right edge. With a window of 400 and a step of 150,
        // scrolling to 300 gives 1100 / 150, rounded up to 8 cards.
        const near = within(nativeEvent.contentOffset.x + 2 * windowWidth);
        // The number only grows, so cards aren't unmounted on the way back. `Math.max` keeps a
        // transition that is applied late from lowering it.
        if (near > rendered) startTransition(() => setRendered((known) => Math.max(known, near)));
      }}
      style={[row, snap.rowStyle]}
      contentContainerStyle={[content, scrollStyles]}>
      {head && <View style={[styles.piece, snap.pieceStyle]}>{head}</View>}
      {products.map((product, index) => (
        <View key={`${product.id}-${index}`} style={[styles.piece, { minWidth: step }, snap.pieceStyle]}>
          {index < rendered && <RailCard product={product} index={index} isNewCard={isNewCard} shared={shared} onShow={onShow} />}
        </View>
      ))}
    </ScrollView>
  );
}

// Each card becomes as high as the highest in the row.
const styles = StyleSheet.create({ piece: { flexDirection: 'row' } });
