/*
 * Draws a gift box as a single cart line: title and item count, one picture, the products inside
 * it, and the total of the whole box. The contents and the amounts come from the line's own
 * `byobConfig`, while the availability and the way to open the product come from the `line` that
 * the parent has already worked out. An optional gift box from the props is listed after the
 * products as one more item.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CachedImage } from '@/components/pictures';
import { useGo } from '@/navigation/go';
import type { CartItem } from '@/records';
import { GREY } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { ByobItem } from './boxItems';
import { DeliveryLine } from './DeliveryLine';
import { Prices, wholeRupees } from './LinePrice';
import type { LineProps } from './lineProps';
import { Cross, pictureOf, testId, faded } from './pieces';
import type { Line } from './useLine';

/**
 * All parts are optional, since a line may carry no configuration or only some of it. The amounts
 * are for the box as a whole, not for one product.
 */
type ByobConfig = { items?: CartItem[]; billAmount?: { finalPrice?: number; finalMrp?: number } };

/** A gift box as one line, with its products. */
export function BoxLine({ item, index, line, freeItem, is_loyalty_gift, byobDiscountData: giftBox }: LineProps & { line: Line }) {
  const go = useGo();
  // Without a configuration the list is empty and the row still renders. The gift box isn't part
  // of `items`, so it is added wherever items are counted: with 3 products and a gift box the
  // heading says 4 items, and the gift box takes index 3, right after the products at 0 to 2.
  const { items = [], billAmount }: ByobConfig = item.byobConfig ?? {};
  return (
    <>
      <View style={styles.row}>
        <View style={[styles.words, line.isUnavailable && faded]}>
          <AppText font="demi" size={16} numberOfLines={2} {...testId('cart_item_title_', index)}>
            {item.title}
          </AppText>
          <AppText color={GREY}>{`Your Gift Box Contains (${items.length + (giftBox ? 1 : 0)} items)`}</AppText>
        </View>
        {!freeItem && !is_loyalty_gift && <Cross label={`Remove ${item.title}`} size={20} onPress={go.back} />}
      </View>
      <Pressable role="link" aria-label={item.title} disabled={!line.open} onPress={line.open} style={line.isUnavailable && faded}>
        <CachedImage uri={pictureOf(item)} contentFit="contain" style={styles.picture} />
      </Pressable>
      {items.map(({ image_url, title, variant }, at) => (
        <ByobItem
          key={at}
          index={at}
          imageUrl={image_url}
          title={title}
          variant={variant}
          price={variant?.price}
          compareAtPrice={variant?.compare_at_price}
        />
      ))}
      {giftBox && <ByobItem index={items.length} imageUrl={giftBox.image} title={giftBox.title} isGiftBox />}
      <View style={[styles.row, styles.total]}>
        <View style={styles.words}>
          <AppText color={GREY}>Total Amount :</AppText>
          <Prices index={index} price={wholeRupees(billAmount?.finalPrice)} mrp={wholeRupees(billAmount?.finalMrp)} />
        </View>
        <DeliveryLine text="<b> Free Delivery </b>" />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  total: { alignItems: 'center' },
  words: { flex: 1, gap: 4 },
  picture: { width: '100%', height: responsiveWidth(40) },
});
