/*
 * Shows the coupon sheet, which merges the shopper's won coupons with the cart's offers and splits
 * the result into those that can be applied and those that can't. Tapped and typed codes both go
 * to the parent through `onSelect`; the sheet never decides whether a code is valid. What is
 * applied comes back as `currentCode`, and a refusal as `discountErrMsg`. The only state kept here
 * is the typed text, while `useRewardCoupons` loads the won coupons and tells whether they are
 * late.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import type { DiscountPayload } from '@/api/products';
import { AppText } from '@/components/AppText';
import { PressableFace } from '@/components/buttons';
import { NewHeader } from '@/components/headers';
import { InputBox } from '@/components/inputs';
import { Shimmer } from '@/components/spinners/Shimmer';
import { SvgImage } from '@/components/SvgImage';
import { ModalWindow } from '@/components/windows';
import { getOfferTagXml } from '@/icons/library/offers';
import { FieldScroll } from '@/platform/keyboard';
import type { CouponEntry } from '@/records/purchase';
import { MUTED, PAPER, PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { CouponCard } from './CouponCard';
import { useRewardCoupons } from './useRewardCoupons';

type CouponModalProps = {
  visible: boolean;
  onClose: () => void;
  /** Called with the code to apply; null or an empty code removes the coupon. The parent component checks the code and shows the result. */
  onSelect: (code: string | null, coupon?: CouponEntry | null) => void;
  /** The cart's offers. The backend has already decided which of them can be applied. */
  coupons?: CouponEntry[];
  /** The shop hasn't answered yet which offers there are, so an empty list doesn't mean that there are none. */
  awaitsOffers?: boolean;
  /** The cart's total without the coupon. */
  total?: number;
  /**
   * Compared with the coupons' names and the typed text to mark what is applied. The comparison is
   * case-sensitive.
   */
  currentCode?: string | null;
  discountErrMsg?: string;
  discountPayload?: DiscountPayload;
};

const report = (name: string, values: Record<string, unknown>) => sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], name, values);

/**
 * Puts `first` before `more` and drops from `more` what `first` already names. For WON and then
 * WON, SAVE the result is WON, SAVE, with the entry for WON taken from `first`. Neither input is
 * changed.
 */
const joined = (first: CouponEntry[], more: CouponEntry[]) => [...first, ...more.filter(({ name }) => !first.some((coupon) => coupon.name === name))];

/**
 * Holds the list's place while it isn't known yet what there is to show.
 */
export const CouponModalSkeleton = () => <Shimmer style={styles.skeleton} />;

type CodeFieldProps = { code: string; isApplied: boolean; error?: string; onChange: (code: string) => void; onApply: () => void };

/**
 * The keyboard's submit key does nothing while the field is empty, but the button still works
 * then: it sends an empty code, which removes the coupon.
 */
function CodeField({ code, isApplied, error, onChange, onApply }: CodeFieldProps) {
  const title = isApplied ? 'Applied' : 'Apply';
  return (
    <View style={styles.entry}>
      <InputBox
        testID="checkout_coupon_code_input"
        placeholder="Enter coupon code here"
        value={code}
        textChange={onChange}
        errorText={error}
        Styles={styles.grown}
        inputProps={{ autoCorrect: false, returnKeyType: 'done', onSubmitEditing: code ? onApply : undefined }}
      />
      <PressableFace testID="checkout_coupon_apply_button" label={title} onPress={onApply} style={[styles.apply, isApplied && styles.isApplied]}>
        <AppText font="demi" color={isApplied ? 'white' : 'black'}>
          {title}
        </AppText>
      </PressableFace>
    </View>
  );
}

const NoOffers = () => (
  <View style={styles.none}>
    <SvgImage svg={getOfferTagXml('grey')} width={56} height={56} />
    <AppText size={16} color={MUTED}>
      No Offers Available
    </AppText>
  </View>
);

