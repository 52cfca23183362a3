import { useState } from 'react';
import { UserApi } from '@/api/user';
import { useNewest } from '@/components/async/useNewest';
import { invitation } from './contact';

const INVALID = 'Invalid referral code';

export type ReferralWarning = { title: string; message: string };

/** The error for a code; "" when it is valid. */
async function errorOf(code: string): Promise<string> {
  try {
    const { data: answer } = await UserApi.checkReferralCode(code);
    return answer.success === true ? '' : (answer.data as Partial<ReferralWarning> | null)?.message || INVALID;
  } catch {
    return 'Oops! something went wrong.';
  }
}

/** The code of whoever invited a new shopper. It starts with the code of the link that opened the screen. */
export function useReferral(referralLink: unknown) {
  const invited = invitation(referralLink);
  const [isOpen, setIsOpen] = useState(false);
  const [typed, setTyped] = useState<string>();
  const [accepted, setAccepted] = useState('');
  const [checking, setChecking] = useState('');
  const [error, setError] = useState('');
  const begin = useNewest();

  async function check(code: string) {
    const isNewest = begin();
    setChecking(code);
    const problem = await errorOf(code);
    if (!isNewest()) return;
    setAccepted(problem ? '' : code);
    setError(problem);
    setChecking('');
  }

  return {
    /** In upper case; "" without one. */
    accepted,
    /** The code that is being checked, in upper case; "" without one. */
    checking,
    isOpen: isOpen || !!invited,
    open: () => setIsOpen(true),
    text: typed ?? invited,
    change(text: string) {
      // The answer for the earlier text would show this one as applied.
      begin();
      setChecking('');
      setTyped(text);
      setError('');
    },
    error,
    apply(code?: string) {
      if (checking) return;
      if (!code) setAccepted('');
      else if (/^\d+$/.test(code)) setError('Please enter a valid referral code');
      else check(code.toUpperCase());
    },
  };
}

/** The warning when an accepted code turns out to be invalid at the sign-in. Null when it is valid or can't be checked. */
export async function referralWarning(code: string): Promise<ReferralWarning | null> {
  try {
    const { data: answer } = await UserApi.validatedReferralCode(code);
    if (answer.success === true) return null;
    return { title: answer.data?.title || 'Wrong Referral', message: answer.data?.message || `${INVALID}. Do you want to continue?` };
  } catch {
    return null;
  }
}
