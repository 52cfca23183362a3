export const OTP_LENGTH = 6;

type Typing = {
  /** The place of the digit that the shopper types next; after the last one it is `OTP_LENGTH`. */
  next: number;
  /** The digits that she has typed one after another over a complete code, since she tapped a box of it. */
  over?: string;
};

/** The code after a change. */
type Change = Typing & { otp: string };

/** The box with this place. After the last digit the focus stays in its box. */
export const boxAt = (place: number) => Math.min(place, OTP_LENGTH - 1);

/**
 * Adds typed text to the code. `text` is the whole new text of a box: the digit that it showed, if any, and the typed characters. The box
 * isn't always that of the `next` digit: when she types fast, the focus is still in the one before. Over a complete code she can correct
 * single digits, or type the whole code again from any box. Null when the text doesn't fit.
 */
export function typed(otp: string, box: number, text: string, { next, over }: Typing = { next: box }): Change | null {
  const all = text.replace(/\s/g, '');
  if (all.length === OTP_LENGTH) return { otp: all, next: OTP_LENGTH };
  const shown = otp[box] ?? '';
  const added = all.length > 1 && all.startsWith(shown) ? all.slice(shown.length) : all.length > 1 && all.endsWith(shown) ? all.slice(0, -1) : all;
  if (added.length === OTP_LENGTH) return { otp: added, next: OTP_LENGTH };
  const typedOver = over === undefined ? undefined : over + added;
  const change =
    over && next === OTP_LENGTH
      ? { otp: over + added, next: over.length + added.length }
      : { otp: otp.slice(0, next) + added + otp.slice(next + added.length), next: next + added.length };
  return added && change.otp.length <= OTP_LENGTH ? { ...change, over: typedOver } : null;
}

/** Deletes the last digit, whichever box has the focus. */
export const erased = (otp: string): Change => ({ otp: otp.slice(0, -1), next: Math.max(0, otp.length - 1) });

/** What is typed after the shopper has tapped `box`: at most the first empty one. */
export const tapped = (otp: string, box: number): Typing => ({ next: Math.min(box, otp.length), over: otp.length === OTP_LENGTH ? '' : undefined });
