export const OTP_LENGTH = 6;

/** The code after a change, and the box that the shopper fills next. */
type Change = { otp: string; focus: number };

const within = (box: number) => Math.min(box, OTP_LENGTH - 1);

/**
 * Adds typed text to the code. `text` is the whole new text of a box: the digit that it showed, if any, and the typed characters. `place` is
 * the box that should get them: when the shopper types fast, the focus may still be in the box before. Null when the text doesn't fit.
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

/** Deletes the last digit, whichever box has the focus. */
export const erased = (otp: string): Change => ({ otp: otp.slice(0, -1), focus: Math.max(0, otp.length - 1) });

/** The box to focus when the shopper taps `box`: at most the first empty one. */
export const openBox = (otp: string, box: number) => Math.min(box, otp.length);
