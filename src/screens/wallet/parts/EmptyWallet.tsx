/*
 * Centres the picture of an empty wallet, without any words, in a block whose height is set from
 * the screen's height and whose background is PAPER.
 */
import { StyleSheet, View } from 'react-native';
import { emptyPictures } from '@/components/display';
import { SvgText } from '@/platform/SvgText';
import { PAPER } from '@/utils/colors';
import { responsiveHeight, responsiveWidth } from '@/utils/sizing';

/** Not in use. */
export const EmptyWallet = () => (
  <View style={styles.block}>
    <SvgText xml={emptyPictures.wallet} width={responsiveWidth(40)} height={responsiveWidth(40)} />
  </View>
);

const styles = StyleSheet.create({
  block: { height: responsiveHeight(40), alignItems: 'center', justifyContent: 'center', backgroundColor: PAPER },
});
