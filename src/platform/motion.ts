import { LayoutAnimation, Platform } from 'react-native';

/** Browsers have no native animation driver, and asking for one there logs a warning. */
export const nativeMotion = Platform.OS !== 'web';

/** On phones, animates everything that the next render moves. */
export function animateNextLayout(): void {
  if (nativeMotion) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
}
