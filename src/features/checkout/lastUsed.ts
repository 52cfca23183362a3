import { KEYS } from '@/config/storageKeys';
import { codeOf, isUpiApp, RZP_METHODS, SIMPL, type GatewayOption } from '@/features/payments/options';
import { keyValue } from '@/platform/keyValue';
import type { BankConfig, EnabledGateways } from '@/records/purchase';
import { parseJson } from '@/utils/json';

/** The payment options of the last orders, newest first. */
export async function lastUsedOptions(): Promise<GatewayOption[]> {
  const stored = parseJson(await keyValue.get(KEYS.LastUsedGatewayOption));
  return Array.isArray(stored) ? stored.filter((option) => typeof option === 'string') : [];
}

export async function saveActiveGateway(option: GatewayOption): Promise<void> {
  const others = (await lastUsedOptions()).filter((other) => other !== option);
  await keyValue.set(KEYS.LastUsedGatewayOption, JSON.stringify([option, ...others].slice(0, 2)));
}

/** A UPI app (`upiApp`) has a built-in icon, all others have a `logo`. */
export type Recommended = { option: GatewayOption; title: string; logo?: string; upiApp?: string };

type Offered = {
  switches: EnabledGateways;
  bankConfig?: BankConfig | null;
  upiApps: readonly string[];
  /** The entry for Simpl, if the shopper can pay with it. */
  simpl?: { title?: string; logo?: string };
};

const UPI_TITLES: Record<string, string> = { gpay: 'Google Pay UPI', phonepe: 'PhonePe UPI', paytm: 'Paytm UPI' };
const LISTS = [
  [RZP_METHODS.netbanking, 'netbanking'],
  [RZP_METHODS.wallets, 'wallet'],
  [RZP_METHODS.paylater, 'paylater'],
] as const;

function entryOf(option: GatewayOption, { switches, bankConfig, upiApps, simpl }: Offered) {
  const code = codeOf(option) ?? '';
  if (isUpiApp(option)) return switches.phonepay && upiApps.includes(code) ? { title: UPI_TITLES[code], upiApp: code } : undefined;
  if (option === SIMPL) return switches.simpl_paylater ? simpl : undefined;
  const list = LISTS.find(([method]) => option.startsWith(`${method}:`) && switches[method])?.[1];
  return list && bankConfig?.[list]?.find((entry) => entry.code === code);
}

/** The payment options that were used last, are still offered and need no input. */
export const recommendedOf = (used: GatewayOption[], offered: Offered): Recommended[] =>
  used.flatMap((option) => {
    const entry = entryOf(option, offered);
    return entry?.title ? [{ ...entry, option, title: entry.title }] : [];
  });
