/*
 * Draws a gift offer that is locked below a minimum amount, can be swiped from that amount on, and
 * shows as claimed after the swipe. The parent owns the claim through `offerUnlocked`, while the
 * amount is compared anew in each render. The two can therefore disagree when the cart shrinks,
 * and an effect then takes the claim back. The local `claims` counter serves only the celebration.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { CachedImage } from '@/components/pictures';
import { Shimmer } from '@/components/spinners/Shimmer';
import { CelebrationAnimation } from '@/icons/animations';
import { ArrowRightIcon } from '@/icons/features/cart';
import { Animation } from '@/platform/Animation';
import { DARK_GREEN, GREY, PINK, WINE } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import type { FreeGiftInfo } from '../cartExtras';
import { report } from '../lineReports';
import { HEIGHT, Slider } from './Slider';
import { useLater } from './useLater';

/**
 * Shared by the swipe text and the claimed text. They are never shown together, so the id stays
 * unique within the strip.
 */
const TRACK_ID = 'cart_page_free_gift_button_api_text';

function Claimed({ appliedText }: { appliedText: string }) {
  // "Added" shows first, then the offer's own text. The component is mounted only while the gift
  // is claimed, so a new claim starts with "Added" again.
  const isSettled = useLater(500);
  return (
    <AppText font="demi" color={DARK_GREEN} numberOfLines={1} testID={TRACK_ID}>
      {' '}
      {isSettled ? appliedText : 'Added'}
    </AppText>
  );
}

function Celebration() {
  return !useLater(2500) && <Animation source={CelebrationAnimation} autoPlay style={styles.celebration} />;
}

type FreeGiftProps = { offer: FreeGiftInfo; currentAmount: number; offerUnlocked: boolean; setOfferUnlocked: (isUnlocked: boolean) => void };

/** A free gift for carts above a minimum amount. The shopper swipes to add it. */
export function FreeGift({ offer, currentAmount, offerUnlocked, setOfferUnlocked }: FreeGiftProps) {
  // Counts the claims made since mounting. A gift that was claimed earlier leaves it at 0, so
  // returning to the cart plays no celebration.
  const [claims, setClaims] = useState(0);
  const isReached = currentAmount >= offer.min_amount;
  // Both amounts lose their decimals first, and the result is at least 1. A minimum of 999 and a
  // cart of 750.5 give 249. With 999.5 and 999.2 the difference is 0, and the lower limit keeps
  // the text from asking for Rs.0.
  const missing = Math.max(1, Math.trunc(offer.min_amount) - Math.trunc(currentAmount));

  // As an effect event this sees the latest `setOfferUnlocked` without being a dependency, so a
  // new function from the parent doesn't run the effect again.
  const lock = useEffectEvent(() => {
    report('CartOffer', { actionType: 'lock' });
    setOfferUnlocked(false);
  });
  // Turns false again once `lock` has cleared the claim, so one fall below the minimum gives one
  // "lock" report.
  const isLost = offerUnlocked && !isReached;
  useEffect(() => {
    if (isLost) lock();
  }, [isLost]);

  const claim = () => {
    // Without this check, another `onEnd` for a claimed gift would report it twice and restart the
    // celebration.
    if (offerUnlocked) return;
    report('CartOffer', { actionType: 'unlock' });
    setOfferUnlocked(true);
    setClaims(claims + 1);
  };

  // A claimed gift keeps the slider enabled, so that it can be swiped back. `onCancel` clears the
  // claim without a "lock" report, which is sent only when the amount is lost. The conditions of
  // the three texts exclude one another.
  return (
    <View style={styles.strip}>
      <View style={styles.gift}>
        <CachedImage uri={offer.image} style={styles.picture} />
        <View style={styles.words}>
          <AppText font="demi" size={16} line={20} testID="cart_page_free_gift_heading_text">
            {isReached ? 'Woohoo! You have\nunlocked an offer' : 'Offer Locked'}
          </AppText>
          <AppText size={13} color={GREY} testID="cart_page_free_gift_title_text">
            {offer.title}
          </AppText>
        </View>
      </View>
      <Slider
        label="Free gift"
        isAtEnd={offerUnlocked}
        disabled={!offerUnlocked && !isReached}
        onEnd={claim}
        onCancel={() => setOfferUnlocked(false)}>
        {offerUnlocked && <Claimed appliedText={offer.applied_text} />}
        {!offerUnlocked && isReached && (
          <>
            <AppText testID={TRACK_ID}>
              {' '}
              Swipe to{' '}
              <Span font="demi" color={PINK}>
                add free gift
              </Span>
            </AppText>
            <ArrowRightIcon width={12} height={12} />
          </>
        )}
        {!offerUnlocked && !isReached && (
          <AppText testID="cart_page_free_button_manual_text">
            Add{' '}
            <Span font="demi" color={WINE}>
              Rs.{missing}
            </Span>{' '}
            to unlock
          </AppText>
        )}
      </Slider>
      {claims > 0 && <Celebration key={claims} />}
    </View>
  );
}

/** As high as `FreeGift`, so that the lines don't move when it appears. */
export const FreeGiftPlaceholder = () => (
  <View style={styles.strip} testID="cart_free_gift_place">
    <Shimmer tone="pale" style={styles.picture} />
    <Shimmer tone="pale" style={styles.track} />
  </View>
);

/**
 * The celebration is positioned absolutely and starts above the strip, so it takes no room in the
 * layout. The strip's `zIndex` lets it be drawn over the neighbouring sections. `track` uses the
 * slider's `HEIGHT`, which keeps the placeholder in step with it.
 */
const styles = StyleSheet.create({
  strip: { zIndex: 1, gap: 12, padding: getDynamicWidth(16) },
  gift: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  picture: { width: responsiveWidth(18), height: responsiveWidth(18), borderRadius: 8 },
  track: { height: HEIGHT, borderRadius: HEIGHT },
  words: { flex: 1, gap: 4 },
  celebration: {
    position: 'absolute',
    top: -responsiveWidth(25),
    left: 0,
    width: responsiveWidth(100),
    height: responsiveWidth(100),
    pointerEvents: 'none',
  },
});
