const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@.]+$/;

/** The address in the one way in which accounts are found by it, "" for anything else. */
export function emailIn(value: unknown): string {
  const email = String(value ?? '')
    .trim()
    .toLowerCase();
  return EMAIL.test(email) ? email : '';
}

export const phoneIn = (value: unknown): string => (/^\d{10}$/.test(String(value)) ? String(value) : '');

/** Enough of a number or an address to know one's own by: no more than that is printed. */
export const hintOf = (contact: string): string =>
  /^\d+$/.test(contact) ? `…${contact.slice(-4)}` : contact.replace(/^(.).*@/, '$1…@');