/** "Apply Coupon": the shopper's own rewards and the cart's offers, and a field for any other code. */
export function CouponModal({
  visible,
  onClose,
  onSelect,
  coupons = [],
  awaitsOffers,
  total = 0,
  currentCode,
  discountErrMsg,
  discountPayload,
}: CouponModalProps) {
  // Kept outside the window's content, so the typed text outlasts closing and reopening for as
  // long as this component stays mounted.
  const [code, setCode] = useState('');
  // `won` is empty of value until the coupons have loaded, which differs from an empty list: the
  // first means wait, the second that the shopper has none.
  const { won, isLate } = useRewardCoupons(visible, coupons.length > 0, discountPayload);
  // The list waits for the won coupons, so that no button moves while the shopper taps it. If they take too long, they are added at its end.
  const all = isLate ? joined(coupons, won ?? []) : won ? joined(won, coupons) : [];

  // Spaces around the code are cut off before it is applied, as keyboards often add one after a
  // word. The sheet closes without waiting for the parent's check.
  const applyTyped = () => {
    onSelect(code.trim());
    onClose();
    report('ManualCouponAction', { name: code });
  };

  // Tapping the applied coupon removes it and leaves the sheet open, so that another can be
  // picked. Applying one closes the sheet.
  const choose = (coupon: CouponEntry) => {
    const isRemoval = coupon.name === currentCode;
    if (isRemoval) onSelect(null, null);
    else onSelect(coupon.name ?? '', coupon);
    // Ids that are absent are sent as null, so the event has the same fields for each coupon.
    report('CouponListAction', {
      name: coupon.name,
      action: isRemoval ? 'remove' : 'add',
      is_loyalty_coupon: coupon.is_exclusive ? 'yes' : 'no',
      reward_id: coupon.reward_id ?? null,
      reward_transaction_id: coupon.reward_usage_id ?? null,
    });
    if (!isRemoval) onClose();
  };

  // Called once for each heading. A coupon without `isEligible` counts as not eligible, so each
  // coupon lands in exactly one group, and the merged order is kept within it. An empty group
  // shows no heading.
  const group = (title: string, isEligible: boolean) => {
    const members = all.filter((coupon) => (coupon.isEligible === true) === isEligible);
    if (!members.length) return null;
    return (
      <View style={[styles.group, !isEligible && styles.ineligible]}>
        <AppText role="heading" font="demi" size={16}>
          {title}
        </AppText>
        {members.map((coupon, at) => (
          <CouponCard key={coupon.name || at} coupon={coupon} total={total} isApplied={coupon.name === currentCode} onPress={() => choose(coupon)} />
        ))}
      </View>
    );
  };

  // The area below the field has three states. With coupons it is the list. Without them, "No
  // Offers Available" needs both answers: `won` has loaded and `awaitsOffers` isn't set. If `won`
  // is an empty list but the offers are still awaited, the placeholder stays.
  return (
    <ModalWindow visible={visible} label="Apply Coupon" onClose={onClose} backdropColor="white">
      <SafeAreaView style={styles.grown}>
        <NewHeader page="CouponModal" titleText="Apply Coupon" showBack gobackCall={() => onClose()} />
        <CodeField code={code} isApplied={!!code && code.trim() === currentCode} error={discountErrMsg} onChange={setCode} onApply={applyTyped} />
        {all.length > 0 && (
          <FieldScroll clearance={0} keyboardDismissMode="on-drag" contentContainerStyle={styles.list}>
            <AppText size={11} color={MUTED} align="right" style={styles.terms}>
              *T&C apply
            </AppText>
            {group('Best Available Offers', true)}
            {group('Not Available', false)}
          </FieldScroll>
        )}
        {!all.length && (won && !awaitsOffers ? <NoOffers /> : <CouponModalSkeleton />)}
      </SafeAreaView>
    </ModalWindow>
  );
}

/**
 * Shared by the field, the terms and the groups, so that their edges line up.
 */
const SIDE = getDynamicWidth(20);

/**
 * `list` and `ineligible` both grow, so the grey background of the last group reaches the bottom
 * of the sheet even when there are few coupons.
 */
const styles = StyleSheet.create({
  grown: { flex: 1 },
  entry: { flexDirection: 'row', alignItems: 'flex-start', gap: 10, paddingHorizontal: SIDE, paddingVertical: getDynamicWidth(12) },
  apply: {
    width: '26%',
    height: responsiveWidth(10) + 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'black',
    borderRadius: 6,
  },
  isApplied: { backgroundColor: PINK, borderColor: PINK },
  list: { flexGrow: 1 },
  terms: { paddingHorizontal: SIDE },
  group: { gap: getDynamicWidth(18), paddingHorizontal: SIDE, paddingBottom: SIDE },
  ineligible: { flexGrow: 1, paddingTop: SIDE, backgroundColor: PAPER },
  none: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 14, paddingBottom: responsiveHeight(15) },
  skeleton: { alignSelf: 'center', width: responsiveWidth(90), height: responsiveHeight(25), marginTop: 10, borderRadius: 10 },
});
