/*
 * Draws a product as a row, with its picture on the left and its price and title on the right. The
 * item first goes through withAppPrice, and both the price check and the text use that result. A
 * product that fails the check draws nothing.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/pictures';
import { formatIndianCurrency } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import type { NewProductCardProps } from './cardProps';
import { cardWidth } from './cardSize';
import { hasPrice, withAppPrice } from './prices';

export function NewProductCard({ item, width = responsiveWidth(68), smallMargin, handleOnPress }: NewProductCardProps) {
  const product = withAppPrice(item);
  // The allotted width becomes the real card width, from which the picture is sized too: a side of
  // 240 gives a picture 100 wide and 105 high.
  const side = cardWidth(width);
  if (!hasPrice(product)) return null;
  return (
    <Pressable onPress={handleOnPress} style={[styles.card, { width: side, marginRight: smallMargin }]}>
      <CachedImage uri={product.image_url} style={{ width: side / 2 - 20, height: side / 2 - 15 }} />
      <View style={styles.texts}>
        <Text style={styles.price}>₹{formatIndianCurrency(product.price, false)}</Text>
        <Text numberOfLines={1} style={styles.title}>{product.title}</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', overflow: 'hidden', borderWidth: 0.5, borderColor: '#CECECE', borderRadius: 8, backgroundColor: 'white' },
  texts: { flex: 1, padding: 8, gap: 4 },
  price: { fontFamily: 'demi', fontSize: 14, color: '#1E1F20' },
  title: { fontFamily: 'reg', fontSize: 13, color: '#1E1F20' },
});
