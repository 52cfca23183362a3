/*
 * Shows a reward's offer, coupon code and claim button under a cover that is scratched off.
 * Scratch progress goes from the cover into `scratch`, which records the card at the threshold and
 * tells the parent; the cover disappears only when the parent passes `isScratched` as true. The
 * claim button then credits unlocked coins, or goes straight to `onClaim` for other rewards. The
 * sizes, colours and drawings are worked out once when the module loads and shared by all cards.
 */
import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { messageOf, Refusal } from '@/api/answers';
import { useAction } from '@/components/async/useAction';
import { Spinner } from '@/components/spinners/Spinner';
import { SvgImage } from '@/components/SvgImage';
import { getForwardArrowWhiteXml, getForwardArrowXml } from '@/icons/library/controls';
import { getDotClaimNowXml, getStarClaimNowXml } from '@/icons/library/membership';
import { LinearGradient } from '@/platform/LinearGradient';
import { ScratchLayer } from '@/platform/ScratchLayer';
import { SvgText } from '@/platform/SvgText';
import { GREY, INK, LIGHT_GOLD, LIGHT_VIOLET, PALE_ORANGE, PALE_VIOLET, VIOLET } from '@/utils/colors';
import { getFormatedText } from '@/utils/format';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { showNativeAlert } from '@/utils/toast';
import { claimCoins, getClaimText, recordScratch } from './claim';
import { CouponCodeComponent } from './CouponCodeComponent';
import type { RewardCard } from './rewardCard';
import { coverOf, SCRATCHED_PERCENT, paper, sparkles } from './scratchCards';

type ScratchCardLoyaltyProps = {
  data: RewardCard;
  /**
   * Owned by the parent: it removes the cover and enables the claim button, so `onOpen` has to
   * lead to true here.
   */
  isScratched: boolean;
  couponCopied: boolean;
  handleCopy: (code: string) => void;
  /** Called once, when enough of the cover is scratched off. */
  onOpen: () => void;
  /**
   * Called after coins are credited, or at once for locked and non-coin rewards. It is skipped
   * after a refusal or once the card is gone.
   */
  onClaim: () => void;
};

