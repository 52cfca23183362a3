/*
 * Shows a golden block that tells the shopper how many coins an order earns and what a coin is
 * worth. The count comes ready from the parent. The first line is built from three gradient texts,
 * so that the number can be bolder while the colour runs on through the whole line.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, face } from '@/components/AppText';
import { BackgroundWrapper } from '@/components/BackgroundWrapper';
import { SvgImage } from '@/components/SvgImage';
import { getRuvoCoinRatingXml } from '@/icons/library/coins';
import { GradientText } from '@/platform/GradientText';
import { GREY } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { BLOCK, GOLD_BAND, GUTTER, ROW } from '../looks';

/** The first line fades from black to bronze. Each part of it uses two neighbouring colours of this list. */
const SHADES = ['black', '#0F0C04', '#1A1507', '#524316'];

/** How many coins an order of this product earns. */
export function EarnedCoinOnProduct({ coins }: { coins: number }) {
  // Part 0 takes shades 0 and 1, part 1 takes 1 and 2, part 2 takes 2 and 3. Each part starts with
  // the colour the last one ended on, so three parts need four shades. `accessible` on the row
  // groups them into one element for screen readers.
  return (
    <BackgroundWrapper gradientColors={['#FFF8E4', ...GOLD_BAND]} style={styles.block}>
      <View style={styles.words}>
        <View accessible style={styles.first}>
          {['Earn ', String(coins), ' RUVO coins with this order'].map((words, index) => (
            <GradientText key={index} colors={SHADES.slice(index, index + 2)} style={face(index === 1 ? 'demi' : 'reg', 14)}>
              {words}
            </GradientText>
          ))}
        </View>
        <AppText font="demi">{'1 RUVO Coin =  ₹1'}</AppText>
        <AppText>Redeem this on your next order!*</AppText>
      </View>
      <SvgImage svg={getRuvoCoinRatingXml()} width={52} height={52} />
      <AppText size={7} color={GREY} style={styles.terms}>
        *T&C apply
      </AppText>
    </BackgroundWrapper>
  );
}

const styles = StyleSheet.create({
  block: { ...BLOCK, ...ROW, padding: GUTTER, borderRadius: 15 },
  words: { flex: 1, gap: getDynamicWidth(5) },
  first: { ...ROW, flexWrap: 'wrap' },
  terms: { position: 'absolute', right: GUTTER, bottom: 5 },
});
