/*
 * Shows the search field of the order history with a button for the filters beside it. The parent
 * owns the text: each keystroke goes out through setSearchQuery and comes back as searchQuery. The
 * keyboard's search key and the search button share one path, which ends in onSearchClick.
 */
import { Keyboard, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { AppText, face } from '@/components/AppText';
import { hidesCaret } from '@/components/inputs/caret';
import { SvgImage } from '@/components/SvgImage';
import { FilterIcon } from '@/icons/features/listing';
import { getSearchBoldXml } from '@/icons/library/searchAndVoice';
import { INK, LINE, MUTED, PALE_PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

type OrderHistoryFilterCompProps = {
  searchQuery: string;
  setSearchQuery: (text: string) => void;
  /**
   * Gets no text, so the parent has to search with the value that it holds itself.
   */
  onSearchClick: () => void;
  onFilterClick: () => void;
};

const HINT = 'Search your products here';

export function OrderHistoryFilterComp({ searchQuery, setSearchQuery, onSearchClick, onFilterClick }: OrderHistoryFilterCompProps) {
  // The button is disabled while the text is empty, but the keyboard's search key still comes
  // here, so the check is needed for it. A text of spaces counts as filled.
  const search = () => {
    if (!searchQuery) return;
    Keyboard.dismiss();
    onSearchClick();
  };
  // The keyboard is closed first, so that it doesn't stay open over what onFilterClick shows.
  const openFilters = () => {
    Keyboard.dismiss();
    onFilterClick();
  };
  return (
    <View style={styles.bar}>
      <View style={styles.field}>
        <TextInput
          value={searchQuery}
          onChangeText={setSearchQuery}
          onSubmitEditing={search}
          placeholder={HINT}
          accessibilityLabel={HINT}
          placeholderTextColor={MUTED}
          returnKeyType="search"
          autoCapitalize="none"
          autoCorrect={false}
          caretHidden={hidesCaret}
          style={styles.input}
        />
        <Pressable
          role="button"
          accessibilityLabel="Search"
          disabled={!searchQuery}
          onPress={search}
          style={[styles.search, !searchQuery && styles.dim]}>
          <SvgImage svg={getSearchBoldXml()} width={18} height={18} />
        </Pressable>
      </View>
      <Pressable role="button" onPress={openFilters} style={({ pressed }) => [styles.filters, pressed && styles.dim]}>
        <FilterIcon size={16} />
        <AppText font="demi">Filters</AppText>
      </Pressable>
    </View>
  );
}

/**
 * The search button lies over the right end of the input. The input's paddingRight of 44 equals
 * the button's width, so a long text ends before the icon; change the two together.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 10, paddingHorizontal: responsiveWidth(5), paddingVertical: 12 },
  field: { flex: 1, height: 44 },
  input: {
    ...face('reg', 15),
    flex: 1,
    paddingLeft: 12,
    paddingRight: 44,
    paddingVertical: 0,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 8,
    color: INK,
  },
  search: { position: 'absolute', right: 0, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  filters: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 14, borderRadius: 8, backgroundColor: PALE_PINK },
  dim: { opacity: 0.5 },
});
