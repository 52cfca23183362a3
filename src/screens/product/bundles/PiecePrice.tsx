/*
 * Renders a product's price as one line of text, with the MRP nested in it so that both wrap and
 * are read as one.
 */
import { StyleSheet } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import type { ProductMini } from '@/records';
import { MUTED } from '@/utils/colors';
import { formatIndianCurrency } from '@/utils/format';

type PiecePriceProps = { item: ProductMini; size?: number; mrpLabel?: string; withPaise?: boolean };

/** The price, and after it the struck MRP where there is one. */
export function PiecePrice({ item: { price, compare_at_price }, size = 14, mrpLabel = '', withPaise = false }: PiecePriceProps) {
  // An MRP of null, "" or 0 is left out. It is not compared with the price, so an equal one is
  // still shown. It is set 3 smaller than the price: 11 beside the default 14.
  return (
    <AppText font="demi" size={size}>
      ₹{formatIndianCurrency(price, withPaise)}
      {Number(compare_at_price) > 0 && (
        <AppText size={size - 3} color={MUTED}>
          {` ${mrpLabel}`}
          <Span style={styles.struck}>₹{formatIndianCurrency(compare_at_price, withPaise)}</Span>
        </AppText>
      )}
    </AppText>
  );
}

const styles = StyleSheet.create({ struck: { textDecorationLine: 'line-through' } });
