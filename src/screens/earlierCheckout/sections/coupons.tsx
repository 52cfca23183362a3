/*
 * Lets the shopper pick or type a discount code, in a box on the page with its own modal or in a
 * full-height sheet. Both components take the list of coupons from the same hook and hand the
 * chosen code to the parent's `onPress`. Neither judges a code: the outcome comes back through
 * props, as the description of what is applied or as an error message.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { dataOf } from '@/api/answers';
import { ProductApi } from '@/api/products';
import { AppText } from '@/components/AppText';
import { useLoaded } from '@/components/async/useLoaded';
import { GenericButton, TransButton } from '@/components/buttons';
import { Title } from '@/components/choices/Title';
import { SimpleHeader } from '@/components/headers';
import { ValueableInputBox } from '@/components/inputs';
import { Spinner } from '@/components/spinners/Spinner';
import { BottomSheet } from '@/components/windows';
import { CouponModal } from '@/features/cart/CouponModal';
import { getOfferTagXml } from '@/icons/library/offers';
import { GREY, INK, LINE, PINK, RED } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { AppliedLine, card, OfferCard } from './OfferCard';

/** The coupons to choose from. If they can't be loaded, a code can still be typed. */
const useCoupons = () => useLoaded('coupons', () => dataOf(ProductApi.displayCoupons())).data?.coupons ?? [];

type CouponProps = {
  /** Describes the applied code; empty if none is applied. */
  discountText?: string;
  /**
   * May be null or lack a code; the modal then gets an empty string as its current code.
   */
  discountCodes?: { code?: string } | null;
  discountErrMsg?: string;
  /**
   * While true, a spinner takes the place of the applied line, so its removal link can't be
   * pressed during a check.
   */
  loading?: boolean;
  total?: number;
  showModal?: boolean;
  openModal?: () => void;
  closeModal?: () => void;
  /**
   * `Coupon` calls this only with a non-empty code; an empty choice goes to `removeDiscount`.
   */
  onPress: (code: string) => void;
  removeDiscount?: () => void;
};

export function Coupon({
  discountText = '',
  discountCodes,
  discountErrMsg,
  loading,
  total = 0,
  showModal = false,
  openModal,
  closeModal,
  onPress,
  removeDiscount,
}: CouponProps) {
  // An empty list until the answer arrives, so the modal can be rendered at once.
  const coupons = useCoupons();
  // The modal reports both choices through one callback: a code is applied, while null or an empty
  // string removes the present one. Without a `removeDiscount` handler, the latter does nothing.
  const applyCoupon = (code: string | null) => (code ? onPress(code) : removeDiscount?.());
  return (
    <>
      <CouponModal
        visible={showModal}
        onClose={() => closeModal?.()}
        coupons={coupons}
        total={total}
        currentCode={discountCodes?.code ?? ''}
        discountErrMsg={discountErrMsg}
        onSelect={applyCoupon}
      />
      <Title title="2. Promotions" />
      <OfferCard
        testID="checkout_coupon_button"
        icon={getOfferTagXml()}
        title={discountText ? 'DISCOUNT APPLIED' : 'APPLY COUPON'}
        isApplied={!!discountText}
        onPress={openModal}>
        {loading ? (
          <Spinner size="small" color={PINK} style={styles.checking} />
        ) : (
          !!discountText && <AppliedLine text={discountText} action="Remove Code" onRemove={removeDiscount} />
        )}
      </OfferCard>
    </>
  );
}

type DiscountCodeModalProps = { modalVisible: boolean; close: () => void; onPress: (code: string) => void; discountErrMsg?: string };

export function DiscountCodeModal({ modalVisible, close, onPress, discountErrMsg }: DiscountCodeModalProps) {
  // Lives as long as this component is mounted. Hiding the sheet through `modalVisible` doesn't
  // clear it, so the last code is still there when the sheet opens again.
  const [code, setCode] = useState('');
  const coupons = useCoupons();
  // Builds the press handler for one coupon. The name is passed to `onPress` directly because
  // `code` still holds the old value until the next render; `setCode` only makes the field show
  // what was picked.
  const pick = (name: string) => () => {
    setCode(name);
    onPress(name);
  };
  // The list keeps taps "handled" so that, with the keyboard open, the first tap on a coupon
  // already reaches its button instead of merely closing the keyboard.
  return (
    <BottomSheet visible={modalVisible} label="Discount Code" onClose={close} style={styles.sheet}>
      <SimpleHeader title="Discount Code" showClose close={close} />
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <ValueableInputBox title="Discount Code" placeholder="Discount Code" autoCapitalize="characters" value={code} textChange={setCode} />
        {!!discountErrMsg && <AppText color={RED}>{discountErrMsg}</AppText>}
        {coupons.map(({ name = '', info_text, info_description }) => (
          <View key={name} style={styles.coupon}>
            <View style={card.row}>
              <Pressable role="button" onPress={pick(name)} style={card.grown}>
                <AppText font="demi" size={16}>
                  {name}
                </AppText>
              </Pressable>
              <TransButton
                title="Apply"
                isBorder
                colorFlavor={INK}
                borderRadius={6}
                width={getDynamicWidth(90)}
                containerStyle={styles.apply}
                onPress={pick(name)}
              />
            </View>
            <AppText>{info_text}</AppText>
            <AppText size={12} color={GREY}>
              {info_description}
            </AppText>
          </View>
        ))}
      </ScrollView>
      <GenericButton
        title="Apply"
        textColor="white"
        backgroundColor={INK}
        borderRadius={6}
        customStyles={styles.content}
        onPress={() => onPress(code)}
      />
    </BottomSheet>
  );
}

/**
 * `content` spaces both the scrolled list and the button at the bottom, so a change to it moves
 * both.
 */
const styles = StyleSheet.create({
  checking: { paddingBottom: getDynamicWidth(14) },
  sheet: { height: '100%' },
  content: { gap: getDynamicWidth(12), paddingHorizontal: getDynamicWidth(20), paddingVertical: getDynamicWidth(12) },
  apply: { marginBottom: 0 },
  coupon: { gap: 4, paddingBottom: getDynamicWidth(12), borderBottomWidth: 1, borderBottomColor: LINE },
});
