import { StyleSheet } from 'react-native';
import { Animation } from './Animation';
import type { AnimationSource } from './animationDocument';

/** The shop's own loader, as large as the view around it. */
export const BrandLoader = ({ source }: { source: AnimationSource }) => (
  <Animation source={source} autoPlay loop resizeMode="cover" style={StyleSheet.absoluteFill} />
);
