import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import { testProps } from '@/utils/testProps';
import { BackgroundWrapper, type BackgroundWrapperProps } from '../BackgroundWrapper';
import { Spinner } from '../spinners/Spinner';

/** A button's background as the server sets it: a gradient or a picture. */
export type FaceBackground = Pick<BackgroundWrapperProps, 'gradientColors' | 'start' | 'end'> & { ctaImage?: string | null };

type PressableFaceProps = FaceBackground & {
  onPress?: () => void;
  /** Ignores presses, without looking different. */
  blocked?: boolean;
  busy?: boolean;
  /** How the button looks while it is pressed: faded, or slightly smaller. */
  pressedLook?: 'dim' | 'give';
  /** Set if the content holds another button. As browsers allow no button inside a button, this one then has no role. */
  holdsButton?: boolean;
  /** How far around the button a press still counts. */
  hitSlop?: number;
  testID?: string;
  /** What a screen reader says; without it the test id. */
  label?: string;
  /** The style of the visible button. */
  style?: StyleProp<ViewStyle>;
  /** The style of the `Pressable` around a gradient or picture. */
  outerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The basis of every button in the app. */
export function PressableFace({
  gradientColors,
  ctaImage,
  start,
  end,
  onPress,
  blocked = false,
  busy = false,
  pressedLook = 'give',
  holdsButton = false,
  hitSlop = 4,
  testID,
  label,
  style,
  outerStyle,
  children,
}: PressableFaceProps) {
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

/** The small spinner after a button's title. */
export const ButtonSpinner = ({ color, marginLeft = 10 }: { color?: ColorValue; marginLeft?: number }) => (
  <Spinner size="small" color={color} style={{ marginLeft }} />
);

const styles = StyleSheet.create({
  dim: { opacity: 0.6 },
  give: { transform: [{ scale: 0.98 }] },
});
