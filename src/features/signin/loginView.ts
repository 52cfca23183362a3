import type { RefCallback } from 'react';
import type { TextInput } from 'react-native';
import type { ScreenProps } from '@/navigation/routes';

/** A coupon that was won in a game. */
export type WonCoupon = { title?: string; desc?: string; description?: string };

/** The options with which a screen opens the sign-in. */
export type LoginScreenProps = {
  route?: Pick<ScreenProps<'Login'>['route'], 'params'>;
  /** As a page of the main stack, with the tab bar. */
  guestMode?: boolean;
  /** After a game was won. */
  gameMode?: boolean;
  /** As a sheet over the screen that renders it. That screen must also remove it. */
  bottomSheetMode?: boolean;
  checkoutMode?: boolean;
  couponData?: WonCoupon | null;
  /** The sheet's heading. */
  subtitle?: string;
  /** The analytics event that is sent after a sign-in in the sheet. */
  customEvent?: string;
  /** Called after a sign-in in the sheet or after a game, for new and existing shoppers. */
  onLoggedIn?: () => void;
  onModalClose?: () => void;
  onSkip?: () => void;
  /** Doesn't reload the cart, as its lines are on their way to the checkout. */
  disableCartRefresh?: boolean;
};

/** The data and callbacks that all variants of the sign-in use. */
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
  /** The ref of the text field, into which a number from the phone's own list is written. */
  setRef: RefCallback<TextInput>;

  otpSent: boolean;
  /** When the latest OTP was sent. */
  otpSentAt: number;
  otp: string;
  otpError: string;
  onOtpChange: (otp: string) => void;
  requestOtp: () => void;
  resendLoading: boolean;
  callToAction: () => void;
  showLoader: boolean;

  /** The shopper is new and may enter the code of whoever invited her. */
  enableReferral: boolean;
  referralOpen: boolean;
  openReferral: () => void;
  referralText: string;
  onReferralChange: (text: string) => void;
  referralActive: boolean;
  referralLoading: boolean;
  referralError: string;
  /** Called without a code, it removes the accepted one. */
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
