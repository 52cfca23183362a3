/*
 * Shows what was bought in one order line: picture, title, variant, personalisation, price and
 * coins. The line item is turned into display values first, and the layout leaves out the parts
 * whose value is empty or zero. `personalisationOf` is shared with OrderItemNew, which uses it to
 * decide on the customising note, so a change to it affects both places.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { CachedImage } from '@/components/pictures/CachedImage';
import { SvgImage } from '@/components/SvgImage';
import { Tooltip } from '@/components/tooltip';
import { WEIGHT_NOTE_WITH_DETAILS } from '@/features/cards/weightNotes';
import { CustomProductValues } from '@/features/cart/CustomProductValues';
import { OrderedVariant } from '@/features/orders/OrderedVariant';
import { getRuvoCoinOrderItemXml } from '@/icons/library/coins';
import { useGo } from '@/navigation/go';
import type { OrderLineItem, RefundEntry } from '@/records/orders';
import { FAINT, GREY, LINE, PALE_GREEN } from '@/utils/colors';
import { formatIndianCurrency } from '@/utils/format';
import { width } from '@/utils/sizing';
import { productOf } from '../lines';

/**
 * A quarter of the width after taking off 32: 392 gives 360 / 4 = 90.
 */
const PICTURE = (width - 32) / 4;
/** The names or text on a piece, and its colour. For a piece made to order the colour is left out: it is listed with the other options. */
export function personalisationOf({ userTitle, properties, color, mtoConfig }: OrderLineItem) {
  const { Text, Text1, Text2, Text3, Text4 } = properties ?? {};
  // `userTitle` wins over `Text`, and the numbered texts count only if both are empty. They are
  // joined without gaps: Text1 "Sun" and Text3 "Moon" give "Sun, Moon". The colour is lowercased
  // because it is used directly as a style colour.
  const chosen = {
    text: userTitle || Text || [Text1, Text2, Text3, Text4].filter(Boolean).join(', '),
    colour: (!mtoConfig && color?.toLowerCase()) || '',
  };
  // Undefined when there is neither text nor colour, so callers can simply test the result. If it
  // is defined, one of the two may still be empty.
  return chosen.text || chosen.colour ? chosen : undefined;
}

export type ProductRowProps = {
  item: OrderLineItem;
  index: number;
  /** The product page can't be opened and no review is asked for. */
  isBlocked: boolean;
  /**
   * Zero hides the coins row.
   */
  cashbackAmount: number;
  refundItem?: RefundEntry;
};

export function ProductRow({ item, index, isBlocked, cashbackAmount, refundItem }: ProductRowProps) {
  const go = useGo();
  const id = productOf(item);
  const testID = `order_item_${index}`;
  const personal = personalisationOf(item);
  // Drops the decimals and turns a missing or unreadable price into 0, which hides the struck
  // price. "1299.50" becomes 1299 and is shown as 1299.00.
  const mrp = Math.trunc(Number(item.compare_at_price)) || 0;
  // The statuses are compared exactly, capitals included. A line without a status still shows its
  // coins.
  const earnsCoins = cashbackAmount !== 0 && !['cancelled', 'RTO', 'refunded'].includes(item.item_status ?? '');
  // Undefined stands for "cannot be opened": the picture's Pressable takes both its handler and
  // its disabled state from it.
  const open = isBlocked || id === undefined ? undefined : () => go.push('ProductPage', { data: { id } });

  // A quantity that is missing or 0 is shown as 1. The refund chip needs both the type 'partial'
  // and an amount.
  return (
    <View style={styles.row}>
      <Pressable role="button" aria-label={item.title} testID={`${testID}_image`} disabled={!open} onPress={open}>
        <CachedImage uri={item.image_url || item.src} style={styles.picture} />
      </Pressable>
      <View style={styles.texts}>
        <AppText size={15} line={20} testID={`${testID}_quantity_text`}>{`${item.title ?? ''} x ${item.quantity || 1}`}</AppText>
        <OrderedVariant {...item} productId={id} />
        {personal && (
          <View style={styles.line}>
            {!!personal.colour && <View style={[styles.colour, { backgroundColor: personal.colour }]} />}
            <AppText font="demi" color={personal.colour || 'black'} testID={`${testID}_user_title`}>
              {personal.text}
            </AppText>
          </View>
        )}
        <View style={styles.line}>
          <AppText font="demi" size={15} testID={`${testID}_price_text`}>
            ₹ {formatIndianCurrency(item.price ?? 0, false)}
            {mrp !== 0 && '   '}
            {mrp !== 0 && (
              <AppText size={13} color={FAINT} style={styles.struck}>
                ₹ {mrp.toFixed(2)}
              </AppText>
            )}
          </AppText>
          {refundItem?.type === 'partial' && !!refundItem.refundAmount && (
            <View style={[styles.line, styles.chip]}>
              <AppText size={12}>
                Partial Refund <Span font="demi">₹{refundItem.refundAmount}</Span>
              </AppText>
              <Tooltip text={WEIGHT_NOTE_WITH_DETAILS} infoSize={14} bottomLeft />
            </View>
          )}
        </View>
        {earnsCoins && (
          <View style={styles.line}>
            <SvgImage svg={getRuvoCoinOrderItemXml()} width={18} height={18} />
            <AppText size={13} color={GREY} testID={`${testID}_price_text`}>
              {cashbackAmount} RUVO Coins Earned
            </AppText>
          </View>
        )}
        <CustomProductValues config={item.mtoConfig} />
      </View>
    </View>
  );
}

/**
 * `line` wraps, so the refund chip moves below the price when the row is too narrow. `texts` takes
 * the width left over by the picture.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 8 },
  texts: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  colour: { width: 14, height: 14, borderWidth: 1, borderColor: LINE, borderRadius: 7 },
  struck: { textDecorationLine: 'line-through' },
  chip: { paddingHorizontal: 8, paddingVertical: 3, borderRadius: 12, backgroundColor: PALE_GREEN },
});
