import { useState } from 'react';
import { UserApi } from '@/api/user';
import { useNewest } from '@/components/async/useNewest';
import { invitation } from './contact';

const INVALID = 'Invalid referral code';

/** As long as the second tap of a double tap can take. */
const SECOND_TAP_MS = 400;

export type ReferralWarning = { code: string; title: string; message: string };

/** The error for a code; "" when it is valid. */
async function errorOf(code: string): Promise<string> {
  try {
    const { data: answer } = await UserApi.checkReferralCode(code);
    return answer.success === true ? '' : (answer.data as Partial<ReferralWarning> | null)?.message || INVALID;
  } catch {
    return 'Oops! something went wrong.';
  }
}

/** A typed code as the backend has it. */
const codeIn = (text = '') => text.trim().toUpperCase();

/** The code of whoever invited a new shopper. It starts with the code of the link that opened the screen. */
export function useReferral(referralLink: unknown) {
  const invited = invitation(referralLink);
  const [isOpen, setIsOpen] = useState(false);
  const [typed, setTyped] = useState<string>();
  const [status, setStatus] = useState<'unchecked' | 'checking' | 'accepted'>('unchecked');
  const [error, setError] = useState('');
  const begin = useNewest();
  const text = typed ?? invited;

  async function check(code: string) {
    const isNewest = begin();
    setStatus('checking');
    // The button that removes the code appears where she has just tapped "APPLY".
    const [problem] = await Promise.all([errorOf(code), new Promise((resolve) => setTimeout(resolve, SECOND_TAP_MS))]);
    if (!isNewest()) return;
    setStatus(problem ? 'unchecked' : 'accepted');
    setError(problem);
  }

  function change(to: string) {
    // The answer for the earlier text would show this one as applied.
    begin();
    setStatus('unchecked');
    setTyped(to);
    setError('');
  }

  return {
    /** The code in the field, in upper case; "" without one. It counts as it stands there: "APPLY" only tells beforehand whether it is valid. */
    code: codeIn(text),
    status,
    isOpen: isOpen || !!invited,
    open: () => setIsOpen(true),
    text,
    change,
    error,
    apply(typedCode?: string) {
      if (status === 'checking') return;
      const code = codeIn(typedCode);
      if (!code) change('');
      else if (/^\d+$/.test(code)) setError('Please enter a valid referral code');
      else check(code);
    },
  };
}

/** The warning when a code turns out to be invalid at the sign-in. Null when it is valid or can't be checked. */
export async function referralWarning(code: string): Promise<ReferralWarning | null> {
  try {
    const { data: answer } = await UserApi.validatedReferralCode(code);
    if (answer.success === true) return null;
    return { code, title: answer.data?.title || 'Wrong Referral', message: answer.data?.message || `${INVALID}. Do you want to continue?` };
  } catch {
    return null;
  }
}
