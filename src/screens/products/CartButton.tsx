/*
 * Draws a pressable button whose face is a flat colour, a picture or a gradient, as the given look
 * decides. The label is built once and put on whichever face is chosen, so the text and its height
 * stay the same in both cases. Blocking is done inside the press handler and not with the
 * Pressable's own disabled flag, so a blocked button still takes the touch.
 */
import { Pressable, StyleSheet, Text, type TextStyle } from 'react-native';
import { BackgroundWrapper } from '@/components/pictures';
import { responsiveHeight } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import type { ButtonLook } from './cardLook';

type CartButtonProps = {
  title: string | undefined;
  look: ButtonLook;
  /** Takes no presses, and keeps them from the card around it. */
  isBlocked: boolean;
  onPress: () => void;
  testID: string;
};

/** The button at the foot of a card. One plain colour, the usual case, needs no gradient behind it. */
export function CartButton({ title, look, isBlocked, onPress, testID }: CartButtonProps) {
  const { ctaImage, colors, start, end } = look;
  const [first, second] = colors;
  // Plain means no picture and exactly two equal colours: red and red are painted as a background
  // colour, while red and blue, or three equal colours, go through BackgroundWrapper.
  const isPlain = !ctaImage && colors.length === 2 && first === second;
  const label = (
    <Text numberOfLines={1} style={[styles.text, look.text as TextStyle]}>
      {title}
    </Text>
  );
  return (
    <Pressable
      role="button"
      aria-disabled={isBlocked}
      onPress={() => !isBlocked && onPress()}
      style={({ pressed }) => [styles.button, isPlain && [styles.face, { backgroundColor: first }], pressed && styles.pressed]}
      {...testProps(testID)}
      accessibilityLabel={title}>
      {isPlain ? (
        label
      ) : (
        <BackgroundWrapper imageSource={ctaImage} gradientColors={colors} start={start} end={end} style={styles.face}>
          {label}
        </BackgroundWrapper>
      )}
    </Pressable>
  );
}

const HEIGHT = responsiveHeight(4);

const styles = StyleSheet.create({
  button: { flex: 1, borderRadius: 8, overflow: 'hidden' },
  face: { height: HEIGHT, minHeight: 32, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6 },
  text: { textAlign: 'center' },
  pressed: { opacity: 0.75 },
});
