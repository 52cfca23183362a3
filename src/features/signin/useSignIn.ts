/*
 * Drives a sign-in by a password sent to a phone number or email. The contact is checked and sent
 * to the backend, the password is typed or read from an SMS, and a verified answer is handed to
 * `proceedLoginFlow`. What she has entered lives in `entry`, while the ref `running` marks the one
 * request whose answer still counts. After each wait the steps ask whether their request is still
 * that one, so an edit of the contact or leaving the screen makes a late answer harmless. The hook
 * returns the props for the layout, plus the referral warning and the signed-in flag.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { addButtonAction, addPageOpenAnalytics, LoadTimeData } from '@/analytics/reports';
import { fetchToken } from '@/api/identity';
import { UserApi } from '@/api/user';
import { useScreenStrings, SCREEN_NAMES } from '@/config/screenStrings';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { requestPhoneNumber } from '@/platform/phoneNumberHint';
import { smsRetriever } from '@/platform/smsRetriever';
import { getRandomId } from '@/shopper/profile';
import { onceInSight } from '@/utils/appInSight';
import { makeRandomId } from '@/utils/randomId';
import { texts } from '@/utils/texts';
import { showAlert, showNativeAlert } from '@/utils/toast';
import { proceedLoginFlow } from './completeSignIn';
import { checkInputType, localNumber, passwordIn, readContact, tidy } from './contact';
import { EDITABLE, INITIAL, type Entry } from './entry';
import type { LoginScreenProps, LoginViewProps } from './loginView';
import { enterShop } from './onward';
import { OTP_LENGTH } from './otpBoxes';
import { beginSignIn } from './underWay';
import { referralWarning, useReferral, type ReferralWarning } from './useReferral';
import { useSurroundings } from './useSurroundings';

/**
 * Counts only sends that the backend confirmed. With 3 of them done, `sends >= MOST_SENDS` refuses
 * the fourth request before anything is sent.
 */
const MOST_SENDS = 3;
const RESET_MS = 1000;
const OOPS = 'Oops! something went wrong.';

/** The backend's answer, also a refusal; null when none came. */
const answerOf = <Answer>(request: Promise<{ data: Answer }>) => request.then(({ data }) => data).catch(() => null);

