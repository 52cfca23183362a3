import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import { testProps } from '@/utils/testProps';
import { BackgroundWrapper, type BackgroundWrapperProps } from '../BackgroundWrapper';
import { Spinner } from '../spinners/Spinner';

/** The server's look of a button's face; without colours and picture the face is plain. */
export type FaceBackground = Pick<BackgroundWrapperProps, 'gradientColors' | 'start' | 'end'> & { ctaImage?: string | null };

type PressableFaceProps = FaceBackground & {
  onPress?: () => void;
  /** Takes no presses, and looks no different for it. */
  blocked?: boolean;
  busy?: boolean;
  /** How the face answers a press: it dims, or it gives way a little. */
  pressedLook?: 'dim' | 'give';
  /** A button inside has presses of its own; browsers allow none inside another button. */
  holdsButton?: boolean;
  /** How far around the face a press still counts. */
  hitSlop?: number;
  testID?: string;
  /** What a screen reader says; without it the test id. */
  label?: string;
  /** Of the face. */
  style?: StyleProp<ViewStyle>;
  /** Of the pressable around a gradient or picture face. */
  outerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** What every button of the app is made of. */
export function PressableFace({ gradientColors, ctaImage, start, end, onPress, blocked = false, busy = false, pressedLook = 'give', holdsButton = false, hitSlop = 4, testID, label, style, outerStyle, children }: PressableFaceProps) {
  const isPlain = !gradientColors && !ctaImage;
  return (
    <Pressable
      role={holdsButton ? undefined : 'button'}
      aria-busy={busy}
      disabled={blocked || busy}
      onPress={onPress}
      hitSlop={hitSlop}
      style={({ pressed }) => [isPlain ? style : outerStyle, pressed && styles[pressedLook]]}
      {...testProps(testID)}
      {...(label && { accessibilityLabel: label })}>
      {isPlain ? (
        children
      ) : (
        <BackgroundWrapper gradientColors={gradientColors} imageSource={ctaImage} start={start} end={end} style={style}>
          {children}
        </BackgroundWrapper>
      )}
    </Pressable>
  );
}

/** The small spinner behind a button's title. */
export const ButtonSpinner = ({ color, marginLeft = 10 }: { color?: ColorValue; marginLeft?: number }) => (
  <Spinner size="small" color={color} style={{ marginLeft }} />
);

const styles = StyleSheet.create({
  dim: { opacity: 0.6 },
  give: { transform: [{ scale: 0.98 }] },
});
