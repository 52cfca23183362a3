/*
 * Shows an offer in one of three stages: unlocked, for sale, or too expensive for the shopper's
 * coins. The stage is derived on each render from `isUnlocked`, the balance and the price, and
 * selects the text, the button and the animation. Pressing 'Unlock' runs `unlockOffer`; the sheet
 * stays open and moves to the unlocked stage when the parent passes `isUnlocked` as true. Opening
 * the target is a separate press, which closes the sheet first.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isUnanswered, messageOf } from '@/api/answers';
import { AppText, Span } from '@/components/AppText';
import { useAction } from '@/components/async';
import { GenericButton } from '@/components/buttons';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { AdaptiveImage } from '@/components/pictures';
import { SvgImage } from '@/components/SvgImage';
import { ModalWindow } from '@/components/windows';
import { CelebrationAnimation } from '@/icons/animations';
import { CloseIcon } from '@/icons/CloseIcon';
import { getRuvoCoinRatingXml } from '@/icons/library/coins';
import { getOfferDividerSvg } from '@/icons/library/offers';
import { openTarget } from '@/navigation/openTarget';
import { Animation } from '@/platform/Animation';
import { preloadPicture } from '@/platform/Picture';
import { useCoins } from '@/store/selectors';
import { GREEN, GREY, PALE_PINK, PINK, RED } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { showNativeAlert } from '@/utils/toast';
import { reportTarget } from '../openAndReport';
import type { Offer } from './offerTiles';
import { unlockOffer } from './unlockOffer';

type OfferUnlockModalProps = {
  visible: boolean;
  onClose: () => void;
  /**
   * The whole offer: the section's item together with its active state.
   */
  item: Offer;
  pageName: string;
  moeTitle: string;
  sectionIndex: number;
  isUnlocked: boolean;
  /** The tile's current picture. */
  picture?: string;
};

/**
 * Just for an error that `isUnanswered` accepts is its own message shown; others get the fixed
 * text.
 */
const showFailure = (error: unknown) => showNativeAlert(isUnanswered(error) ? messageOf(error) : 'Error unlocking offer');

const Unlocked = () => (
  <>
    <AppText role="heading" font="demi" size={22} color={GREEN} align="center">
      Congratulations!
    </AppText>
    <AppText size={16} color={GREY} align="center">
      You’ve unlocked this offer
    </AppText>
  </>
);

/**
 * `coins` is the price and not the balance, which stands in the chip at the top.
 */
const Price = ({ coins }: { coins: number }) => (
  <>
    <AppText role="heading" font="demi" size={20} align="center">
      Unlock This Offer Now!
    </AppText>
    <SvgImage svg={getOfferDividerSvg()} width={248} height={34} />
    <AppText font="demi" size={16} align="center">
      How to Unlock?
    </AppText>
    <AppText size={15} line={21} color={GREY} align="center">
      Use <Span font="bold">{coins} RUVO Coins</Span> to unlock this offer and shop.
    </AppText>
  </>
);

/**
 * Takes no props, as the missing amount isn't stated.
 */
const TooFew = () => (
  <>
    <AppText role="heading" font="demi" size={18} color={RED} align="center">
      You don’t have enough coins to unlock this offer.
    </AppText>
    <AppText size={16} color={GREY} align="center">
      Earn Coins on Every Order!
    </AppText>
  </>
);

