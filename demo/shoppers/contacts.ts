const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@.]+$/;

/** The e-mail address in lower case, as accounts are found by it. "" for an invalid one. */
export function emailIn(value: unknown): string {
  const email = String(value ?? '')
    .trim()
    .toLowerCase();
  return EMAIL.test(email) ? email : '';
}

export const phoneIn = (value: unknown): string => (/^\d{10}$/.test(String(value)) ? String(value) : '');

/** A shortened number or address for printing, which is enough to recognise one's own. */
export const hintOf = (contact: string): string => (/^\d+$/.test(contact) ? `…${contact.slice(-4)}` : contact.replace(/^(.).*@/, '$1…@'));
