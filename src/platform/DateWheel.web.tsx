/*
 * Reports a day only when the field holds a complete date within the limits, otherwise calls
 * `onInvalid`. Leaving the field restores the day from the props.
 */
import type { DateDialog, DateWheelProps } from './DateWheel';

const FIELD = { boxSizing: 'border-box', padding: 14, border: '1px solid #CCCCCC', borderRadius: 6, font: '18px reg', color: 'black' } as const;

const twoDigits = (count: number) => String(count).padStart(2, '0');
/**
 * Uses local parts, with months counted from 0: 5 March 2024 gives "2024-03-05".
 */
const asField = (date?: Date) => date && `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

export const openDateDialog: ((dialog: DateDialog) => void) | null = null;

/** The browser's own date field. Its value isn't set while the shopper types, since a year is 0001, 0019 and 0199 before it is complete. */
export function DateWheel({ value, onChange, onInvalid, minimumDate, maximumDate, label, width, isUnset }: DateWheelProps) {
  const text = isUnset ? '' : asField(value);
  // Without a minimum, 1900 keeps the half-typed year 0199 invalid. `T00:00` makes the date local
  // midnight; a bare date would be read as UTC.
  return (
    <input
      type="date"
      aria-label={label}
      defaultValue={text}
      min={asField(minimumDate) ?? '1900-01-01'}
      max={asField(maximumDate) ?? '9999-12-31'}
      onChange={({ target }) => (target.value && target.validity.valid ? onChange(new Date(`${target.value}T00:00`)) : onInvalid?.())}
      onBlur={({ target }) => void (target.value = text ?? '')}
      style={{ ...FIELD, width }}
    />
  );
}
