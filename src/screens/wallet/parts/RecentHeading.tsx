/*
 * A heading for a list of transactions, with side margins that match those of the rows in
 * WalletItem; both the words and the size can be replaced.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { responsiveWidth } from '@/utils/sizing';

export const RecentHeading = ({ title = 'Recent Transactions', fontSize = 18 }: { title?: string; fontSize?: number }) => (
  <AppText role="heading" font="bold" size={fontSize} color="black" style={styles.heading}>
    {title}
  </AppText>
);

const styles = StyleSheet.create({
  heading: { marginHorizontal: responsiveWidth(5), marginTop: responsiveWidth(4), marginBottom: responsiveWidth(3) },
});
