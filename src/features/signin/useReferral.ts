import { useState } from 'react';
import { UserApi } from '@/api/user';
import { useNewest } from '@/components/async/useNewest';
import { useHeld } from '@/utils/holder';
import { referralText } from './invitation';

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

type Check = { code: string; status: 'unchecked' | 'checking' | 'accepted'; error: string };
const UNCHECKED: Check = { code: '', status: 'unchecked', error: '' };

/** The code of whoever invited a new shopper. */
export function useReferral() {
  const text = useHeld(referralText);
  const code = codeIn(text);
  const [isOpen, setIsOpen] = useState(false);
  const [last, setLast] = useState(UNCHECKED);
  // The last check says nothing about a code that has come by a link since.
  const { status, error } = last.code === code ? last : UNCHECKED;
  const begin = useNewest();

  async function check(typed: string) {
    const isNewest = begin();
    setLast({ code: typed, status: 'checking', error });
    // The button that removes the code appears where she has just tapped "APPLY".
    const [problem] = await Promise.all([errorOf(typed), new Promise((resolve) => setTimeout(resolve, SECOND_TAP_MS))]);
    if (isNewest()) setLast({ code: typed, status: problem ? 'unchecked' : 'accepted', error: problem });
  }

  function change(to: string) {
    // An answer that is still to come would lock the field as soon as she has typed the same code again.
    begin();
    setLast(UNCHECKED);
    // An emptied field stays open.
    setIsOpen(true);
    referralText.set(to);
  }

  return {
    /** The code in the field, in upper case; "" without one. It counts as it stands there: "APPLY" only tells beforehand whether it is valid. */
    code,
    status,
    isOpen: isOpen || !!text,
    open: () => setIsOpen(true),
    text,
    change,
    error,
    apply(typedCode?: string) {
      if (status === 'checking') return;
      const typed = codeIn(typedCode);
      if (!typed) change('');
      else if (/^\d+$/.test(typed)) setLast({ code: typed, status: 'unchecked', error: 'Please enter a valid referral code' });
      else check(typed);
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
