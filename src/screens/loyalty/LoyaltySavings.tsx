/*
 * Draws a dark, centred band with the saved amount on a golden plate, or nothing at all when there
 * is no saving to tell of.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { LinearGradient } from '@/platform/LinearGradient';
import { INK } from '@/utils/colors';
import { rupees } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';
import { GOLD_COIN, GOLD_LEAF } from './pictures';

/** How much the shopper has saved by claimed rewards. */
export function LoyaltySavings({ savings = 0 }: { savings?: number }) {
  // Zero and NaN both end here, so the band never reads as a saving of nothing. A missing value
  // has become 0 by the default above.
  if (!savings) return null;
  return (
    <View style={styles.band}>
      <View style={styles.group}>
        <SvgImage svg={GOLD_COIN} width={26} height={26} />
        <AppText size={15} color="white">
          Your saving so far
        </AppText>
      </View>
      <LinearGradient colors={GOLD_LEAF} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.plate}>
        <AppText font="demi" size={20} color="black">
          {`${rupees(savings)} `}
          <AppText size={10} color="black">
            with RUVO Rewards
          </AppText>
        </AppText>
      </LinearGradient>
    </View>
  );
}

/**
 * Serves as the space between the parts as well as the padding. It must stand above `styles`,
 * which reads it while the module loads.
 */
const GAP = getDynamicWidth(12);

const styles = StyleSheet.create({
  band: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: GAP, padding: GAP, backgroundColor: INK },
  group: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  plate: { paddingHorizontal: GAP, paddingVertical: 5, borderRadius: 8 },
});
