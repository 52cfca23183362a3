/*
 * Shows a shopper's wallet balance with a button that opens the page named in the section's
 * options. The balance comes from the user profile in the store; gaining focus asks for a refresh,
 * and the strip follows when the store changes. While the rounded total is below 1 nothing is
 * drawn, but the refresh still runs.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useScreenFocus } from '@/components/useScreenFocus';
import { svgText } from '@/icons/picture';
import { box, disc, ring } from '@/icons/shapes';
import { openTarget } from '@/navigation/openTarget';
import { LinearGradient } from '@/platform/LinearGradient';
import { SvgText } from '@/platform/SvgText';
import { refreshBalances } from '@/shopper/account';
import { useAppSelector } from '@/store';
import { GOLD, LIGHT_GOLD, PALE_PINK, PINK, WINE } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { getSectionStyles, optionsOf } from './sectionStyles';
import type { DynamicSection } from './types';

/**
 * Used for all four sides of the strip, in place of the section's own padding.
 */
const PADDING = responsiveWidth(2.5);
const ROSE = '#FD5682';
/**
 * Built once for all renders. SVG paints in document order, so the coins must come before the
 * wallet that partly covers them, and the white disc before everything.
 */
const WALLET = svgText({
  width: 60,
  height: 60,
  body: [
    disc([30, 30], 30, 'white'),
    disc([26, 21], 8, LIGHT_GOLD) + ring([26, 21], 5, 1.2, GOLD),
    disc([37, 23], 6, LIGHT_GOLD) + ring([37, 23], 3.5, 1.2, GOLD),
    box([13, 23, 34, 23, 5], ROSE) + box([36, 30, 13, 9, 4], WINE) + disc([40.5, 34.5], 1.8, LIGHT_GOLD),
  ].join(''),
});

/** The balance of the wallet and a button for spending it. Not shown while the wallet is empty. */
export function WalletDynamicSectionComp({ item }: { item: DynamicSection }) {
  // Either balance may be a number, a text or missing; what can't be read as a number counts as 0.
  // Rounding comes after the addition, so 70.4 and 0.3 make 71, while 0.4 alone makes 0 and hides
  // the strip.
  const total = useAppSelector(({ settings: { userProfile } }) =>
    Math.round((Number(userProfile?.primary_wallet_balance) || 0) + (Number(userProfile?.promotional_wallet_balance) || 0)),
  );
  // Refreshed here because a refund or a cashback may have arrived.
  const isFocused = useScreenFocus();
  // Has to stay above the early return: hooks may not be skipped, and a wallet that was empty must
  // be refreshed too if the strip is ever to appear.
  useEffect(() => {
    if (isFocused) refreshBalances();
  }, [isFocused]);
  if (total < 1) return null;
  return (
    <LinearGradient
      colors={['#FFCECE', '#FFCECE', PALE_PINK]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[getSectionStyles(item), styles.strip]}>
      <View style={styles.row}>
        <SvgText xml={WALLET} width={responsiveWidth(15)} height={responsiveWidth(15)} />
        <View style={styles.words}>
          <View style={styles.sentence}>
            <AppText font="demi">You have </AppText>
            <AppText font="demi" color={ROSE} style={styles.chip}>
              ₹{total}
            </AppText>
            <AppText font="demi"> in your wallet</AppText>
          </View>
          <AppText size={12}>Use it to make your next purchase!</AppText>
        </View>
        <Pressable role="button" onPress={() => openTarget(optionsOf(item).walletNavigation)} style={styles.button}>
          <AppText font="demi" size={12} color="white">
            Shop Now
          </AppText>
        </Pressable>
      </View>
    </LinearGradient>
  );
}

/**
 * The sides of `strip` are named one by one because a plain `padding` would lose to the
 * `paddingLeft` and `paddingRight` of the section's styles, even though `strip` comes later in the
 * list.
 */
const styles = StyleSheet.create({
  strip: { paddingTop: PADDING, paddingBottom: PADDING, paddingLeft: PADDING, paddingRight: PADDING, borderRadius: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flex: 1, gap: 4 },
  sentence: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  chip: {
    paddingHorizontal: 5,
    paddingVertical: 1,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: ROSE,
    borderRadius: 6,
    backgroundColor: 'white',
  },
  button: { paddingVertical: 10, paddingHorizontal: 10, borderRadius: 6, backgroundColor: PINK },
});
