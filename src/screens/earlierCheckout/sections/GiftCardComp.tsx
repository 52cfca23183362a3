/*
 * Lets the shopper enter a gift card, look up its balance and hand that to the parent. One button
 * serves both steps: it checks until a positive balance is known for the typed number and PIN, and
 * then redeems. This component holds the input and the last answer, while the parent decides
 * through `applied` whether the card counts. Nothing is charged here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TRY_AGAIN } from '@/api/answers';
import { AppText } from '@/components/AppText';
import { useAction } from '@/components/async';
import { GenericButton } from '@/components/buttons';
import { hidesCaret, InputBox } from '@/components/inputs';
import { constants } from '@/config/constants';
import { fetchBalance, faultOf } from '@/features/cart/useGiftCardEntry';
import { getGiftCardTagXml } from '@/icons/library/walletsAndGifts';
import { animateNextLayout } from '@/platform/motion';
import { INK, MIST } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';
import { localTime } from '../giftCards';
import { AppliedLine, card, OfferCard } from './OfferCard';

/**
 * With `maxApplicableAmount` left out the limit is 0, so no positive balance can be applied.
 */
type GiftCardCompProps = { onApply?: (balance: number) => void; applied?: boolean; onRemove?: () => void; maxApplicableAmount?: number };

/** Checks one gift card and applies its whole balance. */
export function GiftCardComp({ onApply, applied = false, onRemove, maxApplicableAmount = 0 }: GiftCardCompProps) {
  const [isOpen, setOpen] = useState(false);
  const [code, setCode] = useState('');
  const [pin, setPin] = useState('');
  // The answer is a number if the balance was found, or a message to show in its place. It is
  // stored with the number and PIN it was asked for.
  const [checked, setChecked] = useState<{ code: string; pin: string; answer: number | string }>();
  // The balance belongs to the card that was checked. If another number or PIN is typed, it no longer counts.
  const answer = checked?.code === code && checked.pin === pin ? checked.answer : 0;
  // Cut to whole rupees, so 250.75 applies as 250. A message counts as 0, and so does a balance
  // below one rupee, which leaves the button on checking.
  const balance = typeof answer === 'number' ? Math.trunc(answer) : 0;

  const enquiry = useAction(
    async () => {
      // Faults that can be found on the device are shown without sending a request.
      const fault = faultOf(code, pin, []);
      if (fault) return showAlert(fault);
      // `code` and `pin` are those of the moment the button was pressed. If the shopper types on
      // while waiting, the answer stays tied to the old input and is not shown for the new one.
      setChecked({ code, pin, answer: await fetchBalance(code, pin, localTime(), 'Invalid Gift Card Code') });
    },
    () => showAlert(TRY_AGAIN),
  );
  // A balance equal to the limit is accepted: with a limit of 500, 500 is applied and 501 is
  // refused. The card is never applied in part.
  const redeem = () => (balance > maxApplicableAmount ? showAlert('Oops! Gift card amount is greater than total') : onApply?.(balance));
  const toggle = () => {
    // Must come before the state change, since it animates the layout that follows.
    animateNextLayout();
    setOpen(!isOpen);
  };
  // Shared by both inputs, which are tinted once a usable balance is known.
  const field = { keyboardType: 'number-pad', caretHidden: hidesCaret, innerViewStyle: balance > 0 && styles.known } as const;

  return (
    <OfferCard
      testID="checkout_gift_card_button"
      icon={getGiftCardTagXml()}
      title={applied ? 'GIFT CARD REDEEMED' : 'REDEEM RUVO GIFTS CARD'}
      isApplied={applied}
      isOpen={isOpen}
      onPress={toggle}>
      {applied && <AppliedLine text={`Applied Value : ₹${balance}`} action="Remove Gift Card" onRemove={onRemove} />}
      {isOpen && !applied && (
        <View style={styles.form}>
          <InputBox {...field} placeholder="Enter Gift Card Number" value={code} textChange={setCode} />
          <View style={card.row}>
            <InputBox {...field} placeholder="Enter PIN" value={pin} textChange={setPin} Styles={card.grown} />
            <GenericButton
              testID="gift_card_action_button"
              title={balance ? 'Redeem Now' : 'Check Balance'}
              textColor="white"
              backgroundColor={INK}
              borderRadius={6}
              customStyles={card.grown}
              loading={enquiry.isBusy}
              onPress={balance ? redeem : () => enquiry.run()}
            />
          </View>
          {!!answer && (
            <AppText color={typeof answer === 'string' ? constants.errorRed : 'black'}>
              {typeof answer === 'string' ? answer : `Available Balance:  ₹${answer}`}
            </AppText>
          )}
        </View>
      )}
    </OfferCard>
  );
}

const styles = StyleSheet.create({
  form: { gap: getDynamicWidth(8), paddingBottom: getDynamicWidth(14) },
  known: { backgroundColor: MIST },
});
