/*
 * Shows a reward card in a window above the current screen and follows it from unscratched to
 * scratched. `ScratchCardLoyalty` draws the card and reports back through `onOpen`, `handleCopy`
 * and `onClaim`; this component holds the state and decides what surrounds the card. The ways out
 * differ in what they tell the parent: going back says whether the card was kept, a locked card
 * calls `hideModal`, and claiming is left to the parent.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { TRY_AGAIN } from '@/api/answers';
import { TransButton } from '@/components/buttons';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { SvgImage } from '@/components/SvgImage';
import { ModalWindow } from '@/components/windows';
import { CelebrationAnimation } from '@/icons/animations';
import { BackArrowIcon } from '@/icons/features/navigation';
import { getCancelBlackSvgXml } from '@/icons/library/controls';
import { useGo } from '@/navigation/go';
import { Animation } from '@/platform/Animation';
import { clipboard } from '@/platform/clipboard';
import { MIST } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { showNativeAlert } from '@/utils/toast';
import { openRewardTarget } from './claim';
import type { RewardCard } from './rewardCard';
import { ScratchCardLoyalty } from './ScratchCardLoyalty';

type LoyaltyScratchCardModalProps = {
  visible?: boolean;
  data: RewardCard | null;
  /** Called before a scratched card that is still locked opens its own page. */
  hideModal: () => void;
  /** Called when the shopper uses the reward. Coins are in the wallet by then. */
  onClaim: () => void;
  /** `isKept`: the card wasn't scratched, and stays in the list of rewards. */
  onClose: (isKept?: boolean) => void;
  /** Opened from the list of rewards, to which it goes back. */
  isLoyaltyScreen?: boolean;
  /** The screen that opened it. */
  pageName?: string;
};

const CELEBRATION_MS = 2000;

function ScratchCardContainer({
  data,
  hideModal,
  onClaim,
  onClose,
  isLoyaltyScreen = false,
}: Omit<LoyaltyScratchCardModalProps, 'data'> & { data: RewardCard }) {
  const go = useGo();
  // `data` sets only the starting value. The window unmounts when it is hidden, so the next
  // opening reads `data.scratched` afresh and forgets a copied coupon.
  const [isScratched, setScratched] = useState(data.scratched === true);
  const [isCelebrating, setCelebrating] = useState(false);
  const [couponCopied, setCouponCopied] = useState(false);
  // From the list of rewards, the titles and the back button stay throughout. Elsewhere they give
  // way, once the card is scratched, to a close button and "Explore More Rewards".
  const hasTitles = !isScratched || isLoyaltyScreen;

  // The cleanup stops the timer if the window closes before the celebration has ended, so no state
  // is set after that.
  useEffect(() => {
    if (!isCelebrating) return;
    const timer = setTimeout(() => setCelebrating(false), CELEBRATION_MS);
    return () => clearTimeout(timer);
  }, [isCelebrating]);

  // A locked card leads to its own page instead of being revealed: it returns before
  // `setScratched`, so it gets no celebration either. `hideModal` comes first, so that the parent
  // is told to take the window away before the other page opens.
  const open = () => {
    if (data.locked) {
      hideModal();
      openRewardTarget(data);
      return;
    }
    setScratched(true);
    setCelebrating(true);
  };
  // The button says "copied" only after the clipboard has accepted the code. A failure shows a
  // message and leaves the button as it was. Either way the rejection of `clipboard.set` ends
  // here.
  const handleCopy = (code: string) =>
    clipboard.set(code).then(
      () => {
        showNativeAlert('Coupon copied successfully');
        setCouponCopied(true);
      },
      () => showNativeAlert(TRY_AGAIN),
    );
  // Offered only for a scratched card, so `onClose` gets no `isKept`; with it, `EarnedReward`
  // would announce that the card was added to the rewards.
  const exploreMore = () => {
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'ExploreMoreRewardsClick', {});
    onClose();
    go.to('LoyaltyScreen');
  };

  // Shared by the back button, the close button and the window itself. An unscratched card passes
  // true, a scratched one false.
  const goBack = () => onClose(!isScratched);

  // The celebration comes last in its section, so it is painted over the card and the button.
  return (
    <ModalWindow visible label="Scratch card" onClose={goBack} backdropColor="rgba(0, 0, 0, 0.8)">
      <SafeAreaView style={styles.page}>
        <View style={styles.top}>
          {hasTitles ? (
            <>
              <HeaderButton label="Back" onPress={goBack} style={styles.back}>
                <BackArrowIcon clr="black" />
              </HeaderButton>
              <Text role="heading" aria-level={2} style={styles.title}>
                {data.congrats_title}
              </Text>
              <Text style={styles.subtitle}>{data.congrats_subtitle}</Text>
            </>
          ) : (
            <HeaderButton label="Close" onPress={goBack} style={styles.close}>
              <SvgImage svg={getCancelBlackSvgXml()} width={30} height={30} />
            </HeaderButton>
          )}
        </View>
        <View style={styles.middle}>
          <ScratchCardLoyalty
            data={data}
            isScratched={isScratched}
            couponCopied={couponCopied}
            handleCopy={handleCopy}
            onOpen={open}
            onClaim={onClaim}
          />
          {!hasTitles && (
            <TransButton
              title="Explore More Rewards"
              onPress={exploreMore}
              isBorder
              borderRadius={8}
              width={responsiveWidth(70)}
              marginTop={getDynamicHeight(24)}
              paddingVertical={getDynamicHeight(12)}
            />
          )}
          {isCelebrating && <Animation source={CelebrationAnimation} autoPlay style={styles.celebration} />}
        </View>
      </SafeAreaView>
    </ModalWindow>
  );
}

/** A reward that was just won, as a card to scratch above the current screen. */
export const LoyaltyScratchCardModal = ({ visible = false, data, ...handlers }: LoyaltyScratchCardModalProps) =>
  visible && data && <ScratchCardContainer {...handlers} data={data} />;

/**
 * The top part takes a quarter of the height and the card's part the rest. The back button is
 * positioned absolutely so that it doesn't push the titles. The celebration ignores touches, so
 * the card below it can still be used.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  top: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: 6, paddingBottom: getDynamicHeight(16) },
  back: {
    position: 'absolute',
    top: getDynamicHeight(12),
    left: getDynamicWidth(20),
    width: getDynamicWidth(42),
    height: getDynamicWidth(42),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: MIST,
  },
  title: { fontFamily: 'demi', fontSize: getDynamicWidth(26), textAlign: 'center', color: 'white' },
  subtitle: { fontFamily: 'reg', fontSize: getDynamicWidth(20), textAlign: 'center', color: 'white' },
  middle: { flex: 3, alignItems: 'center' },
  close: { alignSelf: 'flex-end', marginRight: responsiveWidth(15) },
  celebration: { position: 'absolute', top: 0, width: '100%', height: responsiveWidth(90), pointerEvents: 'none' },
});
