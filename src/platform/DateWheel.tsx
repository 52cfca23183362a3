import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform, Pressable, StyleSheet, Text } from 'react-native';

export type DateWheelProps = {
  value: Date;
  onChange: (date: Date) => void;
  /** What is typed is no day within the limits. A wheel can't be turned there. */
  onInvalid?: () => void;
  minimumDate?: Date;
  maximumDate?: Date;
  /** Nothing is picked yet: a field that can be empty is, a wheel rests at `value`. */
  isUnset?: boolean;
  /** For a screen reader. */
  label: string;
  width: number;
};

export type DateDialog = Pick<DateWheelProps, 'value' | 'onChange' | 'minimumDate' | 'maximumDate'> & { testID?: string };

const wheelOf = ({ onChange, ...rest }: DateDialog) =>
  ({ mode: 'date', display: 'spinner', onValueChange: (_: unknown, date: Date) => onChange(date), ...rest }) as const;

/** Opens the system's own dialog, which only Android has. Dismissed, it tells nothing. */
export const openDateDialog: ((dialog: DateDialog) => void) | null =
  Platform.OS === 'android' ? (dialog) => DateTimePickerAndroid.open(wheelOf(dialog)) : null;

/** Picks a day. Android has its wheel only as a dialog, so there the day stands in a box that opens it. */
export function DateWheel({ label, width, isUnset, onInvalid, ...dialog }: DateWheelProps) {
  if (!openDateDialog) return <DateTimePicker {...wheelOf(dialog)} accessibilityLabel={label} textColor="black" themeVariant="light" style={{ width }} />;
  return (
    <Pressable role="button" accessibilityHint={label} onPress={() => openDateDialog(dialog)} style={[styles.box, { width }]}>
      <Text style={styles.day}>{dialog.value.toLocaleDateString('en-IN', { day: 'numeric', month: 'long', year: 'numeric' })}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { padding: 14, borderWidth: 1, borderColor: '#CCCCCC', borderRadius: 6 },
  day: { fontFamily: 'reg', fontSize: 18, color: 'black' },
});
