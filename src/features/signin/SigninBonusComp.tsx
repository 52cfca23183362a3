/*
 * Draws a card with a prize picture, a line of text and a chip with the number of coins, all fixed
 * in the code, without props or state.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Picture } from '@/platform/Picture';
import { DARK_GREEN, INK, PALE_GREEN } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

export const SigninBonusComp = () => (
  <View style={styles.card}>
    <Picture bare source={require('@/assets/images/prize.png')} contentFit="contain" style={styles.prize} />
    <Text style={styles.text}>Sign up and complete your profile to earn</Text>
    <Text style={styles.chip}>+ 150 RUVO coins</Text>
  </View>
);

/**
 * `flex: 1` gives the text the width that the picture and the chip leave, so it wraps instead of
 * pushing the chip out. On iOS a `Text` needs `overflow: 'hidden'` to clip its background to
 * rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsiveWidth(2),
    padding: responsiveWidth(2.5),
    borderRadius: 8,
    backgroundColor: '#FAFAFA',
    boxShadow: '0 1px 3px #1E1F2022',
  },
  prize: { width: responsiveWidth(4), height: responsiveWidth(4) },
  text: { flex: 1, fontFamily: 'reg', fontSize: getDynamicWidth(12), lineHeight: getDynamicWidth(16), color: INK },
  chip: {
    overflow: 'hidden',
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 6,
    backgroundColor: PALE_GREEN,
    fontFamily: 'demi',
    fontSize: getDynamicWidth(12),
    color: DARK_GREEN,
  },
});
