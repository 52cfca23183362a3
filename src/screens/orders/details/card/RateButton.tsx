/*
 * Draws a strip that invites the shopper to rate a product, with a trophy, the coin reward and a
 * button that passes its press to the optional callback.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { PressableFace } from '@/components/buttons/PressableFace';
import { SvgImage } from '@/components/SvgImage';
import { GREEN, MIST, PALE_GREEN, PINK } from '@/utils/colors';
import { TROPHY } from '../pictures';

/** Not in use. */
export function RateButton({ onPress }: { onPress?: () => void }) {
  // The reward is fixed text, not a prop, so a different amount has to be entered here.
  return (
    <View style={styles.strip}>
      <SvgImage svg={TROPHY} width={36} height={36} />
      <View style={styles.texts}>
        <AppText font="demi">Rate this product</AppText>
        <AppText size={12} color={GREEN} style={styles.chip}>
          +60 RUVO coins
        </AppText>
      </View>
      <PressableFace onPress={onPress} style={styles.button}>
        <AppText font="demi" color="white">
          Rate Now
        </AppText>
      </PressableFace>
    </View>
  );
}

/**
 * `texts` fills the free width and pushes the button to the far edge. Its `flex-start` keeps the
 * chip as narrow as its words instead of stretching it.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10, borderRadius: 8, backgroundColor: MIST },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
  chip: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 10, backgroundColor: PALE_GREEN },
  button: { paddingHorizontal: 16, paddingVertical: 10, borderRadius: 6, backgroundColor: PINK },
});
