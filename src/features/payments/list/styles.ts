import { StyleSheet } from 'react-native';
import { LINE, MIST } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

export const GUTTER = responsiveWidth(5);
export const GAP = responsiveWidth(3);
export const OFFER_GREEN = '#61A36F';
/** The size of the methods' icons, in the units of the design. */
export const ICON = { width: 25, height: 25 };

/** What the rows and blocks of the payment list share. */
export const list = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GAP, minHeight: responsiveWidth(15), paddingHorizontal: GUTTER },
  ruled: { borderBottomWidth: 1, borderBottomColor: MIST },
  panel: { gap: GAP, paddingHorizontal: GUTTER, paddingVertical: responsiveWidth(4), backgroundColor: '#FDF7F7' },
  card: { borderWidth: 1, borderColor: LINE, borderRadius: 8, backgroundColor: 'white' },
  texts: { flex: 1, gap: 2 },
  pressed: { opacity: 0.6 },
});
