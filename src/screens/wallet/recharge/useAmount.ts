import { useState } from 'react';
import { WalletApi } from '@/api/user';
import { useLoaded } from '@/components/async';
import { animateNextLayout } from '@/platform/motion';
import { useAppSelector } from '@/store';
import { digitsOf } from '@/utils/checks';
import type { Preset } from './rules';

/** The chosen or typed amount, and the cashback that it would earn. */
export function useAmount() {
  // `given` is the amount whose cashback is shown. Choosing "Other" clears it, even if an amount was typed there before.
  const [{ preset, typed, given }, set] = useState({ preset: null as Preset | null, typed: '', given: '' });
  const isMember = useAppSelector(({ settings }) => !!settings.userProfile?.is_tuli_member);
  const segments = useLoaded(given ? `${given} ${isMember}` : null, () => WalletApi.getPromoCashback(Number(given), isMember)).data?.data;
  const text = preset === 'Other' ? typed : (preset ?? '');

  return {
    preset,
    text,
    amount: Number(text),
    cashback: Array.isArray(segments) ? segments : [],
    choose(next: Preset) {
      if (next === preset) return;
      animateNextLayout();
      set({ preset: next, typed, given: next === 'Other' ? '' : next });
    },
    type: (next: string) => set({ preset: 'Other', typed: digitsOf(next), given: digitsOf(next) }),
  };
}
