/*
 * Draws a reward card in two forms: a pressable one for lists and a large, still one for the
 * reward's own page. `ScratchCardView` works out once whether the card is covered, then places
 * `Cover` or `Offer` on top and, for an uncovered card, a strip below. The colours and ornaments
 * follow the card's type, with gold standing for a jackpot. It keeps no state: scratching and
 * claiming happen in the callers, and the card changes when new `data` comes in.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Spinner } from '@/components/spinners/Spinner';
import { SvgImage } from '@/components/SvgImage';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { coverOf, paper, sparkles } from '@/features/rewards/scratchCards';
import { getForwardArrowWhiteXml, getForwardArrowXml } from '@/icons/library/controls';
import { getDotClaimNowXml, getDotInfoSvgXml, getStarClaimNowXml, getStarInfoSvgXml } from '@/icons/library/membership';
import { svgText } from '@/icons/picture';
import { solid } from '@/icons/shapes';
import { LinearGradient } from '@/platform/LinearGradient';
import { SvgText } from '@/platform/SvgText';
import { LIGHT_GOLD, LIGHT_VIOLET, PALE_VIOLET, VIOLET } from '@/utils/colors';
import { getFormatedText } from '@/utils/richText';
import { responsiveWidth } from '@/utils/sizing';
import { glitter, JACKPOT_BACKGROUND } from '../pictures';

type ScratchCardViewProps = {
  data: RewardCard;
  /**
   * Without sizes the card takes `WIDTH` and `HEIGHT`, the measures used in the lists.
   */
  compWidth?: number;
  compHeight?: number;
  /** The large card on the reward's own page, which can't be pressed. */
  isDetails?: boolean;
  /**
   * Called by a press on the upper part, whether it shows the cover or the offer.
   */
  onItemPress?: () => void;
  /** Called by a press on the strip under the offer. */
  onClaim?: () => void;
  /** Coins are being claimed. */
  promoLoader?: boolean;
};

/**
 * `width` and `height` are those of the whole card, rounded to whole numbers for the drawings.
 * They aren't the size of the part alone.
 */
type PartProps = { data: RewardCard; width: number; height: number; isDetails: boolean };

/**
 * The sparkles are drawn at the size of the whole card, which a cover does fill, since no strip
 * stands below it. The invitation to scratch is left out of the large form.
 */
function Cover({ data, width, height, isDetails }: PartProps) {
  const { colors, inkColor } = coverOf(data.type);
  return (
    <LinearGradient colors={colors} style={styles.cover}>
      <SvgText xml={svgText({ width, height, body: solid(sparkles(width, height), inkColor) })} style={styles.background} />
      {!isDetails && (
        <AppText font="demi" size={13} align="center" style={styles.ribbon}>
          Tap to scratch
        </AppText>
      )}
    </LinearGradient>
  );
}

function Offer({ data, width, height, isDetails }: PartProps) {
  const isGold = data.type === 'gold';
  // Applies to ordinary offers only; a jackpot's text is light gold in both forms.
  const color = isDetails ? '#2A2B8F' : VIOLET;
  // The gold glitter covers only the top 30% of the card's height, for example 60 of 200, while
  // the paper pattern is made for all of it. A jackpot is framed in both forms, other offers only
  // in lists. `!!` makes a boolean of the discount text, as React Native allows bare strings only
  // inside a text element.
  return (
    <LinearGradient
      colors={isGold ? JACKPOT_BACKGROUND : ['white', PALE_VIOLET]}
      style={[styles.offer, isGold ? styles.goldFrame : !isDetails && styles.frame]}>
      <SvgText xml={isGold ? glitter(width, Math.round(height * 0.3), 40) : paper(width, height)} style={styles.background} />
      <AppText font={isGold ? 'demi' : 'reg'} size={isDetails ? 28 : 16} color={isGold ? LIGHT_GOLD : color} align="center">
        {getFormatedText(data.offer_text)}
      </AppText>
      {!isGold && !!data.bogo_text && (
        <AppText size={isDetails ? 16 : 13} color={VIOLET} align="center">
          {`${isDetails ? '*Maximum Savings of Rs.' : '*Max discount '}${data.bogo_text}`}
        </AppText>
      )}
    </LinearGradient>
  );
}

/**
 * Fills the strip of the large card, where there are no words to claim by.
 */
const Ornaments = () => (
  <>
    <SvgImage svg={getStarInfoSvgXml()} width={26} height={24} style={[styles.upperLeft, styles.turned]} />
    <SvgImage svg={getStarInfoSvgXml()} width={26} height={24} style={[styles.bottom, styles.turned]} />
    <SvgImage svg={getDotInfoSvgXml()} width={15} height={15} style={styles.upperRight} />
  </>
);

