/*
 * Draws the recharge box and ties three hooks together: `useAmount` for the sum, `usePan` for the
 * PAN and `useRecharge` for the payment. A preset or typed digits set the amount, which decides
 * whether the PAN block shows and which unfinished payment the paid note refers to. A press on the
 * button hands amount and PAN to `useRecharge`, which checks them and then pays or opens the
 * payment sheet. The sheet, the failure dialog and the scratch card below the box are driven by
 * what that hook returns.
 */
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { GenericButton } from '@/components/buttons';
import { InputBox } from '@/components/inputs';
import { useCtaStyle } from '@/config/ctaStatics';
import { InAppPaymentModal, PaymentFailed, usePaidFor } from '@/features/payments';
import { EarnedReward } from '@/features/rewards/EarnedReward';
import { needsPan } from '@/features/wallet/rechargeRules';
import { rechargeKey } from '@/features/wallet/recharges';
import { EDGE, GREY, LINE, MUTED, PINK } from '@/utils/colors';
import { getGradientColors } from '@/utils/lists';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { PaidNote } from '../parts/PaidNote';
import { OfferTexts, Segments } from './OfferTexts';
import { PanBlock, usePan } from './PanBlock';
import { PRESETS } from './rules';
import { useAmount } from './useAmount';
import { useRecharge, type OnRecharged } from './useRecharge';

/**
 * The title is also part of the test id, so a new label changes the id: 2500 gives
 * `wallet_predefined_prices_₹ 2500`, and "Other" keeps its padding spaces there.
 */
const PriceComp = ({ title, isActive, onPress }: { title: string; isActive: boolean; onPress: () => void }) => (
  <Pressable
    role="radio"
    aria-checked={isActive}
    testID={`wallet_predefined_prices_${title}`}
    onPress={onPress}
    style={[styles.price, isActive && styles.active]}>
    <AppText font="demi" color="black" numberOfLines={1}>
      {title}
    </AppText>
  </Pressable>
);

function PayButton({ isBusy, onPress }: { isBusy: boolean; onPress: () => void }) {
  // The look comes from the configuration and may be absent, as a whole or in part; the colours
  // and the font size then fall back to pink, white and 16.
  const look = useCtaStyle('pay_and_add');
  return (
    <GenericButton
      testID="wallet_pay_and_add_action"
      title="Pay and Add"
      gradientColors={getGradientColors(look?.linearGradient, PINK)}
      start={look?.start}
      end={look?.end}
      ctaImage={look?.ctaImage}
      textColor={look?.fontColor ?? 'white'}
      customTextStyles={{ fontSize: getDynamicWidth(look?.fontSize ?? 16) }}
      borderRadius={6}
      loading={isBusy}
      onPress={onPress}
    />
  );
}

/** The box that adds money to the cash wallet. */
export function PayAndAddComp({ onSubmit }: { onSubmit?: OnRecharged }) {
  // `preset` starts as null, so no choice is marked, `text` is empty and `amount` is 0. Choosing
  // 2500 puts "2500" in the input and makes the amount 2500; typing there moves the choice to
  // "Other".
  const { preset, text, amount, cashback, choose, type } = useAmount();
  const pan = usePan();
  const { isBusy, handlePayAndAdd, sheet, failure, reward } = useRecharge(onSubmit);
  // Looked up by amount, so the note comes and goes as the shopper changes the sum. It is hidden
  // while a payment runs.
  const paid = usePaidFor(rechargeKey(amount));

  const pay = () => {
    Keyboard.dismiss();
    // The PAN goes along whatever the amount, even if a smaller sum has hidden its block.
    // `rechargeFault` looks at it only when the amount needs one, so a half-typed number doesn't
    // stop a recharge of 2500.
    handlePayAndAdd({ amount, pan_link: pan.photo.link, pan_number: pan.number });
  };

  return (
    <View style={styles.block}>
      <View style={styles.box}>
        <OfferTexts />
        <View role="radiogroup" accessibilityLabel="Amount" style={styles.prices}>
          {PRESETS.map((each) => (
            <PriceComp key={each} title={each === 'Other' ? '  Other  ' : `₹ ${each}`} isActive={each === preset} onPress={() => choose(each)} />
          ))}
        </View>
        <InputBox testID="wallet_custom_price_input" keyboardType="numeric" placeholder="Enter your amount here" value={text} textChange={type} />
        {/* Keeps its height while the cashback loads, so that the button doesn't jump with each digit. */}
        {!!text && (
          <AppText line={20} style={styles.cashback}>
            <Segments segments={cashback.map((segment) => ({ ...segment?.style, text: segment?.text }))} />
          </AppText>
        )}
        {needsPan(amount) && <PanBlock pan={pan} />}
        <AppText size={12} color={MUTED}>
          Recharge using UPI, Debit/Credit Cards, Wallets, Netbanking
        </AppText>
        {!!paid && !isBusy && <PaidNote amount={amount} />}
        <PayButton isBusy={isBusy} onPress={pay} />
      </View>
      <View style={styles.notes}>
        <AppText font="demi">Please note:</AppText>
        <AppText size={12} color={GREY}>
          1. RUVO Cash cannot be transferred into any bank account.
        </AppText>
        <AppText size={12} color={GREY}>
          2. RUVO Cash cannot be used to purchase coins.
        </AppText>
      </View>
      <InAppPaymentModal {...sheet} />
      {failure && <PaymentFailed {...failure} />}
      <EarnedReward {...reward} pageName="WalletSummary" />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginHorizontal: responsiveWidth(5) },
  box: { gap: responsiveWidth(3), padding: responsiveWidth(3.5), borderWidth: 1, borderColor: LINE, borderRadius: 10 },
  prices: { flexDirection: 'row', gap: responsiveWidth(2) },
  price: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: EDGE, borderRadius: 6 },
  active: { borderColor: PINK },
  cashback: { minHeight: getDynamicWidth(20) },
  notes: { gap: 4, marginVertical: responsiveWidth(3.5) },
});
