import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform, Pressable, StyleSheet, Text } from 'react-native';

export type DateWheelProps = {
  value: Date;
  onChange: (date: Date) => void;
  minimumDate?: Date;
  maximumDate?: Date;
  /** For a screen reader. */
  label: string;
  width: number;
};

/** Picks a day. Android has its wheel only as a dialog, so there the day stands in a box that opens it. */
export function DateWheel({ value, onChange, label, width, ...limits }: DateWheelProps) {
  const wheel = { value, mode: 'date', display: 'spinner', onValueChange: (_: unknown, date: Date) => onChange(date), ...limits } as const;
  if (Platform.OS === 'ios') return <DateTimePicker {...wheel} accessibilityLabel={label} textColor="black" themeVariant="light" style={{ width }} />;
  return (
    <Pressable role="button" accessibilityHint={label} onPress={() => DateTimePickerAndroid.open(wheel)} style={[styles.box, { width }]}>
      <Text style={styles.day}>{value.toLocaleDateString('en-IN', { day: 'numeric', month: 'long', year: 'numeric' })}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { padding: 14, borderWidth: 1, borderColor: '#CCCCCC', borderRadius: 6 },
  day: { fontFamily: 'reg', fontSize: 18, color: 'black' },
});
