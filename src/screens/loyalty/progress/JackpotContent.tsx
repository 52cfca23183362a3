/*
 * Draws the trophy on a curved black sky and, unless the caller switches it off, the jackpot
 * timeline in a gold frame beneath it. The shopper's progress and the jackpot entries go down
 * unchanged to the timeline. The same two values also go through closestOffer and shopMoreMessage,
 * which turn them into the sentence under the bars. The sky's two drawings are built once as the
 * module loads, not on each render.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { LinearGradient } from '@/platform/LinearGradient';
import { Picture } from '@/platform/Picture';
import { SvgText } from '@/platform/SvgText';
import type { JackpotEntry } from '@/records/rewards';
import { LIGHT_GOLD } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth, width } from '@/utils/sizing';
import { arc, glitter, JACKPOT_BACKGROUND } from '../pictures';
import { closestOffer, shopMoreMessage } from '../rules';
import { Timeline } from './Timeline';

type Progress = { jackpotData?: JackpotEntry[]; currentProgress: number };

/**
 * The default amount of 0 gives an empty sentence, as does a list without jackpots. With progress
 * 15000 and milestones 10000 and 25000 the amount is 10000, and "max" stands for having passed the
 * last milestone.
 */
function JackpotTimelineBox({ shopMoreAmount = 0, ...progress }: Progress & { shopMoreAmount?: number | 'max' }) {
  return (
    <View style={styles.frame}>
      <LinearGradient colors={JACKPOT_BACKGROUND} style={styles.box}>
        <Timeline {...progress} />
        <AppText color="white" align="center" style={styles.message}>
          {shopMoreMessage(shopMoreAmount)}
        </AppText>
      </LinearGradient>
    </View>
  );
}

/** The trophy, and under it the shopper's progress towards the jackpots. */
export function JackpotContent({ showJackpot = true, ...progress }: Progress & { showJackpot?: boolean }) {
  return (
    <>
      <View style={styles.sky}>
        <SvgText xml={DUST} style={styles.dust} />
        <SvgText xml={ARC} style={styles.arc} />
      </View>
      <Picture source={require('@/assets/trophy.png')} bare contentFit="contain" style={styles.trophy} />
      {showJackpot && (
        <>
          <AppText role="heading" font="demi" size={20} color="black" align="center" style={styles.title}>
            Your Jackpot Timeline
          </AppText>
          <JackpotTimelineBox {...progress} shopMoreAmount={closestOffer(progress.currentProgress, progress.jackpotData)} />
        </>
      )}
    </>
  );
}

const SKY = Math.round(responsiveWidth(25));
const TROPHY = responsiveWidth(25);
const GAP = getDynamicWidth(16);
const DUST = glitter(width, Math.round(SKY * 0.6), 45);
/**
 * The arc is half as high as the sky and sits at its bottom, while the dust fills the top 60
 * percent, so the two overlap a little.
 */
const ARC = arc(width, Math.round(SKY / 2));

/**
 * The trophy's negative margin lifts it over the sky: at a size of 100 it moves up by 88, which
 * leaves 12 hanging below the arc. The sizes above must be set before this call, because it reads
 * them at once.
 */
const styles = StyleSheet.create({
  sky: { height: SKY, justifyContent: 'flex-end', backgroundColor: 'black' },
  dust: { position: 'absolute', top: 0 },
  // One pixel lower, or a black line would be visible under it.
  arc: { width: '100%', marginBottom: -1 },
  trophy: { alignSelf: 'center', width: TROPHY, height: TROPHY, marginTop: -TROPHY * 0.88 },
  title: { marginTop: 6, marginBottom: GAP },
  frame: {
    marginHorizontal: responsiveWidth(3.5),
    padding: 4,
    borderRadius: 16,
    backgroundColor: LIGHT_GOLD,
    boxShadow: '0 4px 10px rgba(26, 28, 75, 0.25)',
  },
  box: { overflow: 'hidden', paddingVertical: GAP, borderRadius: 12 },
  message: { marginTop: GAP * 0.75, paddingHorizontal: GAP },
});
