/*
 * Draws a product as an upright card, with the picture above the price and a title of up to two
 * lines. Price check and price text both use the result of withAppPrice, and without a usable
 * price the card is left out altogether.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/pictures';
import { formatIndianCurrency } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import type { ProductCardProps } from './cardProps';
import { cardWidth } from './cardSize';
import { hasPrice, withAppPrice } from './prices';

export function ProductCard({ item, width = responsiveWidth(45), leftMargin, smallMargin, fullWidth, handleOnPress }: ProductCardProps) {
  const product = withAppPrice(item);
  // This is the card's width and also the picture's height. With fullWidth the card stretches to
  // its parent, but the picture keeps this height, so it is square only in the normal case.
  const side = cardWidth(width);
  if (!hasPrice(product)) return null;
  return (
    <Pressable onPress={handleOnPress} style={[styles.card, { width: fullWidth ? '100%' : side, marginLeft: leftMargin, marginRight: smallMargin }]}>
      <CachedImage uri={product.image_url} style={{ width: '100%', height: side }} />
      <View style={styles.texts}>
        <Text style={styles.price}>₹{formatIndianCurrency(product.price, false)}</Text>
        <Text numberOfLines={2} style={styles.title}>{product.title}</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderWidth: StyleSheet.hairlineWidth, borderColor: '#CECECE', borderRadius: 8, backgroundColor: 'white' },
  texts: { padding: 8, gap: 4 },
  price: { fontFamily: 'demi', fontSize: 16, color: '#1E1F20' },
  title: { fontFamily: 'reg', fontSize: 14, color: '#1E1F20' },
});
