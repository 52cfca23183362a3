/*
 * Draws the block in which the shopper types a card: number, expiry, CVV and name. The text isn't
 * held here but in `choice`: each field shows its part of `cardInfo` through `CARD_FIELDS` and
 * sends each edit back through `setCardInfo`. The header and the folding come from
 * `PaymentAccordion`, with the props that the list passes on.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { InputBox } from '@/components/inputs/InputBox';
import { GREY, LINE } from '@/utils/colors';
import { useHeld } from '@/utils/holder';
import type { PaymentChoice } from '../choice';
import { CARD_FIELDS } from './cardFields';
import { PaymentAccordion, type BlockProps } from './PaymentAccordion';
import { list } from './styles';

type CardFieldProps = ComponentProps<typeof InputBox> & { choice: PaymentChoice; field: keyof typeof CARD_FIELDS };

/** Keeps the keyboard's dictionary and the system's autofill from learning the card. */
const UNREMEMBERED = { autoCorrect: false, spellCheck: false, importantForAutofill: 'no' } as const;

function CardField({ choice, field, ...input }: CardFieldProps) {
  // `shown` turns the stored card into the field's text, and `typed` turns the text into what
  // `setCardInfo` takes, so the two must fit each other.
  const { shown, typed } = CARD_FIELDS[field];
  const value = useHeld(choice, ({ cardInfo }) => shown(cardInfo));
  // The order of the props matters: `keyboardType` stands before `input`, so the name field can
  // replace the number pad, while those after it can't be overridden.
  return (
    <InputBox
      keyboardType="number-pad"
      {...input}
      value={value}
      textChange={(text) => choice.setCardInfo(typed(text))}
      innerViewStyle={styles.borderless}
      inputProps={UNREMEMBERED}
    />
  );
}

export function CardsComp({ choice, ...block }: BlockProps & { choice: PaymentChoice }) {
  // The expiry allows five characters, as in "12/30": four digits and the slash.
  return (
    <PaymentAccordion {...block} title="Cards">
      <AppText font="demi" size={13} color={GREY}>
        Add Card Detail
      </AppText>
      <View style={list.card}>
        <CardField choice={choice} field="number" placeholder="Card Number" maxLength={19} />
        <View style={styles.middle}>
          <CardField choice={choice} field="expiry" placeholder="MM/YY" maxLength={5} Styles={styles.half} />
          <View style={styles.divider} />
          <CardField choice={choice} field="cvv" placeholder="CVV" maxLength={4} secureTextEntry Styles={styles.half} />
        </View>
        <CardField choice={choice} field="name" placeholder="Holder Name" keyboardType="default" autoCapitalize="words" />
      </View>
    </PaymentAccordion>
  );
}

const styles = StyleSheet.create({
  borderless: { minHeight: 48, borderWidth: 0, backgroundColor: 'transparent' },
  middle: { flexDirection: 'row', borderTopWidth: 1, borderBottomWidth: 1, borderColor: LINE },
  half: { flex: 1 },
  divider: { width: 1, backgroundColor: LINE },
});
