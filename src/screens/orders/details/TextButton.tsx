/*
 * Draws a text button with an optional note below it. While busy, a spinner takes the place of the
 * title, which then serves as the label for screen readers, and presses are blocked.
 */
import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { Spinner } from '@/components/spinners/Spinner';
import { FAINT, PINK } from '@/utils/colors';

type TextButtonProps = { title: string; note?: string; disabled?: boolean; isBusy?: boolean; onPress: () => void };

/** A centred, underlined text button. */
export function TextButton({ title, note, disabled = false, isBusy = false, onPress }: TextButtonProps) {
  // The press event is not handed on. The claim handler, for example, has optional flags and would
  // otherwise take the event for its first one.
  return (
    <Pressable
      role="button"
      aria-label={isBusy ? title : undefined}
      aria-busy={isBusy}
      disabled={disabled || isBusy}
      onPress={() => onPress()}
      style={styles.button}>
      {isBusy ? (
        <Spinner size="small" color={PINK} />
      ) : (
        <AppText font="demi" size={15} color={disabled ? FAINT : PINK} style={styles.title}>
          {title}
        </AppText>
      )}
      {!!note && (
        <AppText size={12} color={FAINT}>
          {note}
        </AppText>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 44, alignSelf: 'center', alignItems: 'center', justifyContent: 'center', gap: 2, paddingHorizontal: 8 },
  title: { textDecorationLine: 'underline' },
});
