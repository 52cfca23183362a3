/*
 * Draws the coloured head of a reward's page. A gold card gets glitter, a blinking offer and a
 * picture over the lower edge, while other cards get a scratch card in the middle. The background
 * drawings depend on the screen size alone, so they are built once when the module loads and
 * shared by all renders. The blinking colour is the one piece of state, and its timer runs only
 * while the screen has focus.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CachedImage } from '@/components/pictures/CachedImage';
import { useScreenFocus } from '@/components/useScreenFocus';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { LinearGradient } from '@/platform/LinearGradient';
import { SvgText } from '@/platform/SvgText';
import { LIGHT_GOLD, LIGHT_VIOLET, PALE_VIOLET } from '@/utils/colors';
import { getFormatedText } from '@/utils/richText';
import { responsiveWidth, width } from '@/utils/sizing';
import { ScratchCardView } from '../cards/ScratchCardView';
import { glitter, JACKPOT_BACKGROUND, NIGHT, rays } from '../pictures';

const BLINK_MS = 1000;

function BlinkingOffer({ text }: { text: string | null }) {
  const [isGold, setGold] = useState(true);
  const isSeen = useScreenFocus();
  useEffect(() => {
    // Without focus no timer starts. The cleanup stops a running one when the focus goes or the
    // component unmounts, and the text keeps the colour it had.
    if (!isSeen) return;
    // The updater function receives the current value, so the effect needn't depend on `isGold`
    // and the timer isn't restarted at each blink.
    const timer = setInterval(() => setGold((was) => !was), BLINK_MS);
    return () => clearInterval(timer);
  }, [isSeen]);
  return (
    <AppText role="heading" aria-level={1} font="demi" size={26} line={34} color={isGold ? LIGHT_GOLD : 'white'} align="center" style={styles.offer}>
      {getFormatedText(text)}
    </AppText>
  );
}

/** The reward's offer: a jackpot's as a blinking text above its picture, any other on its card. */
export function RewardHead({ card }: { card: RewardCard }) {
  const isGold = card.type === 'gold';
  // A card without a type, or with one that has no entry, gets the same colour twice and so a
  // plain dark head.
  const background = (card.type && BACKGROUNDS[card.type]) || ([NIGHT, NIGHT] as const);
  return (
    <View style={isGold && !!card.jackpot_image && styles.abovePicture}>
      <LinearGradient colors={background} style={styles.head}>
        <SvgText xml={card.type === 'light' ? BRIGHT_RAYS : RAYS} style={styles.background} />
        {isGold ? (
          <>
            <SvgText xml={DUST} style={styles.background} />
            <BlinkingOffer text={card.offer_text} />
          </>
        ) : (
          <View style={styles.card}>
            <ScratchCardView data={card} isDetails compWidth={responsiveWidth(68)} compHeight={responsiveWidth(62)} />
          </View>
        )}
      </LinearGradient>
      {isGold && <CachedImage uri={card.jackpot_image} fallback={null} bare contentFit="contain" style={styles.picture} />}
    </View>
  );
}

/**
 * Rounded once and used for both the head's style and the drawings, so that their heights agree.
 */
const HEIGHT = Math.round(responsiveWidth(85));
const PICTURE = responsiveWidth(40);
const BACKGROUNDS = { gold: JACKPOT_BACKGROUND, dark: [NIGHT, '#5051A9'], light: [PALE_VIOLET, LIGHT_VIOLET] } as const;
/**
 * Faint rays suit the dark heads, while the light one needs the stronger `BRIGHT_RAYS` for white
 * to show.
 */
const RAYS = rays(width, HEIGHT, 0.16);
const BRIGHT_RAYS = rays(width, HEIGHT, 0.7);
const DUST = glitter(width, HEIGHT, 140);

/**
 * `abovePicture` adds 8 units below the head, and the picture sits at the bottom of that space. Of
 * its 40 units, 32 therefore cover the head and 8 hang below. The negative margin takes 6 back, so
 * the content that follows moves down by just 2.
 */
const styles = StyleSheet.create({
  // The picture hangs over the head's edge.
  abovePicture: { paddingBottom: responsiveWidth(8), marginBottom: -responsiveWidth(6) },
  head: { height: HEIGHT, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  background: { position: 'absolute', top: 0 },
  offer: { marginBottom: responsiveWidth(8), paddingHorizontal: responsiveWidth(12) },
  card: { marginTop: responsiveWidth(6), borderRadius: 10, boxShadow: '0 6px 18px rgba(0, 0, 0, 0.3)' },
  picture: { position: 'absolute', right: responsiveWidth(3), bottom: 0, width: PICTURE, height: PICTURE, overflow: 'hidden', borderRadius: 16 },
});
