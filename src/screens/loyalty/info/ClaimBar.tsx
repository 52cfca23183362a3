/*
 * Draws the bar with the claim button, coloured by the card's lock state and type. It holds no
 * state: the parent decides when the button is busy and what a press does, and `getClaimText`
 * supplies the words.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { ButtonSpinner, PressableFace } from '@/components/buttons/PressableFace';
import { SvgImage } from '@/components/SvgImage';
import { getClaimText } from '@/features/rewards/claim';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { getLockWhiteXml } from '@/icons/library/membership';
import { EDGE, GOLD, LIGHT_GOLD, PALE_VIOLET, PAPER } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { NIGHT } from '../pictures';

/**
 * `button` holds the gradient's colours from top to bottom, and two equal colours give a plain
 * fill.
 */
const LOOKS = {
  locked: { bar: PAPER, button: [EDGE, EDGE], text: 'white' },
  gold: { bar: PAPER, button: [LIGHT_GOLD, GOLD], text: 'black' },
  dark: { bar: PALE_VIOLET, button: [NIGHT, '#363781'], text: 'white' },
  light: { bar: PALE_VIOLET, button: ['#7662A5', '#7662A5'], text: 'white' },
  other: { bar: PALE_VIOLET, button: [LIGHT_GOLD, GOLD], text: 'white' },
};

export function ClaimBar({ card, isBusy, onPress }: { card: RewardCard; isBusy: boolean; onPress: () => void }) {
  // The lock wins over the type, so a locked gold card gets the `locked` colours. A card without a
  // type uses `other`, and the last fallback catches a type that has no entry in the table at run
  // time.
  const look = LOOKS[card.locked ? 'locked' : (card.type ?? 'other')] ?? LOOKS.other;
  return (
    <View style={[styles.bar, { backgroundColor: look.bar }]}>
      <PressableFace
        gradientColors={look.button}
        start={{ x: 0, y: 0 }}
        end={{ x: 0, y: 1 }}
        blocked={card.locked}
        busy={isBusy}
        onPress={onPress}
        style={styles.button}>
        {card.locked && <SvgImage svg={getLockWhiteXml()} width={20} height={22} style={styles.lock} />}
        <AppText font="demi" size={16} color={look.text} style={styles.title}>
          {getClaimText(card)}
        </AppText>
        {isBusy && <ButtonSpinner color="white" />}
      </PressableFace>
    </View>
  );
}

/**
 * The shadow's negative offset casts it upwards, onto the content above the bar. `overflow` clips
 * what is drawn in the button to its rounded corners.
 */
const styles = StyleSheet.create({
  bar: { height: responsiveWidth(22), justifyContent: 'center', paddingHorizontal: responsiveWidth(4), boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.1)' },
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: getDynamicWidth(52), overflow: 'hidden', borderRadius: 6 },
  lock: { marginRight: 8 },
  title: { textTransform: 'uppercase' },
});
