import type { RefCallback } from 'react';
import type { TextInput } from 'react-native';
import type { ScreenProps } from '@/navigation/routes';

/** A coupon that was won in a game. */
export type WonCoupon = { title?: string; desc?: string; description?: string };

/** How a screen opens the sign-in. All of it is optional. */
export type LoginScreenProps = {
  route?: Pick<ScreenProps<'Login'>['route'], 'params'>;
  /** On the main stack, above its tab bar. */
  guestMode?: boolean;
  /** Over a game that was won. */
  gameMode?: boolean;
  /** As a sheet over the screen that draws it. That screen takes it away again. */
  bottomSheetMode?: boolean;
  checkoutMode?: boolean;
  couponData?: WonCoupon | null;
  /** The sheet's heading. */
  subtitle?: string;
  /** Reported after a sign-in in the sheet. */
  customEvent?: string;
  /** After a sign-in in the sheet or over a game, of new and known shoppers alike. */
  onLoggedIn?: () => void;
  onModalClose?: () => void;
  onSkip?: () => void;
  /** The lines in the cart are on their way to the checkout and stay as they are. */
  disableCartRefresh?: boolean;
};

/** All that a look of the sign-in screen draws, and all that it can ask for. */
export type LoginViewProps = {
  login_input_text: string;
  login_input_text_placeholder: string;
  btn_text: string;
  subtitle: string;

  /** A phone number or an e-mail address, as typed. */
  email: string;
  emailEditable: boolean;
  emailError: string;
  /** Only phone numbers can sign in. */
  disableEmail: boolean;
  onEmailChange: (text: string) => void;
  onEdit: () => void;
  /** Takes the field, so that a number picked from the phone's own list can be written into it. */
  setRef: RefCallback<TextInput>;

  otpSent: boolean;
  /** When the latest password went out. */
  otpSentAt: number;
  otp: string;
  otpError: string;
  onOtpChange: (otp: string) => void;
  requestOtp: () => void;
  resendLoading: boolean;
  callToAction: () => void;
  showLoader: boolean;

  /** The shopper is new and may name who invited them. */
  enableReferral: boolean;
  referralOpen: boolean;
  openReferral: () => void;
  referralText: string;
  onReferralChange: (text: string) => void;
  referralActive: boolean;
  referralLoading: boolean;
  referralError: string;
  /** Without a code the accepted one is taken off. */
  handleReferral: (code?: string) => void;

  /** Whether the shopper wants to hear about orders, updates and offers. */
  offerLetterActive: boolean;
  setOfferLetterActive: (active: boolean) => void;

  keyboardActive: boolean;
  goBack: () => void;
  couponData: WonCoupon | null;
  checkoutMode: boolean;
  onModalClose: () => void;
  onSkip: () => void;
};
