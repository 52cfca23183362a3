/*
 * Shows a list of radio choices, an optional or required text box, and one action button. The
 * parent owns the chosen label, while the typed text lives here and is handed over only when the
 * button is pressed. Picking an entry reports its label and empties the text, which also brings up
 * the box. The label then decides whether text is required and so whether the button can be
 * pressed.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { AppText, face, Span } from '@/components/AppText';
import { RadioPicture } from '@/components/choices/RadioButton';
import { FieldScroll } from '@/platform/keyboard';
import type { EligibleReturnType } from '@/records/orders';
import { FAINT, GREEN, GREY, INK, LINE, PALE_GREEN, PALE_PINK, RED } from '@/utils/colors';
import { SheetButton } from '../SheetButton';

/**
 * Compared with entry labels letter for letter, so it must match the label in the data.
 */
const OTHER = 'Other';
/**
 * Counts characters other than whitespace. The message in ReasonBox spells out the same number, so
 * change both together.
 */
const LEAST_CHARACTERS = 5;
/** With these reasons, the shopper is reminded that she could return the piece instead. */
const DOUBTS = ['No longer needed', OTHER, 'Bought Another RUVO Product'];

function Choice({
  entry: { label, disabled, disabled_text },
  isPicked,
  onPress,
}: {
  entry: EligibleReturnType;
  isPicked: boolean;
  onPress: () => void;
}) {
  // The disabled text shows only on a disabled entry. The return promise stands outside the
  // Pressable, so tapping it picks nothing.
  return (
    <>
      <Pressable role="radio" aria-checked={isPicked} disabled={disabled} onPress={onPress} style={styles.choice}>
        <RadioPicture active={isPicked} />
        <View style={styles.label}>
          <AppText size={15} color={disabled ? FAINT : INK}>
            {label}
          </AppText>
          {!!disabled && !!disabled_text && (
            <AppText size={12} color={FAINT}>
              {disabled_text}
            </AppText>
          )}
        </View>
      </Pressable>
      {isPicked && DOUBTS.includes(label) && (
        <View style={styles.promise}>
          <AppText font="demi" size={13} color={GREEN}>
            Try It, Love It, or Return It in 30 Days
          </AppText>
          <AppText size={12} color={GREY}>
            If you do not like that product, you can always return it within 30 days and get 100% money back
          </AppText>
        </View>
      )}
    </>
  );
}

/**
 * `isFaulty` turns on the red frame and the message; `isRequired` only changes the wording of the
 * hint.
 */
type ReasonBoxProps = { text: string; isRequired: boolean; isFaulty: boolean; onChange: (text: string) => void };

function ReasonBox({ text, isRequired, isFaulty, onChange }: ReasonBoxProps) {
  // The hint is drawn as text over the field because part of it is bold. It goes away at the first
  // character, even a space, and the input carries its own label for screen readers since the hint
  // is hidden from them.
  return (
    <View style={[styles.box, isFaulty && styles.faulty]}>
      {text === '' && (
        <AppText aria-hidden color={FAINT} style={styles.hint}>
          Describe your reason here{isRequired ? <Span font="demi"> (Required*)</Span> : ' (Optional)'}
        </AppText>
      )}
      <TextInput multiline aria-label="Describe your reason here" value={text} onChangeText={onChange} style={styles.input} />
      {isFaulty && (
        <AppText role="alert" size={11} color={RED} style={styles.fault}>
          Write at least 5 characters
        </AppText>
      )}
    </View>
  );
}

type SelectionsProps = {
  /**
   * Each label serves as React key and as the value compared with `currentSelection`, so labels
   * must be unique. Entries with `hide` set are left out.
   */
  data: EligibleReturnType[];
  currentSelection: string;
  /** The button's title. */
  title: string;
  loading?: boolean;
  onSelect: (label: string) => void;
  /**
   * Gets the text as typed, spaces included, or an empty string if nothing was written.
   */
  onAction: (text: string) => void;
};

/** Radio buttons, with a text field after the first choice. */
export function ReturnTypeSelections({ data, currentSelection, title, loading, onSelect, onAction }: SelectionsProps) {
  /** Null until the shopper has chosen something. */
  const [text, setText] = useState<string | null>(null);
  // Whitespace is removed before counting: "a b c d" counts as 4 and is too short, "a b c d e"
  // counts as 5 and passes.
  const written = (text ?? '').replace(/\s/g, '').length;
  const isRequired = currentSelection === OTHER;
  // Text for a reason other than OTHER is optional, so its length does not matter.
  const isValid = !isRequired || written >= LEAST_CHARACTERS;
  // Pressing the entry that is already chosen clears the text too. The empty string, unlike null,
  // makes the box appear.
  const pick = (label: string) => {
    onSelect(label);
    setText('');
  };

  // The fault shows only once something has been written, so an untouched required box is not red.
  // The button is disabled in that case all the same.
  return (
    <>
      <FieldScroll clearance={90} contentContainerStyle={styles.list}>
        <View role="radiogroup">
          {data.map(
            (entry) =>
              !entry.hide && <Choice key={entry.label} entry={entry} isPicked={entry.label === currentSelection} onPress={() => pick(entry.label)} />,
          )}
        </View>
        {text !== null && <ReasonBox text={text} isRequired={isRequired} isFaulty={!isValid && written > 0} onChange={setText} />}
      </FieldScroll>
      <SheetButton
        title={title}
        testID="cancel_reason_action_button"
        disabled={!currentSelection || !isValid}
        loading={loading}
        onPress={() => onAction(text ?? '')}
        style={styles.button}
      />
    </>
  );
}

/**
 * The hint's offset of 12 equals the input's padding, which puts it where typing starts, and
 * `pointerEvents` lets taps through to the field. The input's bottom padding of 24 keeps room for
 * the fault message.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 20, paddingTop: 12 },
  choice: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
  promise: { gap: 4, marginBottom: 4, padding: 10, borderRadius: 8, backgroundColor: PALE_GREEN },
  box: { marginTop: 10, borderWidth: 1, borderColor: LINE, borderRadius: 8 },
  faulty: { borderColor: RED, backgroundColor: PALE_PINK },
  hint: { position: 'absolute', top: 12, left: 12, pointerEvents: 'none' },
  input: { ...face('reg', 14), height: 92, padding: 12, paddingTop: 12, paddingBottom: 24, borderRadius: 8, color: INK, textAlignVertical: 'top' },
  fault: { position: 'absolute', right: 10, bottom: 6 },
  button: { padding: 20, paddingTop: 16 },
});
