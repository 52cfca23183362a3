/*
 * A select field whose value belongs to the parent: a choice goes out through `onChoose` and comes
 * back as `value`. The one state kept here is the measured box of the field, which both places the
 * list and says that it is open. Pressing the field measures it, and choosing or closing clears
 * the box again.
 */
import { useRef, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, type View } from 'react-native';
import { AppText } from '@/components/AppText';
import { AnchoredPanel } from '@/components/dropdown/AnchoredPanel';
import { measure, type Box } from '@/components/measure';
import { ChevronDownIcon } from '@/icons/features/navigation';
import { INK, LINE, MUTED, PALE_PINK } from '@/utils/colors';

type DropdownProps = { placeholder: string; options: string[]; value?: string; onChoose: (option: string) => void };

/** Nothing is chosen at first. The list opens in its own window, so that it covers the fields below. */
export function Dropdown({ placeholder, options, value, onChoose }: DropdownProps) {
  const box = useRef<View>(null);
  // Null while the list is closed.
  const [anchor, setAnchor] = useState<Box | null>(null);
  const open = () => {
    Keyboard.dismiss();
    // The list doesn't open on the press itself but when `measure` hands over the box, since the
    // panel can't be placed without it.
    measure(box.current, setAnchor);
  };
  const choose = (option: string) => {
    // The list closes in either case, but the option that is already chosen isn't reported again.
    // `IssuePickers` needs this: picking the same category twice would otherwise clear the issue
    // chosen under it.
    setAnchor(null);
    if (option !== value) onChoose(option);
  };
  return (
    <>
      <Pressable ref={box} role="combobox" aria-label={placeholder} aria-expanded={!!anchor} onPress={open} style={[styles.row, styles.framed]}>
        <AppText color={value ? INK : MUTED} style={styles.words}>
          {value ?? placeholder}
        </AppText>
        <ChevronDownIcon clr={INK} />
      </Pressable>
      {anchor && (
        <AnchoredPanel anchor={anchor} placement="below" onClose={() => setAnchor(null)} style={[styles.framed, styles.list]}>
          {options.map((option) => (
            <Pressable
              key={option}
              role="option"
              aria-selected={option === value}
              onPress={() => choose(option)}
              style={[styles.row, option === value && styles.chosen]}>
              <AppText>{option}</AppText>
            </Pressable>
          ))}
        </AnchoredPanel>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 50, paddingHorizontal: 12 },
  framed: { borderWidth: 1, borderColor: LINE, borderRadius: 6 },
  words: { flex: 1 },
  list: { maxHeight: 500, boxShadow: '0 6px 20px rgba(30, 31, 32, 0.14)' },
  chosen: { backgroundColor: PALE_PINK },
});
