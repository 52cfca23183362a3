/*
 * Draws the wallet's offer banner, with the picture filling the box and two lines of real text
 * laid over it.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { WALLET_OFFERS } from '@/icons/walletPictures';
import { SvgText } from '@/platform/SvgText';
import { GREY, WINE } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

/**
 * Shared by the picture and its box, so they match exactly. It is worked out once, when the module
 * loads.
 */
const SIZE = { width: responsiveWidth(90), height: responsiveWidth(40) };

/** A banner for the wallet's offers. It names no amounts, as the server decides them. */
export const WalletOffers = () => (
  <View style={styles.picture}>
    <SvgText xml={WALLET_OFFERS} {...SIZE} style={StyleSheet.absoluteFill} />
    <AppText font="bold" size={20} line={26} color={WINE} style={styles.words}>
      A wallet that gives back
    </AppText>
    <AppText size={13} line={18} color={GREY} style={styles.words}>
      Pay faster, and collect RUVO Coins as you go.
    </AppText>
  </View>
);

/**
 * The words take 6 + 42 = 48 of the banner's 90 width units, which leaves the right-hand side to
 * the picture.
 */
const styles = StyleSheet.create({
  picture: { ...SIZE, alignSelf: 'center', justifyContent: 'center', gap: 6, marginTop: responsiveWidth(2), marginBottom: responsiveWidth(5) },
  words: { width: responsiveWidth(42), marginLeft: responsiveWidth(6) },
});