/** The reward, under a cover that can be scratched off. */
export function ScratchCardLoyalty({ data, isScratched, couponCopied, handleCopy, onOpen, onClaim }: ScratchCardLoyaltyProps) {
  // Starts as true for a card that was scratched earlier. A ref changes at once, while the prop
  // changes only with the next render, so a second progress report in between can't record the
  // card twice.
  const isOpened = useRef(isScratched);
  const isShown = useRef(false);
  // Set in the effect and not only as a first value, so it becomes true again if React runs the
  // cleanup and the effect once more.
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);
  // A card without a type, such as one parsed from a type outside the known three, takes the
  // `other` colours.
  const look = LOOKS[data.type ?? 'other'];
  // A locked reward shows no code. Coins may have no `navigation` at all, and an empty result
  // leaves out the coupon block.
  const code = data.locked ? null : data.navigation?.pageData.coupon_code;

  const scratch = (percent: number) => {
    if (percent < SCRATCHED_PERCENT || isOpened.current) return;
    isOpened.current = true;
    // Recorded before `onOpen` enables the button: `recordScratch` queues its request without
    // waiting, and `claimCoins` waits for that queue, so the shop hears of the scratch before the
    // claim.
    recordScratch(data);
    onOpen();
  };
  const { run: claim, isBusy: isClaiming } = useAction(
    async () => {
      // `promo_coin` is the parsed form of the shop's `promo_coins`. Locked coins skip the credit
      // and go on to `onClaim`.
      if (data.reward_type === 'promo_coin' && !data.locked) {
        const { success, message } = await claimCoins(data);
        // A refusal arrives as a normal answer, so it is thrown to skip the success alert and
        // `onClaim`.
        if (!success) throw new Refusal(message);
        showNativeAlert(message || 'Reward added successfully');
      }
      // The shopper may have closed the card meanwhile.
      if (isShown.current) onClaim();
    },
    (error) => showNativeAlert(messageOf(error)),
  );

  return (
    <View style={styles.card}>
      <LinearGradient colors={['#FFFFFF', look.box]} style={styles.face}>
        <SvgText xml={PAPER} width={WIDTH} height={HEIGHT} style={styles.paper} />
        <Text style={styles.offer}>{getFormatedText(data.offer_text ?? '')}</Text>
        {!!code && (
          <CouponCodeComponent
            instant
            couponCode={code}
            couponCopied={couponCopied}
            onPress={() => handleCopy(code)}
            copyButtonColor={look.copy}
            copyTextColor={look.copyText}
            backgroundColor={look.box}
          />
        )}
        <Text style={styles.terms}>*T&C apply</Text>
      </LinearGradient>
      <Pressable
        role="button"
        aria-busy={isClaiming}
        disabled={isClaiming || !isScratched}
        onPress={() => claim()}
        style={({ pressed }) => [styles.claim, { backgroundColor: look.bar }, pressed && styles.pressed]}>
        <SvgImage svg={getStarClaimNowXml()} width={14} height={14} style={styles.leftStar} />
        <SvgImage svg={getStarClaimNowXml()} width={10} height={10} style={styles.rightStar} />
        <SvgImage svg={getDotClaimNowXml()} width={6} height={6} style={styles.dot} />
        <Text style={[styles.claimText, { color: look.text }]}>{getClaimText(data)}</Text>
        {isClaiming ? (
          <Spinner size="small" color={look.text} />
        ) : (
          <SvgImage svg={(data.type === 'dark' ? getForwardArrowWhiteXml : getForwardArrowXml)()} width={14} height={14} />
        )}
      </Pressable>
      {!isScratched && (
        <ScratchLayer
          {...coverOf(data.type)}
          width={WIDTH}
          height={HEIGHT}
          ink={SPARKLES}
          label="Scratch the card"
          onScratch={scratch}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

/**
 * Both sizes must stay above the drawings and styles, which read them while the module loads. The
 * component may stand higher up, as it reads them only when it renders.
 */
const WIDTH = Math.round(responsiveWidth(70));
const HEIGHT = Math.round(responsiveWidth(80));

/**
 * The keys are the card types that `parseRewardObject` gives, plus `other` for null; a jackpot,
 * for example, arrives here as `gold`. `bar` colours the claim strip and `box` both the end of the
 * gradient and the coupon's background.
 */
const LOOKS = {
  gold: { bar: LIGHT_GOLD, box: PALE_ORANGE, copy: '#ECCF9D', copyText: 'black', text: '#4A4B81' },
  dark: { bar: VIOLET, box: PALE_VIOLET, copy: '#6769C9', copyText: '#FFFFFF', text: '#FFFFFF' },
  light: { bar: LIGHT_VIOLET, box: PALE_VIOLET, copy: LIGHT_VIOLET, copyText: 'black', text: '#4A4B81' },
  other: { bar: LIGHT_VIOLET, box: PALE_VIOLET, copy: '#7966A9', copyText: 'black', text: '#4A4B81' },
};

const SPARKLES = sparkles(WIDTH, HEIGHT);

const PAPER = paper(WIDTH, HEIGHT);

/**
 * `face` and `claim` share the height 85 to 15, so a card 320 high gets a strip of 48.
 */
const styles = StyleSheet.create({
  card: { width: WIDTH, height: HEIGHT, overflow: 'hidden', borderRadius: 16, backgroundColor: 'white' },
  face: { flex: 85, alignItems: 'center', justifyContent: 'center', gap: getDynamicWidth(18), paddingHorizontal: getDynamicWidth(20) },
  paper: { position: 'absolute', top: 0, left: 0 },
  offer: { fontFamily: 'reg', fontSize: getDynamicWidth(26), lineHeight: getDynamicWidth(34), textAlign: 'center', color: INK },
  terms: { position: 'absolute', right: 12, bottom: 8, fontFamily: 'reg', fontSize: getDynamicWidth(10), color: GREY },
  claim: { flex: 15, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  pressed: { opacity: 0.85 },
  claimText: { fontFamily: 'demi', fontSize: getDynamicWidth(16) },
  leftStar: { position: 'absolute', left: 18, top: 8 },
  rightStar: { position: 'absolute', right: 22, bottom: 8 },
  dot: { position: 'absolute', left: 42, bottom: 10 },
});
