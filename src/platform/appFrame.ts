const PHONE_LIMIT = 500;
const FRAME = { width: 414, height: 896 };

/** The area of the browser window that the app fills: all of it on a phone, a phone-wide column on anything wider. */
export function appFrame(): { width: number; height: number; framed: boolean } {
  if (typeof window === 'undefined') return { ...FRAME, framed: false };
  const { innerWidth, innerHeight } = window;
  if (innerWidth <= PHONE_LIMIT) return { width: innerWidth, height: innerHeight, framed: false };
  return { width: FRAME.width, height: Math.min(innerHeight, FRAME.height), framed: true };
}
