/*
 * A bordered "see all" button below a rail; what happens on a press is left to the caller.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { INK, LINE } from '@/utils/colors';
import { getDynamicHeight, responsiveWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';

type SeeAllButtonProps = { label?: string; testID: string; onPress: () => void };

/** Opens the whole collection of a rail. */
export function SeeAllButton({ label, testID, onPress }: SeeAllButtonProps) {
  // `||` makes an empty label fall back to "View More" as well as a missing one. The spoken label
  // and the visible text use the same fallback, so they have to be changed together.
  return (
    <Pressable
      {...testProps(testID)}
      accessibilityLabel={label || 'View More'}
      role="link"
      hitSlop={6}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
      <Text style={styles.label}>{label || 'View More'}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    marginTop: responsiveWidth(3.75),
    paddingVertical: responsiveWidth(2),
    paddingHorizontal: responsiveWidth(6),
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 8,
  },
  pressed: { opacity: 0.6 },
  label: { fontFamily: 'demi', fontSize: getDynamicHeight(16), color: INK },
});
