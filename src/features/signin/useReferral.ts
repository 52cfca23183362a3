import { useState } from 'react';
import { UserApi } from '@/api/user';
import { invitation } from './contact';

const INVALID = 'Invalid referral code';

export type ReferralWarning = { title: string; message: string };

/** Why a code can't be taken; "" when it can. */
async function faultOf(code: string): Promise<string> {
  try {
    const { data: answer } = await UserApi.checkReferralCode(code);
    return answer.success === true ? '' : (answer.data as Partial<ReferralWarning> | null)?.message || INVALID;
  } catch {
    return 'Oops! something went wrong.';
  }
}

/** The code of whoever invited a new shopper. It starts as the one of the link that opened the screen. */
export function useReferral(referralLink: unknown) {
  const invited = invitation(referralLink);
  const [isOpen, setIsOpen] = useState(false);
  const [typed, setTyped] = useState<string>();
  const [accepted, setAccepted] = useState('');
  const [isChecking, setIsChecking] = useState(false);
  const [error, setError] = useState('');

  async function check(code: string) {
    setIsChecking(true);
    const fault = await faultOf(code);
    setAccepted(fault ? '' : code);
    setError(fault);
    setIsChecking(false);
  }

  return {
    /** In upper case; "" without one. */
    accepted,
    isOpen: isOpen || !!invited,
    open: () => setIsOpen(true),
    text: typed ?? invited,
    change(text: string) {
      setTyped(text);
      setError('');
    },
    isChecking,
    error,
    apply(code?: string) {
      if (isChecking) return;
      if (!code) setAccepted('');
      else if (/^\d+$/.test(code)) setError('Please enter a valid referral code');
      else check(code.toUpperCase());
    },
  };
}

/** What speaks against an accepted code at the moment of signing in. When nobody can say, nothing does. */
export async function referralWarning(code: string): Promise<ReferralWarning | null> {
  try {
    const { data: answer } = await UserApi.validatedReferralCode(code);
    if (answer.success === true) return null;
    return { title: answer.data?.title || 'Wrong Referral', message: answer.data?.message || `${INVALID}. Do you want to continue?` };
  } catch {
    return null;
  }
}
