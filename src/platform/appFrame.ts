/** The page's body is the app's frame: the whole window on a phone, a phone-wide column on anything wider. */
export function appFrame(): { width: number; height: number } {
  if (typeof document === 'undefined') return { width: 414, height: 861 };
  const { clientWidth, clientHeight } = document.body;
  return { width: clientWidth, height: clientHeight };
}
