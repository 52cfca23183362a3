export const PRESETS = ['2500', '5000', '10000', 'Other'] as const;
export type Preset = (typeof PRESETS)[number];

/** As it stood when "Pay and Add" was pressed. The PAN lives in memory only: never store, log or report it. */
export type Recharge = { amount: number; pan_link: string; pan_number: string };

export const NO_AMOUNT = 'Please select amount to continue.';

export const needsPan = (amount: number) => amount > 50000;

/** Why it can't be paid yet. */
export function rechargeFault({ amount, pan_link, pan_number }: Recharge): string | undefined {
  if (!(amount >= 1)) return NO_AMOUNT;
  if (!needsPan(amount)) return undefined;
  if (!pan_link) return 'Please upload your Pan card photo';
  if (pan_number.length !== 10) return 'Please enter a valid 10 digit PAN Number';
  return /^[a-z]{5}\d{4}[a-z]$/i.test(pan_number) ? undefined : 'Please enter a valid PAN Number';
}

/** Every screen that recharges finishes what another has left unfinished. */
export const rechargeKey = (amount: number) => `recharge ${amount}`;

/** The amounts of those keys that are a recharge's. */
export const amountsIn = (keys: string[]) => keys.flatMap((key) => /^recharge (\d+)$/.exec(key)?.[1] ?? []).map(Number);
