/*
 * Draws the total of a box with its MRP struck through, and a delivery note when the bill's
 * `shipping` is falsy, so a missing value counts as free just like 0. The total is printed as it
 * comes, while the MRP loses its decimals before formatting: 1499.9 becomes 1499.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { getDeliveryCartPinkSvgXml } from '@/icons/library/deliveryAndStores';
import type { BillData } from '@/records/purchase';
import { FAINT, GREY } from '@/utils/colors';
import { formatIndianCurrency } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';

/** The total of a "Build Your Own Box". */
export const ByobFooter = ({ billData }: { billData: BillData }) => (
  <View style={styles.row}>
    <View style={styles.total}>
      <AppText size={13} color={GREY}>
        Total Amount :
      </AppText>
      <AppText font="demi" size={18}>
        ₹{billData.totalAmount}{' '}
        <AppText color={FAINT} style={styles.struck}>
          ₹{formatIndianCurrency(Math.trunc(billData.mrp))}
        </AppText>
      </AppText>
    </View>
    {!billData.shipping && (
      <>
        <SvgImage svg={getDeliveryCartPinkSvgXml()} width={26} height={26} />
        <AppText>
          <Span font="demi">Free </Span>Delivery
        </AppText>
      </>
    )}
  </View>
);

/**
 * `total` takes the spare width, which pushes the delivery icon and its text to the end of the
 * row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: getDynamicWidth(16) },
  total: { flex: 1, gap: 4 },
  struck: { textDecorationLine: 'line-through' },
});
