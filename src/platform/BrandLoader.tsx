import { StyleSheet } from 'react-native';
import { Animation } from './Animation';
import type { AnimationSource } from './animationDocument';

/** The shop's own loader, as large as the view around it. */
export const BrandLoader = ({ source }: { source: AnimationSource }) => (
  <Animation source={source} autoPlay loop resizeMode="cover" style={StyleSheet.absoluteFill} />
);

/** For how many milliseconds it could be seen before the app's first render. On a phone the splash screen stands there until then. */
export const shownBeforeApp = (): number => 0;
