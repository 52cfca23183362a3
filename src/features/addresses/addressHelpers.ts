import type { UserAddress } from '@/records';

export const INDIA = 'India';
export const INDIA_CODE = '+91';

/** An address without a country counts as Indian, as the forms show "India" for it. */
export const isIndian = ({ country }: UserAddress) => !country || country === INDIA;

export const joined = (parts: (string | null | undefined)[], separator = ', ') => parts.filter(Boolean).join(separator);

export const nameOf = ({ first_name, last_name }: UserAddress) => joined([first_name, last_name], ' ');

export const pincodeOf = ({ zipcode, zip }: UserAddress) => zipcode || zip || '';

/** "Asha Devi Rao" is Asha, Devi Rao. A name of one word becomes both the first and the last name. */
export function splitAfterFirstWord(fullName: string) {
  const [first_name, ...rest] = fullName.trim().split(/\s+/);
  return { first_name, last_name: rest.join(' ') || first_name };
}

/** What to change in an address when its country is picked. A new country clears the state, which belonged to the old one. */
export const inCountry = (address: UserAddress, country: string): Partial<UserAddress> =>
  country === (address.country || INDIA) ? { country } : { country, province: '' };

/** Not in use. */
export const filterDefaultSelected = (list: UserAddress[]): UserAddress[] => list.map((address) => ({ ...address, selected: !!address.default }));

/** Not in use. */
export const resettingAddressSelected = (list: UserAddress[], position: number): UserAddress[] =>
  list.map((address, index) => ({ ...address, selected: index === position }));

/** Not in use. */
export const totalQty = (lines: { quantity?: number | string }[]) => lines.reduce((sum, { quantity }) => sum + (Number(quantity) || 0), 0);
