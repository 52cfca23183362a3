/*
 * Turns the applied filters into a horizontal row of chips. The groups are flattened into plain
 * chip objects, each carrying its own `remove` callback, so the drawing code need not know which
 * kind of group a chip came from. Nothing is stored here: a press only calls back to the owner,
 * and the chip goes once the owner passes new groups.
 */
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { CloseIcon } from '@/icons/CloseIcon';
import { GREY, INK, PALE_PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { isPriceGroup, type FilterGroup, type PriceRange } from './filters';

type AppliedChipsProps = {
  groups: FilterGroup[] | null;
  /**
   * Gets the whole range that remains, not just the end that changed; null stands for an open end.
   */
  onPriceChange: (range: PriceRange) => void;
  onRemoveValue: (group: FilterGroup, value: string) => void;
};

/** `key` contains the group's title, as two groups may offer the same value. */
type Chip = { key: string; text: string; remove: () => void };

function chipsOf(group: FilterGroup, { onPriceChange, onRemoveValue }: AppliedChipsProps): Chip[] {
  if (!isPriceGroup(group)) {
    // One chip for each applied value. A value without a label shows the value itself.
    return group.filters
      .filter(({ applied }) => applied)
      .map(({ value, label }) => ({ key: `${group.title} ${value}`, text: label ?? value, remove: () => onRemoveValue(group, value) }));
  }
  // Each set end of the range gets its own chip, and removing one keeps the other. With [500,
  // 2000] there are two chips, and a press on the first calls onPriceChange([null, 2000]). The
  // ends are compared with null, so a bound of 0 still gets a chip.
  const [low, high] = group.applied;
  return [
    ...(low === null ? [] : [{ key: 'low', text: `Min Price : ₹ ${low}`, remove: () => onPriceChange([null, high]) }]),
    ...(high === null ? [] : [{ key: 'high', text: `Max Price : ₹ ${high}`, remove: () => onPriceChange([low, null]) }]),
  ];
}

/** The chips of the applied filters. A press on a chip removes its filter. */
export function AppliedChips(props: AppliedChipsProps) {
  const chips = (props.groups ?? []).flatMap((group) => chipsOf(group, props));
  // Without this, the padding of the row would leave an empty strip above the products.
  if (chips.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.chips}>
      {chips.map(({ key, text, remove }) => (
        <Pressable
          key={key}
          role="button"
          accessibilityLabel={`Remove ${text}`}
          onPress={remove}
          hitSlop={6}
          style={({ pressed }) => [styles.chip, pressed && styles.pressed]}>
          <Text style={styles.text}>{text}</Text>
          <CloseIcon clr={GREY} size={getDynamicWidth(10)} />
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: getDynamicWidth(8), paddingHorizontal: getDynamicWidth(10), paddingBottom: getDynamicWidth(10) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getDynamicWidth(8),
    minHeight: getDynamicWidth(32),
    paddingHorizontal: getDynamicWidth(12),
    borderRadius: 6,
    backgroundColor: PALE_PINK,
  },
  pressed: { opacity: 0.6 },
  text: { fontFamily: 'reg', fontSize: getDynamicWidth(13), color: INK },
});
