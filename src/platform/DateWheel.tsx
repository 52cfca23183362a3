import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform, Pressable, StyleSheet, Text } from 'react-native';

export type DateWheelProps = {
  value: Date;
  onChange: (date: Date) => void;
  /** Called if the typed date isn't within the limits. Only a browser's date field can have one. */
  onInvalid?: () => void;
  minimumDate?: Date;
  maximumDate?: Date;
  /** Nothing is picked yet: a browser's date field is then empty, a wheel shows `value`. */
  isUnset?: boolean;
  /** The name for screen readers. */
  label: string;
  width: number;
};

export type DateDialog = Pick<DateWheelProps, 'value' | 'onChange' | 'minimumDate' | 'maximumDate'> & { testID?: string };

const wheelOf = ({ onChange, ...rest }: DateDialog) =>
  ({ mode: 'date', display: 'spinner', onValueChange: (_: unknown, date: Date) => onChange(date), ...rest }) as const;

/** Opens the system's date dialog, which only Android has. If it is dismissed, nothing is called. */
export const openDateDialog: ((dialog: DateDialog) => void) | null =
  Platform.OS === 'android' ? (dialog) => DateTimePickerAndroid.open(wheelOf(dialog)) : null;

/** Picks a day with the system's wheel. Android has that only as a dialog, so there this is a button that shows the day and opens the dialog. */
export function DateWheel({ label, width, isUnset, onInvalid, ...dialog }: DateWheelProps) {
  if (!openDateDialog)
    return <DateTimePicker {...wheelOf(dialog)} accessibilityLabel={label} textColor="black" themeVariant="light" style={{ width }} />;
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
