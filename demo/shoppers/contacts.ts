const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@.]+$/;

/** The address in the one way in which accounts are found by it, "" for anything else. */
export function emailIn(value: unknown): string {
  const email = String(value ?? '')
    .trim()
    .toLowerCase();
  return EMAIL.test(email) ? email : '';
}

export const phoneIn = (value: unknown): string => (/^\d{10}$/.test(String(value)) ? String(value) : '');
