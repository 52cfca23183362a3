import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { testProps } from '@/utils/testProps';

type HeaderButtonProps = {
  /** What a screen reader says. */
  label: string;
  onPress?: () => void;
  testID?: string;
  hitSlop?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

export function HeaderButton({ label, onPress, testID, hitSlop, style, children }: HeaderButtonProps) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      hitSlop={hitSlop}
      style={({ pressed }) => [style, pressed && { opacity: 0.5 }]}
      {...testProps(testID)}
      accessibilityLabel={label}>
      {children}
    </Pressable>
  );
}
