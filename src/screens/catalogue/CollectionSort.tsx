/*
 * Shows a sheet with a list of sort options, one of which may be marked as current. It holds no
 * state: the caller decides whether the sheet is visible and which title is current, and learns of
 * a choice through `selectSort`. Choosing an option also closes the sheet.
 */
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { SimpleHeader } from '@/components/headers';
import { BottomSheet } from '@/components/windows';
import { PALE_PINK, PINK } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';

/** `value` is what the server sorts by. */
export type SortOption = { value: string; title: string };

/**
 * Used when the caller passes no options. The title is more than a text: the current option is
 * found by it, so titles must differ within a list. Values must differ too, as they are the React
 * keys.
 */
export const LISTING_SORTS: SortOption[] = [
  { value: 'latest', title: 'Latest' },
  { value: 'bestsellers', title: 'Bestsellers' },
  { value: 'price', title: 'Price, low to high' },
  { value: 'price_desc', title: 'Price, high to low' },
  { value: 'discount', title: 'Discount' },
];

type CollectionSortProps = {
  modalVisible: boolean;
  /**
   * Null or undefined falls back to LISTING_SORTS, but an empty array is kept and shows no
   * options.
   */
  sortOptions?: SortOption[] | null;
  /** The title of the current option. */
  sortTitle?: string | null;
  selectSort: (option: SortOption) => void;
  /**
   * Called by the header's close button and after a choice.
   */
  close: () => void;
  /** Called by the system's back action. */
  setFilterVisible: () => void;
};

export function CollectionSort({ modalVisible, sortOptions, sortTitle, selectSort, close, setFilterVisible }: CollectionSortProps) {
  // Hands over the whole option first and then closes, even when the option was already the
  // current one.
  const choose = (option: SortOption) => {
    selectSort(option);
    close();
  };
  return (
    <BottomSheet visible={modalVisible} label="Sort" onClose={setFilterVisible} staysOnTap backdropColor="#000000bb" style={styles.sheet}>
      <SimpleHeader title="Sort By" showClose close={close} />
      <ScrollView bounces={false} style={styles.options} role="radiogroup">
        {(sortOptions ?? LISTING_SORTS).map((option) => {
          // With a `sortTitle` of 'Discount' only the last default option is marked; with null or
          // an unknown title none is.
          const isChosen = option.title === sortTitle;
          return (
            <Pressable
              key={option.value}
              role="radio"
              aria-checked={isChosen}
              onPress={() => choose(option)}
              style={({ pressed }) => [styles.option, pressed && styles.pressed]}
              {...testProps(`collection_sort_${option.title}`)}
              accessibilityLabel={option.title}>
              <Text style={[styles.title, isChosen && styles.chosen]}>{option.title}</Text>
            </Pressable>
          );
        })}
      </ScrollView>
    </BottomSheet>
  );
}

/**
 * The options take no more height than they need, and may shrink and scroll when the sheet has
 * less room than that.
 */
const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  options: { flexGrow: 0, flexShrink: 1, marginTop: getDynamicHeight(8), marginBottom: 20 },
  option: { minHeight: 48, justifyContent: 'center', paddingHorizontal: getDynamicWidth(20) },
  pressed: { backgroundColor: PALE_PINK },
  title: { fontFamily: 'reg', fontSize: getDynamicWidth(16), color: 'black' },
  chosen: { fontFamily: 'demi', color: PINK },
});
