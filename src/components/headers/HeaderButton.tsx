import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { PressableFace } from '../buttons/PressableFace';

type HeaderButtonProps = {
  /** What a screen reader says. */
  label: string;
  onPress?: () => void;
  testID?: string;
  hitSlop?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** An icon or a word in a header. */
export const HeaderButton = (props: HeaderButtonProps) => <PressableFace {...props} pressedLook="dim" />;
