/*
 * Shows a heading and a wrapping row of chips, and reports which chip is pressed. The parent owns
 * the selection: a press goes out through two callbacks, and the new selection comes back as a
 * prop that colours the chip.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { INK, PALE_PINK, PAPER, PINK, SOFT_PINK } from '@/utils/colors';
import { capitalizeWords } from '@/utils/format';
import { getDynamicHeight, getDynamicWidth } from '@/utils/sizing';

type FilterByProps = {
  /** The category's name, for the heading. */
  searchText: string;
  /**
   * Lower case will do: "metal" becomes " By Metal" after the name. The leading space separates
   * the two.
   */
  filterBy?: string;
  /**
   * Labels must differ from one another, as each is the chip's React key, its text and the value
   * passed to the callbacks.
   */
  filterByData: string[];
  /**
   * Compared by label alone. If several rows share one selection, a label that occurs in two of
   * them is coloured in both.
   */
  selectedChip: string | null;
  setSelectedChip: (label: string) => void;
  onPress: (label: string) => void;
};

/** A heading such as "Rings By Metal" over its chips. */
export function FilterBy({ searchText, filterBy = 'Price', filterByData, selectedChip, setSelectedChip, onPress }: FilterByProps) {
  // Marks the chip before acting on it, so that it is already chosen if the action opens another
  // screen.
  const press = (label: string) => {
    setSelectedChip(label);
    onPress(label);
  };
  return (
    <View style={styles.block}>
      <View style={styles.heading}>
        <View style={styles.bar} />
        <Text role="heading" aria-level={2} style={styles.name}>
          {searchText}
          <Text style={styles.by}>{capitalizeWords(` by ${filterBy}`)}</Text>
        </Text>
      </View>
      <View style={styles.chips}>
        {filterByData.map((label) => (
          <Pressable
            key={label}
            role="link"
            hitSlop={2}
            onPress={() => press(label)}
            style={({ pressed }) => [styles.chip, label === selectedChip && styles.selected, pressed && styles.pressed]}>
            <Text style={styles.label}>{label}</Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

/**
 * At least 36, however small the scaled height. A scaled height of 33 gives a chip 36 high with
 * corners of 18, half the height, which keeps its ends round.
 */
const HEIGHT = Math.max(getDynamicHeight(40), 36);

/**
 * An unselected chip has a border too, in its own background colour, so selecting it changes
 * colours and doesn't shift its neighbours.
 */
const styles = StyleSheet.create({
  block: { gap: getDynamicWidth(12) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: getDynamicWidth(8) },
  bar: { width: 3, height: getDynamicWidth(16), borderRadius: 2, backgroundColor: PINK },
  name: { flexShrink: 1, fontFamily: 'demi', fontSize: getDynamicWidth(14), color: INK },
  by: { fontFamily: 'reg' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: getDynamicWidth(8) },
  chip: {
    height: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: getDynamicWidth(14),
    borderWidth: 1,
    borderColor: PAPER,
    borderRadius: HEIGHT / 2,
    backgroundColor: PAPER,
  },
  selected: { borderColor: SOFT_PINK, backgroundColor: PALE_PINK },
  pressed: { opacity: 0.6 },
  label: { fontFamily: 'reg', fontSize: getDynamicWidth(13), color: INK },
});
