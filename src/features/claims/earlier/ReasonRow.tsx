/*
 * Draws one tappable radio row with a picture and a label. It holds no state: the parent passes
 * `isChosen` and changes it in `onPress`.
 */
import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { RadioPicture } from '@/components/choices/RadioButton';
import { INK, LIGHT_PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';

/**
 * `color` applies only while the row isn't chosen; a chosen one is pink whatever is passed.
 */
type ReasonRowProps = { label: string; testID: string; isChosen?: boolean; color?: string; onPress: () => void };

/** The parent keeps the choice, so that it is still there when the sheet opens again. */
export function ReasonRow({ label, testID, isChosen = false, color = INK, onPress }: ReasonRowProps) {
  return (
    <Pressable role="radio" aria-checked={isChosen} testID={testID} onPress={onPress} hitSlop={8} style={styles.row}>
      <RadioPicture active={isChosen} />
      <AppText size={15} color={isChosen ? LIGHT_PINK : color} style={styles.label}>
        {label}
      </AppText>
    </Pressable>
  );
}

/**
 * The label takes the remaining width, so a long reason wraps within the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: getDynamicWidth(12), minHeight: 28 },
  label: { flex: 1 },
});
