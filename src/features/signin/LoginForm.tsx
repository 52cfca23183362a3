/*
 * Builds the sign-in form from a contact field, a checkbox, the OTP boxes, an optional referral
 * code and the main button. The form keeps no state: each part reads its values from `view` and
 * reports changes through the handlers in it, so the owner of `view` decides what happens next.
 * view.otpSent moves the form from the contact step to the OTP step, which changes the middle
 * part, the button and the test for readiness. The enter key and the plain button share that test
 * through isReady.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { GenericButton } from '@/components/buttons/GenericButton';
import { ShiningButton } from '@/components/buttons/ShiningButton';
import { hidesCaret } from '@/components/inputs/caret';
import { InputBox } from '@/components/inputs/InputBox';
import { CheckedBoxIcon, UncheckedBoxIcon } from '@/icons/features/checkBoxes';
import { FAINT, GREY, INK, LINE, PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { TEST_IDS, testProps } from '@/utils/testProps';
import { texts } from '@/utils/texts';
import type { LoginViewProps } from './loginView';
import { OTP_LENGTH } from './otpBoxes';
import { OtpComp } from './OtpComp';
import { ResendButton } from './ResendButton';
import { TermsAndConditions } from './TermsAndConditions';
import { textSize } from './textSize';

const IDS = TEST_IDS.LOGIN_PAGE;

type LoginFormProps = {
  view: LoginViewProps;
  /** The field keeps what was typed, even if only a part of it is stored. */
  keepsTyping?: boolean;
  /** Shown in place of the OTP boxes until an OTP was sent. */
  beforeOtp?: ReactNode;
  /**
   * Title of the plain main button once an OTP was sent. It doesn't replace the checkout title.
   */
  verifyTitle?: string;
};

/**
 * With keepsTyping the stored contact is only the starting text, as defaultValue. Without it the
 * field is controlled and shows what view.email holds. Choose one for the life of the field, as a
 * text input shouldn't change between the two.
 */
function ContactField({ view, keepsTyping }: Pick<LoginFormProps, 'view' | 'keepsTyping'>) {
  // Edit appears only while the contact is locked. Its accessibilityLabel stands after the spread
  // test props, so it wins if they contain a label too.
  return (
    <View style={styles.field}>
      <View style={styles.titleRow}>
        <Text style={styles.label}>{view.login_input_text}</Text>
        {!view.emailEditable && (
          <Pressable
            role="button"
            onPress={view.onEdit}
            hitSlop={14}
            style={({ pressed }) => pressed && styles.pressed}
            {...testProps(IDS.login_edit_button)}
            accessibilityLabel="Edit">
            <Text style={styles.edit}>Edit</Text>
          </Pressable>
        )}
      </View>
      <InputBox
        testID={IDS.login_phone_input}
        setRef={view.setRef}
        {...(keepsTyping ? { defaultValue: view.email } : { value: view.email })}
        textChange={view.onEmailChange}
        placeholder={view.login_input_text_placeholder}
        keyboardType={view.disableEmail ? 'number-pad' : 'default'}
        caretHidden={hidesCaret}
        errorText={view.emailError}
        inputProps={{
          editable: view.emailEditable,
          autoCapitalize: 'none',
          autoCorrect: false,
          accessibilityLabel: view.login_input_text,
          // The keyboard's enter key passes through the readiness test, so with "ab" in view.email
          // nothing is sent.
          onSubmitEditing: () => submit(view),
        }}
      />
    </View>
  );
}

/**
 * The tick follows offerLetterActive from `view`, and a press only asks for the opposite value.
 * The row is at least 28 high, and a hitSlop of 8 above and below makes that 44 to touch.
 */
const Notify = ({ view: { offerLetterActive, setOfferLetterActive } }: Pick<LoginFormProps, 'view'>) => (
  <Pressable
    role="checkbox"
    aria-checked={offerLetterActive}
    onPress={() => setOfferLetterActive(!offerLetterActive)}
    hitSlop={8}
    style={({ pressed }) => [styles.notify, pressed && styles.pressed]}>
    {offerLetterActive ? <CheckedBoxIcon fill={PINK} width={18} height={18} /> : <UncheckedBoxIcon width={18} height={18} />}
    <Text style={styles.notifyText}>Notify me for orders, updates and offers</Text>
  </Pressable>
);

/**
 * The digits live in view.otp, outside the keyed boxes. A new otpSentAt therefore remounts the
 * boxes but doesn't empty them: that takes a change of view.otp.
 */
const Password = ({ view }: Pick<LoginFormProps, 'view'>) => (
  <View style={styles.field}>
    <Text style={styles.otpLabel}>OTP</Text>
    {/* Shown anew for each password, so that its first box gets the focus. */}
    <OtpComp key={view.otpSentAt} otp={view.otp} error={view.otpError} onChange={view.onOtpChange} onSubmit={() => submit(view)} autoFocus />
    <ResendButton sentAt={view.otpSentAt} loading={view.resendLoading} onResend={view.requestOtp} phone={view.email} />
  </View>
);

