import type { Contact } from './contact';

/** Where a shopper stands between the first letter and the finished sign-in. */
export type Entry = {
  /** As typed. It may be typed anew after a password went out: that one belongs to `asked`. */
  email: string;
  emailError: string;
  emailEditable: boolean;
  asked?: Contact;
  otpSent: boolean;
  otpSentAt: number;
  otp: string;
  otpError: string;
  /** The shopper had no account when the password went out. */
  isNew: boolean;
  waitingFor: 'password' | 'login' | null;
};

/** Back to typing; whom the latest password went to stays known. */
export const REOPENED = { emailEditable: true, otpSent: false, isNew: false, otp: '', otpError: '', waitingFor: null } as const;

export const UNTOUCHED: Entry = { ...REOPENED, email: '', emailError: '', otpSentAt: 0 };
