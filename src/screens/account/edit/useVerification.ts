/*
 * Runs the two steps of verifying a contact: sendOtp asks for a password, and verifyOtp checks it
 * and saves the contact. `sent` links them by keeping the address that the password went to. An
 * edit clears it and outdates a request still under way.
 */
import { useState } from 'react';
import { accepted, messageOf, Refusal } from '@/api/answers';
import { sameLogin } from '@/api/identity';
import { UserApi } from '@/api/user';
import { useAction, useNewest } from '@/components/async';
import { changeProfile } from '@/shopper/account';
import { showAlert } from '@/utils/toast';

/**
 * Sets when a resend is offered. The password itself isn't dropped when this time is over.
 */
const RESEND_MS = 30_000;

const MODES = {
  phone: {
    // Gives false for a valid value, otherwise the message: 9 digits give the message, 10 give
    // false.
    errorOf: (phone: string) => phone.length !== 10 && 'Enter a valid 10 digit mobile number',
    send: (phone: string) => UserApi.sendProfileMobileOtp({ phone }),
    verify: (phone: string, otp: string) => UserApi.verifyProfileMobileOtp({ phone, otp }),
  },
  email: {
    errorOf: (email: string) => !email.includes('@') && 'Enter a valid email',
    send: (email: string) => UserApi.sendProfileEmailOtp({ email }),
    verify: (email: string, otp: string) => UserApi.verifyProfileEmailOtp({ email, otp }),
  },
};

export type Contact = {
  mode?: keyof typeof MODES;
  /** The phone number or e-mail address to verify. */
  phone: string;
  setPhone: (text: string) => void;
  onVerify?: () => void;
};

/** Verifies a phone number or e-mail address. Only the one that the password was sent to is saved, so any edit needs a new password. */
export function useVerification({ mode = 'phone', phone, setPhone, onVerify }: Contact) {
  const { errorOf, send, verify } = MODES[mode];
  const [sent, setSent] = useState<{ to: string; endTime: number } | null>(null);
  const [otp, setOtp] = useState('');
  const [isVerified, setVerified] = useState(false);
  const beginEdit = useNewest();

  function edit(text: string) {
    beginEdit();
    setSent(null);
    setOtp('');
    setPhone(text);
  }

  const sending = useAction(async () => {
    const error = errorOf(phone);
    if (error) throw new Refusal(error);
    // If the text is edited before the answer arrives, this check fails and the password step
    // stays closed.
    const isUnedited = beginEdit();
    const { message } = await accepted(send(phone));
    if (message) showAlert(message, true);
    if (isUnedited()) setSent({ to: phone, endTime: Date.now() + RESEND_MS });
  });

  const verifying = useAction(
    async () => {
      // Ignores a submit before a password was sent or after success.
      if (!sent || isVerified) return;
      const isSameLogin = sameLogin();
      const { message } = await accepted(verify(sent.to, otp));
      if (!isSameLogin()) return;
      if (message) showAlert(message, true);
      setVerified(true);
      await changeProfile({ [mode]: sent.to });
      onVerify?.();
    },
    (error) => {
      showAlert(messageOf(error));
      // A refusal empties the contact and the password, so the shopper starts over. After other
      // failures both stay, and she can try again.
      if (error instanceof Refusal) edit('');
    },
  );

  return {
    sent,
    otp,
    setOtp,
    edit,
    isVerified,
    isSending: sending.isBusy,
    isVerifying: verifying.isBusy,
    sendOtp: () => void sending.run(),
    verifyOtp: () => void verifying.run(),
  };
}
