export const OTP_LENGTH = 6;

/** The code after a change, and the box that the shopper fills next. */
type Change = { otp: string; focus: number };

const within = (box: number) => Math.min(box, OTP_LENGTH - 1);

/**
 * A box reports its whole new text: what it showed before, if anything, with the typed characters around it.
 * `place` is where the shopper types: fast fingers reach the next digit while the keyboard still holds the last box.
 * Null when it doesn't fit.
 */
export function typed(otp: string, box: number, text: string, place = box): Change | null {
  const all = text.replace(/\s/g, '');
  if (all.length === OTP_LENGTH) return { otp: all, focus: within(OTP_LENGTH) };
  const shown = otp[box] ?? '';
  const added = all.length > 1 && all.startsWith(shown) ? all.slice(shown.length) : all.length > 1 && all.endsWith(shown) ? all.slice(0, -1) : all;
  if (added.length === OTP_LENGTH) return { otp: added, focus: within(OTP_LENGTH) };
  const next = otp.slice(0, place) + added + otp.slice(place + added.length);
  return added && next.length <= OTP_LENGTH ? { otp: next, focus: within(place + added.length) } : null;
}

/** The last digit goes, whichever box was asked. */
export const erased = (otp: string): Change => ({ otp: otp.slice(0, -1), focus: Math.max(0, otp.length - 1) });

/** The box that takes the focus when the shopper picks one: no gap may stay before it. */
export const openBox = (otp: string, box: number) => Math.min(box, otp.length);
