/** The rules and messages that are the same in several address forms. Each form's others are in a file of its own. */
import type { UserAddress } from '@/records';

export const DIGITS = 'Name cannot contain numbers';
export const NOT_ENGLISH = 'Please use English characters only in address';
export const TOO_LONG = 'The combined length of Address 1 and Address 2 must not exceed 255 characters';
export const MOST_IN_LINES = 255;

/** True when it is NOT a usable e-mail address. */
export const emailValidation = (text?: string | null): boolean => !/^[\w.%+-]+@[a-z\d.-]+\.[a-z]{2,}$/i.test(text ?? '');

export const hasDigit = (text = '') => /\d/.test(text);
export const isNotAscii = (text = '') => /[\u0080-\uffff]/.test(text);

/** The error for one of the two lines of a typed address, if couriers wouldn't accept it. */
export function lineFault({ address1, address2 }: UserAddress, line?: string): string | undefined {
  if ((address1 ?? '').length + (address2 ?? '').length > MOST_IN_LINES) return `${TOO_LONG}.`;
  return isNotAscii(line) ? NOT_ENGLISH : undefined;
}
