import { StyleSheet } from 'react-native';
import { responsiveWidth } from '@/utils/sizing';

const GAP = responsiveWidth(2.5);

/** The common styles of the rows of sizes and of colours. */
export const chooser = StyleSheet.create({
  block: { marginTop: 1.5 * GAP },
  heading: { marginHorizontal: 2 * GAP },
  row: { gap: GAP, paddingHorizontal: 2 * GAP, paddingVertical: GAP },
  link: { color: '#1773B0', textDecorationLine: 'underline' },
  chip: { borderWidth: 1, borderColor: 'transparent', backgroundColor: 'white', boxShadow: '0 1px 5px rgba(0, 0, 0, 0.14)' },
});
