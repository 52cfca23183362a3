/*
 * Shows an after-sell offer as a scratch card in a window of its own, in an older and a newer
 * version. Both fill CardScreen with a ScratchCardComponent, whose props come largely from cardOf,
 * and keep in state whether the card has been scratched. That state decides what the back button
 * does: it calls onClose before the scratch and onClaim afterwards. In the newer version it also
 * switches the headings, starts two timers and goes along with a new end time for the caller.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { AfterSellOffer } from '@/api/afterSell';
import { AppText } from '@/components/AppText';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { CachedImage } from '@/components/pictures';
import { Timer } from '@/components/timers';
import { ModalWindow } from '@/components/windows';
import { CARD_WIDTH, ScratchCardComponent } from '@/features/rewards/ScratchCardComponent';
import { CelebrationAnimation } from '@/icons/animations';
import { BackArrowIcon } from '@/icons/features/navigation';
import { getTimerClockSvg } from '@/icons/library/deliveryAndStores';
import { Animation } from '@/platform/Animation';
import { SvgText } from '@/platform/SvgText';
import { MIST } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { scratchedOfferEnd } from './afterSell';

/**
 * Both delays count from the scratch: the countdown appears after 500 ms, and the animation is
 * removed after 2000 ms, so they overlap for 1500 ms.
 */
const COUNTDOWN_AFTER_MS = 500;
const CELEBRATION_MS = 2000;
/**
 * Shared by the countdown and the headings' bottom padding, which keeps room for it. Change the
 * layout of both together.
 */
const STRIP_HEIGHT = responsiveWidth(10);

type ModalProps = {
  data: AfterSellOffer;
  /** Called when the offer is to be shown on the page: it was claimed, or the shopper went back after scratching the card. */
  onClaim: () => void;
  /**
   * Called when the shopper goes back before scratching, and in the newer version also when the
   * countdown ends. CardScreen hands it to the window too.
   */
  onClose: () => void;
};

type HeadingProps = { data: AfterSellOffer; kind: 'title' | 'subtitle'; isRevealed: boolean; line?: number };

function Heading({ data, kind, isRevealed, line }: HeadingProps) {
  // Builds the name of the offer's field: a revealed title gives 'scratch_card_scratched_title',
  // and its size is then read from 'scratch_card_scratched_title_font_size'. The const assertion
  // keeps the name a literal type, so that it can index the offer.
  const field = `scratch_card_${isRevealed ? 'scratched_' : ''}${kind}` as const;
  // A missing size becomes NaN and an empty one 0. Both are falsy, so a title falls back to 30 and
  // a subtitle to 22.
  const size = Number(data[`${field}_font_size`]) || (kind === 'title' ? 30 : 22);
  // The margin's field has no 'scratched' variant, so the distance above a heading stays the same
  // when the card is revealed.
  const style = { fontFamily: data[`${field}_font_family`] || 'demi', marginTop: responsiveWidth(Number(data[`${kind}_margin_top`]) || 2.5) };
  return (
    <AppText size={size} line={line ?? size + 4} color={data[`${field}_font_color`] || 'white'} align="center" style={style}>
      {data[field]}
    </AppText>
  );
}

type CardScreenProps = ModalProps & { isScratched: boolean; isRevealed?: boolean; titleLine: number; over?: ReactNode; children: ReactNode };

/**
 * The headings take 2 parts of the free height and the card 7. What is passed as over comes after
 * the page, so it is drawn above the card and the back button.
 */
function CardScreen({ data, onClaim, onClose, isScratched, isRevealed = false, titleLine, over, children }: CardScreenProps) {
  return (
    <ModalWindow visible label="Scratch card" onClose={onClose} backdropColor="rgba(0, 0, 0, 0.9)">
      <CachedImage uri={data.aftersell_bg} fallback={null} style={StyleSheet.absoluteFill} />
      <SafeAreaView style={styles.page}>
        <HeaderButton label="Back" onPress={isScratched ? onClaim : onClose} style={styles.back}>
          <BackArrowIcon clr="black" />
        </HeaderButton>
        <View style={styles.headings}>
          <Heading data={data} kind="title" isRevealed={isRevealed} line={titleLine} />
          <Heading data={data} kind="subtitle" isRevealed={isRevealed} />
        </View>
        <View style={styles.middle}>{children}</View>
      </SafeAreaView>
      {over}
    </ModalWindow>
  );
}