/** Unlocks an offer for promotional coins, and then opens it. */
export function OfferUnlockModal(props: OfferUnlockModalProps) {
  const { visible, onClose, pageName, moeTitle, sectionIndex, isUnlocked, picture } = props;
  // `props.item` is the offer, while `item` from here on is the section's item inside it.
  const { item, activeState: state } = props.item;
  const balance = useCoins();
  // `unlock.isBusy` makes the button show its loading state while the request runs, and a failure
  // ends in `showFailure`.
  const unlock = useAction(() => unlockOffer(state), showFailure);
  // A missing or unreadable price counts as 0, so a balance of 0 is enough.
  const coins = Number(state.coinsRequired) || 0;
  // `isUnlocked` is tested first, because paying lowers the balance: with 120 coins and a price of
  // 100 the offer is for sale, and the 20 left afterwards must not make it too expensive. A
  // balance equal to the price is enough.
  const stage = isUnlocked ? 'unlocked' : balance >= coins ? 'forSale' : 'tooDear';
  // Loaded early, so that the picture is there when the offer is unlocked.
  useEffect(() => {
    // Offers that the shopper can't afford or already has are skipped, so no picture is fetched
    // without a use.
    if (stage === 'forSale' && state.unlockImage) preloadPicture(state.unlockImage);
  }, [stage, state.unlockImage]);

  // Handles the button in both stages other than `forSale`.
  const handleShopNow = () => {
    onClose();
    // When the coins are too few, the button also reads 'Shop Now' but does no more than close the
    // sheet. The same holds for an unlocked offer without a page to open.
    if (stage !== 'unlocked' || !state.pageToOpen) return;
    openTarget(state);
    const place = { page_name: pageName, section_title: moeTitle, section_index: sectionIndex };
    // The item may name its own analytics event; a missing or empty name falls back to the general
    // one. The place tells from which page and section the press came.
    reportTarget(item.additional_data?.eventName || 'DynamicItemClickFromModal', state, place);
  };

  // The close button, the window itself and 'Shop Now' share `onClose`, so the parent alone
  // decides when the sheet goes away.
  return (
    <ModalWindow visible={visible} label="Unlock this offer" onClose={onClose} animationType="slide" backdropColor="#00000080" style={styles.window}>
      <View style={styles.card}>
        {stage === 'unlocked' && <Animation source={CelebrationAnimation} autoPlay resizeMode="cover" style={styles.celebration} />}
        <View style={styles.top}>
          <View accessible accessibilityLabel={`${balance} RUVO Coins`} style={styles.chip}>
            <SvgImage svg={getRuvoCoinRatingXml()} width={21} height={21} />
            <AppText font="demi">{balance}</AppText>
          </View>
          <HeaderButton label="Close" hitSlop={12} onPress={onClose}>
            <CloseIcon clr="black" size={20} />
          </HeaderButton>
        </View>
        <ScrollView bounces={false} contentContainerStyle={styles.body}>
          {stage === 'tooDear' && (
            <AppText size={32} aria-hidden>
              😔
            </AppText>
          )}
          <View style={styles.picture}>
            <AdaptiveImage image={picture} ratio={item.aspect_ratio || undefined} width={responsiveWidth(30)} styles={styles.corners} />
          </View>
          {stage === 'unlocked' ? <Unlocked /> : stage === 'forSale' ? <Price coins={coins} /> : <TooFew />}
        </ScrollView>
        <GenericButton
          title={stage === 'forSale' ? 'Unlock' : 'Shop Now'}
          onPress={stage === 'forSale' ? () => unlock.run() : handleShopNow}
          loading={unlock.isBusy}
          backgroundColor={PINK}
          textColor="white"
          borderRadius={8}
        />
      </View>
    </ModalWindow>
  );
}

/**
 * Used as margin and as padding. The animation's width of 90 is the full 100 less this margin of 5
 * on both sides, so it spans the card.
 */
const SIDE = responsiveWidth(5);

/**
 * The card takes at most 80% of the height, and its middle part scrolls while the button stays in
 * view. `overflow: 'hidden'` cuts the animation off at the round corners, and its `pointerEvents:
 * 'none'` lets presses through to what it covers.
 */
const styles = StyleSheet.create({
  window: { justifyContent: 'center' },
  card: { maxHeight: '80%', marginHorizontal: SIDE, padding: SIDE, overflow: 'hidden', borderRadius: 16, backgroundColor: 'white' },
  celebration: { position: 'absolute', top: 0, left: 0, width: responsiveWidth(90), height: responsiveWidth(70), pointerEvents: 'none' },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 4,
    paddingLeft: 6,
    paddingRight: 12,
    borderWidth: 1,
    borderColor: PINK,
    borderRadius: 20,
    backgroundColor: PALE_PINK,
  },
  body: { alignItems: 'center', gap: 8, paddingTop: 8, paddingBottom: SIDE },
  picture: { marginBottom: 16, borderRadius: 10, boxShadow: '0 12px 14px -8px rgba(0, 0, 0, 0.35)' },
  corners: { borderRadius: 10 },
});
