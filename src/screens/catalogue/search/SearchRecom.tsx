/*
 * Draws suggested searches as pressable rows with a magnifier, the name and an arrow. The pieces
 * of a name are nested in one Text, so they flow as a single line that is cut at its end. A press
 * hands the whole item to onSearch, which leaves the caller to decide what it opens.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { SvgImage } from '@/components/SvgImage';
import { getRedirectionSvg } from '@/icons/library/controls';
import { getSearchXml } from '@/icons/library/searchAndVoice';
import { INK, PALE_PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { matchedPieces } from './matchedPieces';
import type { SearchItem } from './searchItems';

type SearchRecomProps = { searchText: string; recomSearches: SearchItem[]; onSearch: (item: SearchItem) => void };

/**
 * Created once and shared by the rows; as the element stays the same object, React can skip it
 * when a row renders again.
 */
const MAGNIFIER = <SvgImage svg={getSearchXml()} width={20} height={20} />;
const ARROW = <SvgImage svg={getRedirectionSvg()} width={20} height={20} />;

/**
 * For the text "ring", the name "Toe Rings" becomes "Toe ", "Ring" and "s", and only "Ring" gets
 * the demi font. The pieces hold no state, so their index is enough as a key.
 */
const Suggestion = ({ item, text, onSearch }: { item: SearchItem; text: string; onSearch: SearchRecomProps['onSearch'] }) => (
  <Pressable
    role="link"
    accessibilityLabel={item.name}
    onPress={() => onSearch(item)}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
    {MAGNIFIER}
    <Text numberOfLines={1} style={styles.name}>
      {matchedPieces(item.name, text).map(({ piece, isMatch }, index) =>
        isMatch ? (
          <Text key={index} style={styles.match}>
            {piece}
          </Text>
        ) : (
          piece
        ),
      )}
    </Text>
    {ARROW}
  </Pressable>
);

/** The suggested searches, one row each. */
export const SearchRecom = ({ searchText, recomSearches, onSearch }: SearchRecomProps) => (
  <View>
    {recomSearches.map((item, index) => (
      // The first row is always the typed text, so its key stays the same while the text changes.
      <Suggestion key={index === 0 ? '' : item.name} item={item} text={searchText} onSearch={onSearch} />
    ))}
  </View>
);

const SIDE = getDynamicWidth(20);

/**
 * The name takes all the room between the icons, which keeps the arrow at the right edge however
 * short or long the name is.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: getDynamicWidth(12), minHeight: 46, paddingHorizontal: SIDE },
  pressed: { backgroundColor: PALE_PINK },
  name: { flex: 1, fontFamily: 'reg', fontSize: getDynamicWidth(13), color: INK },
  match: { fontFamily: 'demi' },
});
