export const platform: 'android' | 'ios' = process.env.EXPO_PUBLIC_PLATFORM === 'ios' ? 'ios' : 'android';

export const isTablet = false;

/** The page's body is the app's frame: the whole window on a phone, a phone-wide column on anything wider. */
function frame() {
  if (typeof document === 'undefined') return { width: 414, height: 861 };
  const { clientWidth, clientHeight } = document.body;
  return { width: clientWidth, height: clientHeight };
}

export const appWindow = frame();

export const deviceModelId = () => 'browser';
export const deviceBrand = () => 'browser';
