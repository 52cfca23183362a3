/*
 * Shows a delivery promise beside an icon, with a calendar date added when a number of days is
 * given.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { getDeliveryCartPinkSvgXml } from '@/icons/library/deliveryAndStores';
import { CHARCOAL } from '@/utils/colors';
import { getFormatedText } from '@/utils/format';

const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

/** " by 14 Jan" */
export function getMtoDeliveryDate(days: unknown, today = new Date()): string {
  // Callers may pass `false` or undefined for lines without a date, and these give an empty
  // string, so nothing is appended to the text.
  if (typeof days !== 'number' || Number.isNaN(days)) return '';
  // The Date constructor carries surplus days into the next month or year: with today 30 January
  // and 3 days, day 33 of January becomes 2 February, giving " by 2 Feb".
  const day = new Date(today.getFullYear(), today.getMonth(), today.getDate() + days);
  return ` by ${day.getDate()} ${MONTHS[day.getMonth()]}`;
}

export const DeliveryLine = ({ text, mtoDays }: { text: string; mtoDays?: unknown }) => (
  <View style={styles.line}>
    <SvgImage svg={getDeliveryCartPinkSvgXml()} width={20} height={20} />
    <AppText size={12} color={CHARCOAL} style={styles.text}>
      {getFormatedText(text)}
      {getMtoDeliveryDate(mtoDays).trimStart()}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1 },
});