/**
 * Translates the offer's field names into the card's props for both versions, so that a renamed
 * field needs changing here once.
 */
const cardOf = (offer: AfterSellOffer) => ({
  imageSource: offer.scratch_card_image,
  offerText: offer.scratch_card_description,
  claimText: offer.claim_text || 'Tap to Claim',
  claimTextBgColor: offer.claim_text_bg_color,
  scratchedBg: offer.scratch_card_scratched_image,
});

/** The older version: scratching the card changes nothing around it. */
export function ScratchCardModal(props: ModalProps) {
  const [isScratched, setScratched] = useState(false);
  return (
    <CardScreen {...props} isScratched={isScratched} titleLine={38}>
      <ScratchCardComponent {...cardOf(props.data)} onClaim={props.onClaim} handleScratched={() => setScratched(true)} />
    </CardScreen>
  );
}

function Countdown({ data, onEnd }: { data: AfterSellOffer; onEnd: () => void }) {
  // The clock is drawn 6 larger than the timer's size: 24 beside the default of 18.
  const size = Number(data.timer_size) || 18;
  return (
    <View style={styles.countdown}>
      <AppText color="white" style={{ fontSize: Number(data.timer_font_size) || 16 }}>
        Coupon expires in
      </AppText>
      <Timer endTime={data.timeout} size={size} color="#EAFF00" timeoutReached={onEnd} />
      <SvgText xml={getTimerClockSvg()} width={size + 6} height={size + 6} />
    </View>
  );
}

/** The newer version: scratching the card starts an animation and the offer's time. */
export function NewAfterSellScratchCardModal({ handleTimerUpdate, ...props }: ModalProps & { handleTimerUpdate: (endTime: number) => void }) {
  const { data, onClaim, onClose } = props;
  const [isScratched, setScratched] = useState(false);
  const [isCounting, setCounting] = useState(false);
  const [hasCelebrated, setCelebrated] = useState(false);

  const scratch = () => {
    setScratched(true);
    // Set at once, so that an offer claimed before the countdown appears has its end too.
    handleTimerUpdate(scratchedOfferEnd(data, Date.now() + COUNTDOWN_AFTER_MS));
  };
  // Does nothing until the scratch. The cleanup clears both timers, so closing the window within
  // two seconds leaves none to set state afterwards.
  useEffect(() => {
    if (!isScratched) return;
    const timers = [setTimeout(() => setCounting(true), COUNTDOWN_AFTER_MS), setTimeout(() => setCelebrated(true), CELEBRATION_MS)];
    return () => timers.forEach(clearTimeout);
  }, [isScratched]);

  // The title's line height comes from the unscratched size even after the reveal, so switching
  // the text doesn't change it: without a size it is 30 + 5 = 35. Countdown stands before the
  // card, so the card is painted over the strip's lower edge.
  return (
    <CardScreen
      {...props}
      isScratched={isScratched}
      isRevealed={isScratched}
      titleLine={(Number(data.scratch_card_title_font_size) || 30) + 5}
      over={isScratched && !hasCelebrated && <Animation source={CelebrationAnimation} autoPlay resizeMode="cover" style={styles.celebration} />}>
      {isCounting && <Countdown data={data} onEnd={onClose} />}
      <ScratchCardComponent {...cardOf(data)} fullImage={data.scratched_comp_full_image} claimsAnywhere onClaim={onClaim} handleScratched={scratch} />
    </CardScreen>
  );
}

/**
 * The strip starts its own height above the card's area and reaches 20 below that area's top. Its
 * bottom padding of 20 keeps the words centred in the part above the card. The celebration lets
 * touches through, so the card can be used while it plays.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  back: {
    width: getDynamicWidth(42),
    height: getDynamicWidth(42),
    marginTop: 12,
    marginLeft: getDynamicWidth(20),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: MIST,
  },
  headings: { flex: 2, justifyContent: 'flex-end', paddingHorizontal: responsiveWidth(8), paddingBottom: STRIP_HEIGHT + 16 },
  middle: { flex: 7, alignItems: 'center' },
  // It also fills the space beside the card's round corners.
  countdown: {
    position: 'absolute',
    top: -STRIP_HEIGHT,
    width: CARD_WIDTH,
    height: STRIP_HEIGHT + 20,
    paddingBottom: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: '#D95781',
  },
  celebration: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', pointerEvents: 'none' },
});
