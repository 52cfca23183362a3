/*
 * Shows the applied gift cards as numbered, read-only blocks and, below them, either a form for
 * the next card or a link that opens this form. The state of the form lives in useGiftCardEntry:
 * its code, pin and setters go to the input fields, and checkGiftBalance is run by the button or
 * by the keyboard's submit key. The same hook supplies the props of the sheet that asks for the
 * amount, which is rendered inside this window so that it can open over it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { PressableFace } from '@/components/buttons';
import { FormPage } from '@/components/forms';
import { NewHeader } from '@/components/headers';
import { InputBox } from '@/components/inputs';
import { Spinner } from '@/components/spinners/Spinner';
import { ModalWindow } from '@/components/windows';
import { useCtaStyle } from '@/config/ctaStatics';
import { DustbinIcon } from '@/icons/features/navigation';
import type { AppliedGiftCard } from '@/records/purchase';
import { GREEN, MIST, MUTED, PINK, RED } from '@/utils/colors';
import { getGradientColors } from '@/utils/lists';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { GiftRedeemModal } from './GiftRedeemModal';
import { NUMBER_LENGTH, PIN_LENGTH, useGiftCardEntry, type GiftCardCart } from './useGiftCardEntry';

/**
 * The whole props object is handed to useGiftCardEntry, so the cart's part of this type must match
 * what that hook expects.
 */
type GiftCardModalProps = GiftCardCart & {
  visible: boolean;
  /** No card can be redeemed yet. */
  isWaiting?: boolean;
  onClose: () => void;
  /**
   * Gets the code of the card, which also serves as the React key of its block, so two applied
   * cards must not share a code.
   */
  onDelete: (code: string) => void;
};

/**
 * The setters are optional because their presence decides whether a field can be edited. The form
 * passes both, an applied card passes neither.
 */
type CardFieldsProps = { code: string; pin: string; setCode?: (code: string) => void; setPin?: (pin: string) => void; onSubmit?: () => void };

/** Read-only without the setters. */
const CardFields = ({ code, pin, setCode, setPin, onSubmit }: CardFieldsProps) => (
  <>
    <InputBox
      title="Enter Gift Card Number"
      placeholder="Eg: 123456789"
      maxLength={NUMBER_LENGTH}
      value={code}
      textChange={setCode}
      isEditable={!!setCode}
    />
    <InputBox
      title="Enter Pin"
      placeholder="Eg: 123456789"
      maxLength={PIN_LENGTH}
      secureTextEntry
      value={pin}
      textChange={setPin}
      isEditable={!!setPin}
      inputProps={{ autoCorrect: false, onSubmitEditing: onSubmit }}
    />
  </>
);

/**
 * The place counts from 1. With two applied cards the form is headed "3. Gift Card".
 */
const CardTitle = ({ place }: { place: number }) => <AppText role="heading" font="demi" size={16}>{`${place}. Gift Card`}</AppText>;

/**
 * Reuses the form's fields without setters, so the number and the masked pin can't be changed. To
 * correct a card, the shopper has to remove it and enter it again.
 */
function AppliedCard({ card, place, onDelete }: { card: AppliedGiftCard; place: number; onDelete: () => void }) {
  return (
    <View style={styles.applied}>
      <View style={styles.head}>
        <CardTitle place={place} />
        <AppText font="demi" size={13} color={GREEN} style={styles.amount}>{`₹${card.amount} REDEEMED`}</AppText>
        <Pressable role="button" aria-label={`Remove gift card ${place}`} hitSlop={12} onPress={onDelete}>
          <DustbinIcon clr={RED} width={20} height={20} />
        </Pressable>
      </View>
      <CardFields code={card.code} pin={card.pin} />
    </View>
  );
}

function RedeemButton({ isBusy, onPress }: { isBusy: boolean; onPress: () => void }) {
  // The look may be missing, hence the optional chaining and a fallback for the title, gradient,
  // font size and font colour.
  const look = useCtaStyle('gift_card_redeem_now');
  // With || an empty title also becomes "Redeem Now". The label needs this text as well, because a
  // spinner replaces the visible title while the button is busy.
  const title = look?.title || 'Redeem Now';
  return (
    <PressableFace
      label={title}
      busy={isBusy}
      onPress={onPress}
      ctaImage={look?.ctaImage}
      gradientColors={getGradientColors(look?.linearGradient, PINK)}
      start={look?.start}
      end={look?.end}
      outerStyle={styles.start}
      style={styles.redeem}>
      {isBusy ? (
        <Spinner size="small" color="black" />
      ) : (
        <AppText font="demi" size={look?.fontSize || 14} color={look?.fontColor || 'white'}>
          {title}
        </AppText>
      )}
    </PressableFace>
  );
}

/** The gift cards that are applied to the cart, and a form for another one. */
export function GiftCardModal(props: GiftCardModalProps) {
  const { visible, isWaiting = false, onClose, appliedCards, onDelete } = props;
  // What remains after the named values is spread into CardFields, so a value that the hook newly
  // returns ends up there too unless it is taken out here.
  const { checkGiftBalance, showsForm, showForm, amountSheet, ...fields } = useGiftCardEntry(props);
  const redeem = () => {
    // The keyboard's submit key calls this function without going through the button, so the
    // button's busy state alone would not hold back a check while isWaiting is true.
    if (!isWaiting) checkGiftBalance.run();
  };
  const header = (
    <NewHeader
      page="GiftCardModal"
      titleText="Apply RUVO Gift Card"
      showBack
      showWish
      showCart
      borderBottomColor="white"
      gobackCall={() => onClose()}
    />
  );
  return (
    <ModalWindow visible={visible} label="Apply RUVO Gift Card" onClose={onClose} backdropColor="white">
      <FormPage header={header}>
        {appliedCards.map((card, at) => (
          <AppliedCard key={card.code} card={card} place={at + 1} onDelete={() => onDelete(card.code)} />
        ))}
        {showsForm && (
          <>
            <CardTitle place={appliedCards.length + 1} />
            <CardFields {...fields} onSubmit={redeem} />
            <RedeemButton isBusy={isWaiting || checkGiftBalance.isBusy} onPress={redeem} />
          </>
        )}
        <AppText size={11} color={MUTED} align="right">
          T&C Apply
        </AppText>
        {!showsForm && (
          <Pressable role="button" hitSlop={12} onPress={showForm} style={styles.start}>
            <AppText font="demi" color={PINK} style={styles.link}>
              + Redeem more gift cards
            </AppText>
          </Pressable>
        )}
      </FormPage>
      <GiftRedeemModal {...amountSheet} />
    </ModalWindow>
  );
}

/**
 * The amount takes the free width of its row, which pushes the dustbin to the right edge. Without
 * alignSelf, the button and the link would stretch across the page.
 */
const styles = StyleSheet.create({
  applied: { gap: responsiveWidth(4), paddingBottom: responsiveWidth(5), borderBottomWidth: 2, borderBottomColor: MIST },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  amount: { flex: 1 },
  start: { alignSelf: 'flex-start' },
  redeem: { width: responsiveWidth(30), height: getDynamicWidth(42), alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
  link: { textDecorationLine: 'underline' },
});
