/*
 * Turns raw amounts into rupee texts and lays out a price with its crossed-out MRP. `LinePrice`
 * works out the amounts for a cart line and leaves the drawing to `Prices`, which takes finished
 * strings and also serves the gift box and the coupon's product.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useZennoPercentage } from '@/config/membership';
import { memberPrice } from '@/features/cards/prices';
import { amountOf } from '@/features/cart/lineValues';
import type { CartItem } from '@/records';
import { MUTED } from '@/utils/colors';
import { formatIndianCurrency } from '@/utils/format';
import { testId } from './pieces';

/**
 * Drops the fraction instead of rounding: 1299.9 is formatted as 1299, not 1300.
 */
export const wholeRupees = (amount: unknown, showDecimals = true): string => `₹${formatIndianCurrency(Math.trunc(amountOf(amount)), showDecimals)}`;

type PricesProps = { price: string; mrp?: string | false; isMrpFirst?: boolean; index?: number };

/** A price, and the MRP crossed out. */
export function Prices({ price, mrp, isMrpFirst = false, index }: PricesProps) {
  // Compared with undefined because index 0 is a valid first line. Spreading `false` adds no
  // props, so callers without an index get no test id.
  const idOf = (name: string) => index !== undefined && testId(name, index);
  // `false`, undefined and an empty string all leave the MRP out.
  const struck = !!mrp && (
    <AppText size={12} color={MUTED} style={styles.struck} {...idOf('cart_item_slashed_price_text_')}>
      {mrp}
    </AppText>
  );
  return (
    <View style={styles.prices}>
      {isMrpFirst && struck}
      <AppText font="demi" size={15} {...idOf('cart_item_price_text_')}>
        {price}
      </AppText>
      {!isMrpFirst && struck}
    </View>
  );
}

type LinePriceProps = Pick<PricesProps, 'isMrpFirst' | 'index'> & {
  item: CartItem;
  isZennoMember: boolean;
  showDecimals: boolean;
  freeItem?: boolean;
};

/** The price of one unit. The referral gift shows its MRP. */
export function LinePrice({ item: { variant }, isZennoMember, showDecimals, freeItem = false, ...prices }: LinePriceProps) {
  // Read before the early return for free items, since hooks must run in the same order on every
  // render.
  const share = useZennoPercentage();
  const mrp = amountOf(variant?.compare_at_price);
  if (freeItem) return <Prices {...prices} price={wholeRupees(mrp)} />;
  // Non-members pass a share of 0, so the membership percentage has no part in their price.
  const price = wholeRupees(memberPrice(variant?.price, isZennoMember ? share : 0), showDecimals);
  // An MRP of 0 counts as absent and becomes `false`, so no crossed-out ₹0 appears.
  return <Prices {...prices} price={price} mrp={mrp !== 0 && `₹${formatIndianCurrency(mrp, showDecimals)}`} />;
}

const styles = StyleSheet.create({
  prices: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  struck: { textDecorationLine: 'line-through' },
});