/**
 * One button serves two purposes. While a code is active the field is locked and a press calls
 * handleReferral with undefined, otherwise it passes the typed text.
 */
const Referral = ({ view }: Pick<LoginFormProps, 'view'>) => (
  <View style={styles.referral}>
    <Text style={styles.label}>Referral Code</Text>
    <InputBox
      testID={IDS.login_referral_input}
      value={view.referralText}
      textChange={view.onReferralChange}
      placeholder="Enter referral code here"
      maxLength={15}
      autoCapitalize="characters"
      caretHidden={hidesCaret}
      errorText={view.referralError}
      isEditable={view.referralActive ? 'no' : 'yes'}
      clickableText
      clickableTextTitle="APPLY"
      clickableActive={view.referralActive}
      clickableLoading={view.referralLoading}
      secondOnPress={() => view.handleReferral(view.referralActive ? undefined : view.referralText)}
      inputProps={{ accessibilityLabel: 'Referral code' }}
    />
  </View>
);

/**
 * Tests lengths only, not the format. Before the OTP is sent, a contact of 3 characters is enough,
 * so "abc" passes and "ab" doesn't. Afterwards only the length of the OTP counts.
 */
const isReady = ({ otpSent, otp, email }: LoginViewProps) => (otpSent ? otp.length >= OTP_LENGTH : email.length >= 3);

/** The enter key does what the main button does. */
const submit = (view: LoginViewProps) => isReady(view) && view.callToAction();

/**
 * The default title applies only if verifyTitle is undefined.
 */
function MainButton({ view, verifyTitle = texts.loginscreen_verify }: LoginFormProps) {
  // Both conditions are needed: in checkout mode the step before the OTP still uses the plain
  // button with view.btn_text.
  if (view.checkoutMode && view.otpSent) {
    return <ShiningButton title="CHECKOUT SECURELY" width="100%" checkoutMode loading={view.showLoader} onPress={view.callToAction} />;
  }
  // One value drives the disabled state and both colours, so the look can't differ from the
  // behaviour.
  const ready = isReady(view);
  return (
    <GenericButton
      testID={IDS.login_action_button}
      title={view.otpSent ? verifyTitle : view.btn_text}
      onPress={view.callToAction}
      loading={view.showLoader}
      disabled={!ready}
      backgroundColor={ready ? PINK : LINE}
      textColor={ready ? '#ffffff' : FAINT}
      borderRadius={5}
    />
  );
}

/** The form, which is the same in all four variants of the sign-in. */
export function LoginForm(props: LoginFormProps) {
  // The whole props object goes on to ContactField and MainButton, which need keepsTyping and
  // verifyTitle from it.
  const { view, beforeOtp } = props;
  // The referral field and the link that opens it exclude each other: referralOpen shows the field
  // above the main button, otherwise the link stands below it. Without enableReferral neither
  // appears. beforeOtp gives way to the OTP boxes as soon as otpSent is true.
  return (
    <View style={styles.form}>
      <ContactField {...props} />
      <Notify view={view} />
      {view.otpSent ? <Password view={view} /> : beforeOtp}
      {view.enableReferral && view.referralOpen && <Referral view={view} />}
      <MainButton {...props} />
      {view.enableReferral && !view.referralOpen && (
        <Pressable role="button" onPress={view.openReferral} hitSlop={10} style={({ pressed }) => [styles.haveCode, pressed && styles.pressed]}>
          <Text style={styles.haveCodeText}>{texts.loginscreennew_have_referral}</Text>
        </Pressable>
      )}
      <TermsAndConditions />
    </View>
  );
}

/**
 * Used both between a label and its input and between the checkbox and its text.
 */
const GAP = responsiveWidth(2.5);

/**
 * The form spaces its parts with `gap`, so a part that isn't rendered leaves no empty space.
 */
const styles = StyleSheet.create({
  form: { gap: responsiveWidth(4) },
  field: { gap: GAP },
  referral: { gap: 10 },
  titleRow: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  label: { fontFamily: 'reg', fontSize: getDynamicWidth(14), color: INK },
  edit: { fontFamily: 'reg', fontSize: getDynamicWidth(14), color: INK, textDecorationLine: 'underline' },
  notify: { flexDirection: 'row', alignItems: 'center', gap: GAP, minHeight: 28 },
  notifyText: { flexShrink: 1, fontFamily: 'reg', fontSize: getDynamicWidth(14), color: INK },
  otpLabel: { fontFamily: 'reg', fontSize: textSize(14), textTransform: 'uppercase', color: INK },
  haveCode: { alignSelf: 'center' },
  haveCodeText: { fontFamily: 'reg', fontSize: textSize(14), color: GREY, textDecorationLine: 'underline' },
  pressed: { opacity: 0.6 },
});
