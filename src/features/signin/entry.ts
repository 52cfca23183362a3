import type { Contact } from './contact';

/** The state of the sign-in. */
export type Entry = {
  /** As typed. It may have changed since the OTP was sent, which belongs to `sentTo`. */
  email: string;
  emailError: string;
  emailEditable: boolean;
  sentTo?: Contact;
  otpSent: boolean;
  otpSentAt: number;
  otp: string;
  otpError: string;
  /** The shopper had no account when the OTP was sent. */
  isNew: boolean;
  waitingFor: 'password' | 'login' | null;
};

/** Makes the contact editable again. `sentTo` stays. */
export const EDITABLE = { emailEditable: true, otpSent: false, isNew: false, otp: '', otpError: '', waitingFor: null } as const;

export const INITIAL: Entry = { ...EDITABLE, email: '', emailError: '', otpSentAt: 0 };
