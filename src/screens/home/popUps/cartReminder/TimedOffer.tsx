/*
 * Offers a coupon for a limited time, with a button that applies or removes it and a countdown
 * below. The offer is taken from the home statics once, at the first render, and is dropped from
 * the state when the countdown ends. Whether it is applied, what it saves and whether it is
 * changing come from the parent, which also does the work when the button is pressed.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Spinner } from '@/components/spinners/Spinner';
import { SvgImage } from '@/components/SvgImage';
import { Timer } from '@/components/timers/Timer';
import { HomeStaticsData } from '@/config/homeStatics';
import { getRedTimerSvg } from '@/icons/library/deliveryAndStores';
import { DARK_GREEN, GREY, PALE_PINK, PINK, RED, SOFT_PINK } from '@/utils/colors';
import { rupees } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';

/** The server's coupon. Its time starts now. */
function takeOffer() {
  // Read when the component mounts; statics that change later don't alter an offer already on
  // show.
  const offer = HomeStaticsData.fetch().cart_items_coupon_data;
  // The value of expire is a duration in milliseconds: 300000 ends the offer five minutes from
  // now. A missing, zero or negative one means no offer. Number() matters if it arrives as text,
  // since + would then join the digits instead of adding them.
  return offer && offer.expire > 0 ? { ...offer, endTime: Date.now() + Number(offer.expire) } : null;
}

type TimedOfferProps = {
  isApplied: boolean;
  /** What the coupon takes off the bill. */
  saved?: number;
  isBusy: boolean;
  /**
   * Gets the same code for applying and for removing; the receiver tells them apart by its own
   * state.
   */
  onToggle: (code: string) => void;
};

/** The coupon that comes with the reminder. It disappears when its time is up, but if applied it stays on the bill. */
export function TimedOffer({ isApplied, saved = 0, isBusy, onToggle }: TimedOfferProps) {
  // The function itself is passed, not its result, so a re-render doesn't restart the clock.
  // Mounting again does.
  const [offer, setOffer] = useState(takeOffer);
  if (!offer) return null;
  // An applied coupon that has taken nothing off yet keeps the subtitle, though the button already
  // says Remove.
  const hasSaved = isApplied && saved > 0;
  // Also the button's aria-label, so the button keeps its name while the spinner replaces the
  // text.
  const action = isApplied ? 'Remove' : 'Apply';
  return (
    <View style={styles.offer}>
      <View style={styles.top}>
        <View style={styles.words}>
          <AppText font="demi" size={18}>
            {offer.title}
          </AppText>
          <AppText size={13} color={hasSaved ? DARK_GREEN : GREY}>
            {hasSaved ? `Congratulations you have saved ${rupees(saved)}` : offer.sub_title}
          </AppText>
        </View>
        <Pressable role="button" aria-label={action} disabled={isBusy} onPress={() => onToggle(offer.coupon_code)} style={styles.button}>
          {isBusy ? (
            <Spinner size="small" color={PINK} />
          ) : (
            <AppText font="demi" color={PINK}>
              {action}
            </AppText>
          )}
        </Pressable>
      </View>
      <View style={styles.time}>
        <SvgImage svg={getRedTimerSvg()} width={16} height={16} />
        <AppText size={13} color={GREY}>
          Coupon expires in
        </AppText>
        <Timer endTime={offer.endTime} size={getDynamicWidth(14)} color={RED} timeoutReached={() => setOffer(null)} />
      </View>
    </View>
  );
}

/**
 * The button's minWidth and fixed height keep it steady when Apply, Remove and the spinner take
 * turns. The offer's hidden overflow clips the tinted time strip to the rounded corners.
 */
const styles = StyleSheet.create({
  offer: { marginHorizontal: getDynamicWidth(16), marginBottom: 16, borderWidth: 1, borderColor: SOFT_PINK, borderRadius: 10, overflow: 'hidden' },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  words: { flex: 1, gap: 2 },
  button: {
    minWidth: getDynamicWidth(88),
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: PINK,
    borderRadius: 6,
  },
  time: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 14, paddingVertical: 8, backgroundColor: PALE_PINK },
});
