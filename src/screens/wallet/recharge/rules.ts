/*
 * Holds the preset amounts and the check that a recharge must pass before a new payment starts.
 */
import { needsPan, type Recharge } from '@/features/wallet/rechargeRules';

export const PRESETS = ['2500', '5000', '10000', 'Other'] as const;
export type Preset = (typeof PRESETS)[number];

/** In rupees. */
export const LEAST_RECHARGE = 1;
export const NO_AMOUNT = 'Please select amount to continue.';

/** Why a recharge can't be paid yet; undefined if it can. */
export function rechargeFault({ amount, pan_link, pan_number }: Recharge): string | undefined {
  // Written as a negation so that NaN is refused along with 0: `NaN < 1` would be false and let it
  // through.
  if (!(amount >= LEAST_RECHARGE)) return NO_AMOUNT;
  if (!needsPan(amount)) return undefined;
  if (!pan_link) return 'Please upload your Pan card photo';
  if (pan_number.length !== 10) return 'Please enter a valid 10 digit PAN Number';
  return /^[a-z]{5}\d{4}[a-z]$/i.test(pan_number) ? undefined : 'Please enter a valid PAN Number';
}
