/*
 * Renders the order list for a won prize: a title, a count, a card for each cart line and the
 * delivery box. The cards take picture, title and prices straight from the cart line, while the
 * promises below them are loaded separately for that product. Without checkout data the list is
 * empty and the count is 0.
 */
import { StyleSheet, View } from 'react-native';
import { dataOf } from '@/api/answers';
import { CartApi } from '@/api/cart';
import { AppText, Span } from '@/components/AppText';
import { useLoaded } from '@/components/async/useLoaded';
import { SectionTitle } from '@/components/display/SectionTitle';
import { CachedImage } from '@/components/pictures/CachedImage';
import { SvgImage } from '@/components/SvgImage';
import { amountOf } from '@/features/cart/lineValues';
import { DeliverTimeBox } from '@/features/delivery/DeliverTimeBox';
import { getCheckIconLoyalty } from '@/icons/library/statusMarks';
import type { CartItem } from '@/records';
import type { CheckoutData } from '@/records/purchase';
import { MUTED } from '@/utils/colors';
import { rupees } from '@/utils/format';
import { getFormatedText } from '@/utils/richText';
import { getDynamicWidth } from '@/utils/sizing';

/**
 * The price is truncated but the compare price is rounded, so an amount of 499.6 goes to `rupees`
 * as 499 in the first and as 500 in the second. A compare price that is empty, null or the number
 * 0 leaves out the struck text; the `!!` keeps such a raw value from being rendered.
 */
function LoyaltyCartItem({ cartItem }: { cartItem: CartItem }) {
  const { id, title, image_url, price, compare_at_price } = cartItem;
  // Stays undefined until an answer with `items` is there. The card is drawn without waiting for
  // it, and the array and length checks below leave out the whole promises row, so no empty gap
  // appears.
  const promises = useLoaded(`${id}`, () => dataOf(CartApi.getProductPromises({ is_jackpot: true, is_mto: false, product_id: id }))).data?.items;
  return (
    <View style={styles.card}>
      <View style={styles.body}>
        <CachedImage uri={image_url} style={styles.picture} />
        <View style={styles.texts}>
          <AppText size={16} numberOfLines={2}>
            {title || 'Unknown Item'}
          </AppText>
          <AppText font="demi" size={16}>
            {`${rupees(Math.trunc(amountOf(price)))} `}
            {!!compare_at_price && <Span style={styles.struck}>{rupees(Math.round(amountOf(compare_at_price)))}</Span>}
          </AppText>
        </View>
      </View>
      {Array.isArray(promises) && promises.length > 0 && (
        <View style={styles.promises}>
          {promises.map((text) => (
            <View key={text} style={styles.promise}>
              <SvgImage svg={getCheckIconLoyalty()} width={12} height={12} />
              <AppText size={12} style={styles.promiseText}>
                {getFormatedText(text)}
              </AppText>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

/** The prize that is being ordered, and its delivery date. */
export function LoyaltyCart({ data }: { data?: CheckoutData }) {
  // May be empty, which is why the first line's `sku` is read with optional chaining below. The
  // count in the heading comes from `totalItems` and not from the length of this list.
  const lines = data?.cartItems ?? [];
  return (
    <>
      <SectionTitle title="Congrats on Winning the Jackpot!" isLoyalty />
      <View style={styles.items}>
        <AppText role="heading" font="demi">{`ITEMS (${data?.totalItems ?? 0})`}</AppText>
        {lines.map((line) => (
          <LoyaltyCartItem key={line.id} cartItem={line} />
        ))}
      </View>
      <DeliverTimeBox isLoyalty sku={lines[0]?.variant?.sku} />
    </>
  );
}

/**
 * Must stay above the style sheet, which reads it while the module loads.
 */
const GAP = getDynamicWidth(12);

const styles = StyleSheet.create({
  items: { gap: GAP, paddingHorizontal: getDynamicWidth(16), paddingVertical: GAP },
  card: { gap: GAP, padding: GAP, borderRadius: 10, backgroundColor: '#FFD7A74D' },
  body: { flexDirection: 'row', gap: GAP },
  picture: { width: getDynamicWidth(88), height: getDynamicWidth(88), borderRadius: 8 },
  texts: { flex: 1, gap: 6, justifyContent: 'center' },
  struck: { fontFamily: 'reg', color: MUTED, textDecorationLine: 'line-through' },
  promises: { flexDirection: 'row', flexWrap: 'wrap', columnGap: GAP, rowGap: 6 },
  promise: { flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '100%' },
  promiseText: { flexShrink: 1 },
});
