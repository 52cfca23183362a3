/*
 * Draws the steps of verifying a contact, while useVerification holds their state and the caller
 * holds the typed text. At first there is the input with "SEND OTP". Once `sent` is set, the
 * password boxes, "VERIFY OTP" and a delayed resend take the place of that button. Any edit of the
 * input clears `sent` and so returns to the first step. After success the input is locked and
 * shows a tick.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { GenericButton, PressableFace } from '@/components/buttons';
import { IsdModal } from '@/components/countries';
import { AnimatedInputBox } from '@/components/inputs';
import { Spinner } from '@/components/spinners/Spinner';
import { Timer } from '@/components/timers';
import { OtpComp } from '@/features/signin/OtpComp';
import { RingTickIcon } from '@/icons/features/marks';
import { ChevronDownIcon } from '@/icons/features/navigation';
import { EDGE, FAINT, GREEN, GREY, INK, LINE, PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { texts } from '@/utils/texts';
import { useVerification, type Contact } from './useVerification';

/** The dialling code is only shown; no request sends it. */
function DialCode() {
  // Kept in this component alone, so the choice is back at +91 when the row is mounted anew.
  const [code, setCode] = useState('+91');
  const [isOpen, setOpen] = useState(false);
  const choose = (chosen: string) => {
    setCode(chosen);
    setOpen(false);
  };
  return (
    <>
      <PressableFace label={`Dialling code, ${code}`} pressedLook="dim" onPress={() => setOpen(true)} style={styles.code}>
        <AppText size={16}>{code}</AppText>
        <ChevronDownIcon clr={FAINT} width={10} height={6} />
      </PressableFace>
      <IsdModal visible={isOpen} currentValue={code} onSelect={choose} onClose={() => setOpen(false)} />
    </>
  );
}

/**
 * Offers another password, but stays blocked until the timer reaches endTime.
 */
function Resend({ endTime, onPress }: { endTime: number; onPress: () => void }) {
  // Goes from false to true and never back. Each new password brings a new endTime, which is also
  // the key where this is used, so React mounts a fresh copy that is blocked again.
  const [isDue, setDue] = useState(false);
  return (
    <View style={styles.row}>
      <PressableFace blocked={!isDue} pressedLook="dim" hitSlop={12} onPress={onPress}>
        <AppText size={13} color={isDue ? 'black' : FAINT} style={styles.underlined}>
          RESEND OTP
        </AppText>
      </PressableFace>
      <Timer endTime={endTime} size={getDynamicWidth(13)} color={GREY} fontFamily="reg" timeoutReached={() => setDue(true)} />
    </View>
  );
}

/** A row that adds a phone number or an e-mail address to the profile, once it is verified by a one-time password. */
export function PhoneWithOtp(contact: Contact) {
  // The whole contact is handed on, so the hook and this row work on the same text, and `edit`
  // must be the way to change it: calling setPhone directly would leave an old password step open.
  const { sent, otp, setOtp, edit, isVerified, isSending, isVerifying, sendOtp, verifyOtp } = useVerification(contact);
  // A missing mode counts as a phone, which matches the default in useVerification.
  const isPhone = contact.mode !== 'email';
  // The keyboard's submit key sends a password only while none is out; afterwards it does nothing
  // here, and the password boxes submit to verifyOtp. They are keyed by endTime too, so they are
  // mounted anew for each password sent.
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        {isPhone && <DialCode />}
        <AnimatedInputBox
          placeholder={isPhone ? texts.editprofile_phone : texts.editprofile_email}
          value={contact.phone}
          activePlaceHolder={!!contact.phone}
          textChange={edit}
          isEditable={!isVerified && !isVerifying}
          maxLength={isPhone ? 12 : 100}
          keyboardType={isPhone ? 'numeric' : 'email-address'}
          inputProps={{ autoCorrect: false, onSubmitEditing: sent ? undefined : sendOtp }}
          trailing={isVerified && <RingTickIcon clr={GREEN} />}
          Styles={styles.box}
        />
        {!sent && (
          <PressableFace busy={isSending} pressedLook="dim" hitSlop={12} onPress={sendOtp} style={styles.row}>
            <AppText font="demi" size={13} color={PINK}>
              SEND OTP
            </AppText>
            {isSending && <Spinner size="small" color={PINK} />}
          </PressableFace>
        )}
      </View>
      {sent && (
        <>
          <AppText font="demi" size={13} style={styles.capitals}>
            Otp
          </AppText>
          <OtpComp key={sent.endTime} otp={otp} onChange={setOtp} onSubmit={verifyOtp} autoFocus />
          <GenericButton
            title="VERIFY OTP"
            onPress={verifyOtp}
            loading={isVerifying}
            disabled={isVerified}
            backgroundColor={isVerified ? EDGE : INK}
            textColor="white"
            borderRadius={6}
          />
          {!isVerified && <Resend key={sent.endTime} endTime={sent.endTime} onPress={sendOtp} />}
        </>
      )}
    </View>
  );
}

/**
 * `box` takes the width that the dialling code and the button leave over. `code` stretches to the
 * height of the row, although the row centres its other children.
 */
const styles = StyleSheet.create({
  block: { gap: responsiveWidth(2.5) },
  row: { flexDirection: 'row', alignItems: 'center', gap: responsiveWidth(2.5) },
  box: { flex: 1 },
  code: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 6,
    paddingHorizontal: responsiveWidth(2.5),
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 6,
  },
  capitals: { textTransform: 'uppercase' },
  underlined: { textDecorationLine: 'underline' },
});
