import { digitsOf, isEmail } from '@/utils/checks';
import { texts } from '@/utils/texts';

/** Who a one-time password is for. */
export type Contact = { type: 'phone' | 'email'; value: string };

const PHONE = /^\+?\(?\d{3}\)?[-\s.]?\d{3}[-\s.]?\d{4,6}$/;

/** Whether a text looks like a phone number or an e-mail address; "" for neither. */
export function checkInputType(text: string): Contact['type'] | '' {
  if (isEmail(text)) return 'email';
  return PHONE.test(text) ? 'phone' : '';
}

/** The typed text in the form in which it is stored. */
export const tidy = (text: string, phoneOnly: boolean) => (phoneOnly ? digitsOf(text) : text.trim().toLowerCase());

/** The contact in a typed text, or the error to show. */
export function readContact(text: string, phoneOnly: boolean): Contact | { error: string } {
  const type = checkInputType(text);
  if (!type) return { error: texts.loginscreennew_please_enter_email_or_phone };
  if (type === 'email' && !phoneOnly) return { type, value: text };
  return type === 'phone' && text.length === 10 ? { type, value: text } : { error: texts.invalid_phone_number };
}

/** Removes the country code of India from a number of the phone's own list. */
export const localNumber = (number: string) => number.replace('+91', '').replace('+', '');

/** The one-time password in a text message: the first word of exactly six digits. */
export const passwordIn = (message: string) => /\b\d{6}\b/.exec(message)?.[0];
