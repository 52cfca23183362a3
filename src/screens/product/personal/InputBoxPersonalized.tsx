/*
 * Renders a controlled text field that passes every edit through cleanName before handing it to
 * its parent. The parent stores the cleaned text and gives it back as the value, so a forbidden
 * character doesn't stay in the field.
 */
import { StyleSheet, TextInput } from 'react-native';
import { face } from '@/components/AppText';
import { EDGE, INK, MUTED } from '@/utils/colors';
import { testProps } from '@/utils/testProps';
import { cleanName, type LetterRules } from './names';

/**
 * The letter rules arrive as flat props and are gathered again by the rest parameter, so a prop
 * added here but not destructured by name would end up among the rules.
 */
type InputBoxPersonalizedProps = LetterRules & {
  value: string;
  label: string;
  placeholder: string;
  testID: string;
  /**
   * Gets the cleaned text, not the raw keystrokes.
   */
  textChange: (text: string) => void;
};

/** A field that accepts only what can be engraved. */
export function InputBoxPersonalized({ value, label, placeholder, testID, textChange, ...rules }: InputBoxPersonalizedProps) {
  return (
    <TextInput
      {...testProps(testID)}
      accessibilityLabel={label}
      value={value}
      onChangeText={(typed) => textChange(cleanName(typed, rules))}
      maxLength={rules.max}
      placeholder={placeholder}
      placeholderTextColor={MUTED}
      autoCapitalize="none"
      autoComplete="off"
      // The keyboard must not "correct" a name that will be engraved.
      autoCorrect={false}
      style={[styles.field, value ? styles.filled : styles.empty]}
    />
  );
}

const styles = StyleSheet.create({
  field: { height: 46, paddingHorizontal: 12, borderWidth: 1, borderColor: EDGE, borderRadius: 10, color: INK, backgroundColor: 'white' },
  empty: face('reg', 13),
  filled: face('reg', 16),
});
