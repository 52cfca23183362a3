/*
 * Draws a button with a title and an arrow that can fold down to the arrow alone. A change of
 * `hide` removes the title and moves the button, and a layout animation eases that change.
 */
import { useLayoutEffect } from 'react';
import { LayoutAnimation, Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { ChevronDownIcon } from '@/icons/features/navigation';
import { responsiveHeight, responsiveWidth } from '@/utils/sizing';

type AnimatedButtonProps = {
  /** Hides the title; the arrow stays. */
  hide?: boolean;
  onPress?: () => void;
  /**
   * Also the accessible name, so a screen reader still announces it while the title is hidden.
   */
  title?: string;
  backgroundColor?: string;
  textColor?: string;
};

/** Not in use. */
export function AnimatedButton({
  hide = false,
  onPress,
  title = 'See Features',
  backgroundColor = 'white',
  textColor = 'black',
}: AnimatedButtonProps) {
  // Depends on `hide` alone, so a new colour or title doesn't schedule an animation. It also runs
  // once on mounting.
  useLayoutEffect(() => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut), [hide]);
  return (
    <Pressable role="button" aria-label={title} onPress={onPress} style={[styles.button, hide && styles.folded, { backgroundColor }]}>
      {!hide && (
        <AppText font="demi" color={textColor} align="center" style={styles.label}>
          {title}
        </AppText>
      )}
      <ChevronDownIcon clr={textColor} style={styles.arrow} />
    </Pressable>
  );
}

/**
 * The label takes the free width and so keeps the arrow at the right edge. The rotation makes the
 * downward chevron point right.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    height: responsiveHeight(7),
    margin: responsiveWidth(5),
    paddingHorizontal: responsiveHeight(3),
    borderRadius: 5,
  },
  folded: { alignSelf: 'flex-end' },
  label: { flex: 1 },
  arrow: { transform: [{ rotate: '270deg' }] },
});
