/*
 * Draws a single coupon as a card whose colours, button and explanation follow from two facts:
 * whether the coupon is eligible and whether it is applied. It holds no state and makes no
 * decision about the coupon; a press is handed to the parent through `onPress`. A countdown is
 * laid over the card's edge if the remote configuration allows it and the offer has an end time.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { PressableFace } from '@/components/buttons';
import { NewTimer } from '@/components/timers';
import { useRemoteConfig } from '@/config/remoteConfig';
import { LinearGradient } from '@/platform/LinearGradient';
import type { CouponEntry } from '@/records/purchase';
import { CHARCOAL, FAINT, GREY, MIST, PALE_PINK, PINK, RED, SOFT_PINK } from '@/utils/colors';
import { getFormatedText } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';
import { getEligibleText } from './couponRules';
import { ExclusiveLabel } from './ExclusiveLabel';

/**
 * `total` serves only the text that explains why a coupon isn't eligible. `isApplied` comes from
 * the parent, so the card changes once the parent passes a new value.
 */
type CouponCardProps = { coupon: CouponEntry; total: number; isApplied: boolean; onPress: () => void };

/**
 * Each pair is the start and end of a diagonal gradient. The ineligible pair repeats one colour
 * and so looks flat.
 */
const BACKGROUNDS = { applied: [PALE_PINK, SOFT_PINK], eligible: ['white', PALE_PINK], ineligible: [MIST, MIST] } as const;

/** One coupon of the sheet: what it gives, why it can't be applied, its code and its button. */
export function CouponCard({ coupon, total, isApplied, onPress }: CouponCardProps) {
  const { name, isEligible = false } = coupon;
  // Zero stands for no timer. A missing end time becomes NaN, which also fails the `endTime > 0`
  // test below, so neither case needs a check of its own.
  const endTime = useRemoteConfig().show_offer_timer_coupon_Modal === 'yes' ? Number(coupon.offer_end_time) : 0;
  // The word is both the visible text and the start of the button's label, so for a coupon named
  // SAVE the label is "Apply SAVE" or "Remove SAVE".
  const action = isApplied ? 'Remove' : 'Apply';
  // Eligibility is tested first: a coupon that is applied but no longer eligible gets the grey
  // background, though its border and its button's text still show it as applied.
  const background = BACKGROUNDS[!isEligible ? 'ineligible' : isApplied ? 'applied' : 'eligible'];
  return (
    <View>
      <LinearGradient colors={background} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={[styles.card, isApplied && styles.applied]}>
        {coupon.is_exclusive && <ExclusiveLabel type={coupon.type} />}
        <AppText line={24} color={GREY}>
          <AppText font="demi" size={18}>
            {coupon.new_info_text}
          </AppText>{' '}
          {getFormatedText(coupon.new_info_description)}
        </AppText>
        {!isEligible && (
          <AppText size={13} color={RED}>
            {getEligibleText(coupon, total)}
          </AppText>
        )}
        <View style={styles.foot}>
          <View style={styles.code}>
            <AppText font="demi" color={isEligible ? 'black' : GREY}>
              {name}
            </AppText>
          </View>
          <PressableFace
            label={`${action} ${name}`}
            blocked={!isEligible}
            onPress={onPress}
            style={[styles.button, isApplied ? styles.remove : { backgroundColor: isEligible ? PINK : FAINT }]}>
            <AppText font="demi" color={isApplied ? 'black' : 'white'}>
              {action}
            </AppText>
          </PressableFace>
        </View>
      </LinearGradient>
      {endTime > 0 && (
        <View style={styles.timer}>
          <NewTimer endTime={endTime} />
        </View>
      )}
    </View>
  );
}

/**
 * The negative `top` lifts the timer over the card's upper edge. It is positioned against the
 * outer view, beside the gradient and not inside it, so it takes no room in the card's column.
 */
const styles = StyleSheet.create({
  card: { gap: getDynamicWidth(6), padding: getDynamicWidth(16), borderWidth: 1, borderColor: FAINT, borderRadius: 10 },
  applied: { borderWidth: 1.2, borderColor: CHARCOAL },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, marginTop: getDynamicWidth(6) },
  code: { flexShrink: 1, paddingHorizontal: 12, paddingVertical: 7, borderWidth: 1, borderStyle: 'dotted', borderColor: GREY, borderRadius: 4 },
  button: { width: '28%', minHeight: getDynamicWidth(36), alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
  remove: { backgroundColor: 'white', borderWidth: 1, borderStyle: 'dashed', borderColor: 'black' },
  timer: { position: 'absolute', top: -getDynamicWidth(13), left: getDynamicWidth(12) },
});