/** The state and the steps of the sign-in, without its layout. */
export function useSignIn(props: LoginScreenProps) {
  const { guestMode, bottomSheetMode } = props;
  const content = useScreenStrings(SCREEN_NAMES.LOGIN);
  const [phoneOnly, setPhoneOnly] = useState(true);
  const [entry, setEntry] = useState(INITIAL);
  const [sends, setSends] = useState(0);
  const [wantsNews, setWantsNews] = useState(true);
  const [warning, setWarning] = useState<ReferralWarning | null>(null);
  const [isSignedIn, setIsSignedIn] = useState(false);
  const referral = useReferral();
  const field = useRef<TextInput>(null);

  // Merges into the newest state, not into the `entry` of this render. The steps call it several
  // times and after waits, and a plain `setEntry({ ...entry, ...part })` would bring back old
  // values.
  const change = (part: Partial<Entry>) => setEntry((now) => ({ ...now, ...part }));

  const { keyboardActive, isSeen } = useSurroundings(props, {
    onKeyboardHidden: () => change({ emailError: checkInputType(entry.email) ? '' : texts.loginscreennew_please_enter_email_or_phone }),
    onFocus: () => change({ emailEditable: true }),
  });

  function showMessage(text?: string, isGood = false) {
    // Lets callers pass a message that may be missing or empty: then nothing appears.
    if (!text) return;
    // In the bottom sheet `isGood` has no effect, as the native alert takes only the text.
    if (bottomSheetMode) showNativeAlert(text);
    else showAlert(text, isGood);
  }

  const contactType = entry.sentTo?.type ?? 'phone';
  const report = (step: 'RequestOTP' | 'VerifyOTP', email: string, more?: object) =>
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], `${guestMode ? 'Profile' : 'Onboarding'}${step}`, {
      [contactType]: email,
      ...more,
    });

  /** The running request, if any. While it is set, no second one starts. */
  const running = useRef<symbol>(undefined);
  // Each call makes a new symbol, and two symbols differ even with the same description. The
  // returned function therefore turns false for good once `end`, `reset`, unmounting or a newer
  // `begin` has touched `running`. Call it after each `await`, before changing anything.
  function begin(waitingFor: 'password' | 'login') {
    const request = Symbol(waitingFor);
    running.current = request;
    change({ waitingFor });
    return () => running.current === request;
  }
  // Call this only while the request is still current, as it would otherwise clear the mark of a
  // newer one.
  function end() {
    running.current = undefined;
    change({ waitingFor: null });
  }

  /** Makes the contact editable again and ignores the answer of a running request. */
  function reset(part?: Partial<Entry>) {
    running.current = undefined;
    change({ ...EDITABLE, ...part });
  }

  const stopListening = useRef<() => void>(undefined);
  function enableSmsListener() {
    // A resend replaces the listener of the send before, so that no two of them fill in the
    // password.
    stopListening.current?.();
    stopListening.current = smsRetriever.next((message) => {
      const otp = passwordIn(message);
      // A message in which no password is found leaves what she has typed alone.
      if (otp) change({ otp, otpError: '' });
    });
  }

  async function requestOtp(email: string) {
    // A ref changes at once, while state changes only with the next render. A quick second tap is
    // therefore stopped here even before the button shows its spinner.
    if (running.current) return;
    report('RequestOTP', email, { referralCode: referral.status === 'accepted' ? referral.code : '' });
    if (sends >= MOST_SENDS) return showMessage(texts.loginscreennew_maximum_number_of_attempts_reached);
    const sentTo = readContact(email, phoneOnly);
    if ('error' in sentTo) return change({ emailError: sentTo.error });

    const isCurrent = begin('password');
    // The contact is kept as it was sent, so verifying uses this value and not the text of the
    // field. A password typed for an earlier send is emptied.
    change({ sentTo, emailEditable: false, emailError: '', otp: '', otpError: '' });
    const answer = await answerOf(UserApi.createLoginOtp({ [sentTo.type]: sentTo.value, type: sentTo.type }));
    const isSent = answer?.success === true;
    // Comes before the check below: a confirmed send counts towards the limit even if she has
    // edited the contact in the meantime.
    if (isSent) setSends((count) => count + 1);
    if (!isCurrent()) return;
    // A success without a message stays silent, since the empty text shows nothing. A failure
    // without one shows `OOPS`.
    showMessage(answer?.message || (isSent ? '' : OOPS), isSent);
    if (!answer) change({ emailEditable: true });
    if (isSent) {
      enableSmsListener();
      // The time is taken anew at each confirmed send, so a resend also changes `otpSentAt`.
      change({ otpSent: true, otpSentAt: Date.now(), isNew: answer.data?.newUser === true });
    }
    end();
  }

  /** `refused` is the invalid referral code without which she goes on. */
  async function verifyOtp(refused = '') {
    if (running.current) return;
    // These are the values of the render in which verifying began. If the contact is edited during
    // a wait, `reset` makes `isCurrent` false, so they aren't used for another contact.
    const { sentTo, otp, email, isNew } = entry;
    report('VerifyOTP', email);
    if (!sentTo || otp.length < OTP_LENGTH) return change({ otpError: texts.loginscreennew_please_enter_6_digit_otp });
    Keyboard.dismiss();

    const isCurrent = begin('login');
    // She may have corrected the code before the warning about the earlier one appeared.
    const used_referral = isNew && referral.code !== refused ? referral.code : '';
    // Only a new user's code is checked, and before the password is sent. With a problem the
    // password stays unsent, and `answerWarning` can start again with that code as `refused`,
    // which then skips this check. A different code is checked afresh.
    const problem = used_referral ? await referralWarning(used_referral) : null;
    if (!isCurrent()) return;
    if (problem) {
      setWarning(problem);
      return end();
    }
    // Spreading an empty string adds nothing, so `used_referral` is left out when there is no
    // code. For a contact of type `phone` the query holds `phone`, `type`, `otp` and `opt_notify`.
    const query = { [sentTo.type]: sentTo.value, type: sentTo.type, otp, opt_notify: wantsNews, ...(used_referral && { used_referral }) };
    const answer = await answerOf(UserApi.verifyLoginOtp(query));
    if (!isCurrent()) return;
    if (answer?.success !== true) {
      // A refusal with a message shows it at the password field. One without a message clears that
      // field's error and shows `OOPS`, and so does a missing answer, though it leaves the error
      // as it is.
      if (answer) change({ otpError: answer.message ?? '' });
      if (!answer?.message) showMessage(OOPS);
      return end();
    }
    try {
      // On success `end` isn't called: `running` stays set until the delayed `reset`, so another
      // tap can't verify the same password twice.
      await proceedLoginFlow(answer, sentTo, props, (text) => showMessage(text, true));
    } catch {
      if (!isCurrent()) return;
      showMessage(OOPS);
      return end();
    }
    setSends(0);
    // The button shows its spinner until the next screen is open.
    setTimeout(() => reset(INITIAL), RESET_MS);
  }

  function callToAction() {
    if (entry.otpSent) {
      addButtonAction('verify_otp', 'login_page');
      verifyOtp();
    } else {
      requestOtp(entry.email);
      addButtonAction('request_otp', 'login_page');
    }
  }

  // The number is passed on to `requestOtp` directly, because `change` takes effect only in the
  // next render and `entry.email` is still the old text here.
  const handlePhoneNumber = useEffectEvent((picked: string | null) => {
    const email = localNumber(picked ?? '');
    if (!email) return;
    change({ email });
    field.current?.setNativeProps({ text: email });
    requestOtp(email);
  });

  useEffect(() => {
    const ignored = () => undefined;
    // If this request fails, the form keeps its initial setting and accepts phone numbers only.
    UserApi.getOnlyPhoneLogin().then(({ data: answer }) => setPhoneOnly(answer.data === true), ignored);
    getRandomId().then((id) => {
      if (!id) keyValue.set(KEYS.random_id, makeRandomId(30)).catch(ignored);
    });
    keyValue.set(KEYS.openLoginPage, '').catch(ignored);
    fetchToken().then((token) => setIsSignedIn(!!token));
    return () => {
      stopListening.current?.();
      // Whoever has left isn't signed in by a late answer.
      running.current = undefined;
    };
  }, []);

  // A boolean, so typing further characters doesn't run the effect again. It ends when the field
  // is emptied or the screen loses the focus.
  const isUnderWay = isSeen && entry.email !== '';
  useEffect(() => (isUnderWay ? beginSignIn() : undefined), [isUnderWay]);

  const onSeen = useEffectEvent(() => {
    requestPhoneNumber().then(handlePhoneNumber);
    LoadTimeData.updateOpenedLoginPage();
    addPageOpenAnalytics('Login');
  });
  useEffect(() => onceInSight(() => onSeen()), []);

  const view: LoginViewProps = {
    login_input_text: phoneOnly ? 'Phone number' : (content.login_input_text ?? ''),
    login_input_text_placeholder: phoneOnly ? 'Enter 10 digit phone number' : (content.login_input_text_placeholder ?? ''),
    btn_text: content.btn_text ?? '',
    subtitle: (bottomSheetMode ? props.subtitle || 'Login/Sign up' : content.subtitle) ?? '',

    email: entry.email,
    emailEditable: entry.emailEditable,
    emailError: entry.emailError && phoneOnly ? 'Please enter a valid 10 digit phone number' : entry.emailError,
    disableEmail: phoneOnly,
    // Each edit of the contact also drops the running request, as its answer would belong to the
    // earlier contact.
    onEmailChange: (text) => reset({ email: tidy(text, phoneOnly), emailError: '' }),
    onEdit: () => reset(),
    setRef: (handle) => void (field.current = handle),

    otpSent: entry.otpSent,
    otpSentAt: entry.otpSentAt,
    otp: entry.otp,
    otpError: entry.otpError,
    onOtpChange: (otp) => change({ otp, otpError: '' }),
    // A resend takes the same way as the first send, with the same limit and the same guard
    // against a second request.
    requestOtp: () => requestOtp(entry.email),
    resendLoading: entry.waitingFor === 'password' && sends > 0,
    callToAction,
    showLoader: entry.waitingFor !== null,

    enableReferral: entry.isNew,
    referralOpen: referral.isOpen,
    openReferral: referral.open,
    referralText: referral.text,
    onReferralChange: referral.change,
    referralActive: referral.status === 'accepted',
    referralLoading: referral.status === 'checking',
    referralError: referral.error,
    handleReferral: referral.apply,

    offerLetterActive: wantsNews,
    setOfferLetterActive: setWantsNews,

    keyboardActive,
    goBack: enterShop,
    couponData: props.couponData ?? null,
    checkoutMode: props.checkoutMode === true,
    onModalClose: () => props.onModalClose?.(),
    onSkip: () => props.onSkip?.(),
  };

  return {
    view,
    showMessage,
    /** The warning about the referral code. The shopper decides whether to go on. */
    warning,
    // `warning` is still the value of this render after `setWarning(null)`, so its code can be
    // passed on. If she declines, the form simply stays open, as `verifyOtp` has already ended its
    // request.
    answerWarning(goesOn: boolean) {
      setWarning(null);
      if (goesOn) verifyOtp(warning?.code);
    },
    isSignedIn,
    closeSignedIn: () => setIsSignedIn(false),
  };
}