function ClaimWords({ data: { type, claim_text }, isBusy }: { data: RewardCard; isBusy: boolean }) {
  const isDark = type === 'dark';
  // Text of 20 characters still counts as short. From 21 on it gets a smaller font and loses the
  // star and the dot, which would otherwise crowd it. `claim_text` has to be a string, as its
  // length is read unchecked.
  const isLong = claim_text.length > 20;
  // The spinner takes the arrow's place, so the strip holds the same number of items while a claim
  // is running.
  return (
    <>
      {type !== 'gold' && !isLong && (
        <>
          <SvgImage svg={getStarClaimNowXml()} width={18} height={18} style={[styles.upperLeft, styles.upsideDown]} />
          <SvgImage svg={getDotClaimNowXml()} width={8} height={8} style={styles.upperRight} />
        </>
      )}
      <AppText font="demi" size={isLong ? 12 : 14} color={isDark ? 'white' : 'black'} maxFontSizeMultiplier={1.1}>
        {claim_text}
      </AppText>
      {isBusy ? (
        <Spinner size="small" color="black" />
      ) : (
        <SvgImage svg={(isDark ? getForwardArrowWhiteXml : getForwardArrowXml)()} width={12} height={12} />
      )}
    </>
  );
}

/** A reward's card. It shows a cover until it is scratched, then the offer above a strip. A jackpot has no cover. */
export function ScratchCardView(props: ScratchCardViewProps) {
  const { data, compWidth = WIDTH, compHeight = HEIGHT, isDetails = false, onItemPress, onClaim, promoLoader = false } = props;
  const part = { data, width: Math.round(compWidth), height: Math.round(compHeight), isDetails };
  // Only an explicit true uncovers a card, so a missing `scratched` counts as not yet scratched.
  // Gold is uncovered whatever that field says.
  const isCovered = data.scratched !== true && data.type !== 'gold';
  // A card without a type gets the light strip, and a type that `STRIPS` doesn't list falls back
  // to the same colour.
  const strip = [styles.strip, { backgroundColor: STRIPS[data.type ?? 'light'] ?? LIGHT_VIOLET }];
  const top = isCovered ? <Cover {...part} /> : <Offer {...part} />;
  const size = { width: part.width, height: part.height };
  // Nothing here is pressable, so `onItemPress`, `onClaim` and `promoLoader` have no effect in the
  // large form.
  if (isDetails) {
    return (
      <View style={[styles.card, size]}>
        {top}
        {!isCovered && (
          <View style={strip}>
            <Ornaments />
          </View>
        )}
      </View>
    );
  }
  // The two areas are siblings, so a press on the strip doesn't also count as a press on the card.
  // The strip is absent while the card is covered, which means `onClaim` can't be called before
  // scratching.
  return (
    <View testID="reward_card" style={[styles.card, styles.listed, size]}>
      <Pressable role="button" onPress={onItemPress} style={({ pressed }) => [styles.top, pressed && styles.pressed]}>
        {top}
      </Pressable>
      {!isCovered && (
        <Pressable
          role="button"
          aria-busy={promoLoader}
          disabled={promoLoader}
          onPress={onClaim}
          style={({ pressed }) => [strip, pressed && styles.pressed]}>
          <ClaimWords data={data} isBusy={promoLoader} />
        </Pressable>
      )}
    </View>
  );
}

const WIDTH = responsiveWidth(41);
const HEIGHT = responsiveWidth(50);
/**
 * Shared by the card and the upper corners of the offer, so that the offer's border follows the
 * curve at which the card clips its content. It must be defined before `styles`.
 */
const RADIUS = 10;
const STRIPS = { dark: VIOLET, light: LIGHT_VIOLET, gold: LIGHT_GOLD };

/**
 * The upper part and the strip share the height 5 to 1: a card 240 high gives them 200 and 40.
 * Without a strip the upper part takes it all. Both frames leave out the bottom border, where the
 * strip joins on.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: RADIUS },
  listed: { marginBottom: responsiveWidth(4) },
  top: { flex: 5 },
  pressed: { opacity: 0.85 },
  background: { position: 'absolute', top: 0, left: 0 },
  cover: { flex: 5, justifyContent: 'flex-end' },
  ribbon: { marginBottom: responsiveWidth(6), paddingVertical: 5, backgroundColor: 'white' },
  offer: {
    flex: 5,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    overflow: 'hidden',
    padding: responsiveWidth(3),
    borderTopLeftRadius: RADIUS,
    borderTopRightRadius: RADIUS,
  },
  frame: { borderWidth: 0.8, borderBottomWidth: 0, borderColor: LIGHT_VIOLET },
  goldFrame: { borderWidth: 2, borderBottomWidth: 0, borderColor: LIGHT_GOLD },
  strip: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  upperLeft: { position: 'absolute', top: 1, left: '3%' },
  upperRight: { position: 'absolute', top: 4, right: '5%' },
  bottom: { position: 'absolute', bottom: 2, left: '45%' },
  turned: { transform: [{ rotate: '90deg' }] },
  upsideDown: { transform: [{ rotate: '180deg' }] },
});
