/*
 * Hands its props unchanged to the gradient of `expo-linear-gradient`.
 */
import { LinearGradient as Gradient, type LinearGradientProps } from 'expo-linear-gradient';

export const LinearGradient = (props: LinearGradientProps) => <Gradient {...props} />;
