/*
 * Shows earlier searches as chips in a strip that scrolls sideways, under a title with a button to
 * clear them. The block changes nothing itself: a pressed chip hands its whole item to the parent,
 * and clearing is the parent's task too.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { HeaderButton } from '@/components/headers';
import { SvgImage } from '@/components/SvgImage';
import { getDustbinXml } from '@/icons/library/controls';
import { getSearchXml } from '@/icons/library/searchAndVoice';
import { INK, LINE, PALE_PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { BlockTitle } from './BlockTitle';
import type { SearchItem } from './searchItems';

/**
 * Names must be unique among the items, since they serve as React keys.
 */
type RecentSearchesBlockProps = { items: SearchItem[]; onPress: (item: SearchItem) => void; onForget: () => void };

export function RecentSearchesBlock({ items, onPress, onForget }: RecentSearchesBlockProps) {
  // Without searches the title and the bin go as well, so there is never a button with nothing to
  // clear.
  if (items.length === 0) return null;
  // The strip is a scroll view of its own and so needs its own `keyboardShouldPersistTaps`.
  // Without it, the first tap on a chip while the keyboard is open would just close the keyboard.
  return (
    <View>
      <BlockTitle title="RECENT SEARCHES">
        <HeaderButton label="Clear recent searches" onPress={onForget} hitSlop={8} style={styles.bin}>
          <SvgImage svg={getDustbinXml()} width={24} height={24} />
        </HeaderButton>
      </BlockTitle>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.strip}
        contentContainerStyle={styles.chips}>
        {items.map((item) => (
          <Pressable
            key={item.name}
            role="link"
            hitSlop={3}
            onPress={() => onPress(item)}
            style={({ pressed }) => [styles.chip, pressed && styles.pressed]}>
            <SvgImage svg={getSearchXml()} width={16} height={16} />
            <Text style={styles.name}>{item.name}</Text>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * Must equal the side padding that DefaultSearchStateComp puts around the blocks. The strip takes
 * it back as a negative margin and gives it to its content instead: the first chip lines up with
 * the title, yet chips scroll to the screen's edge.
 */
const SIDE = getDynamicWidth(20);

const styles = StyleSheet.create({
  bin: { minWidth: 34, minHeight: 34, alignItems: 'flex-end', justifyContent: 'center' },
  // The strip runs from edge to edge of the screen.
  strip: { marginHorizontal: -SIDE },
  chips: { gap: getDynamicWidth(8), paddingHorizontal: SIDE },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 38,
    paddingHorizontal: getDynamicWidth(14),
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 19,
    backgroundColor: 'white',
  },
  pressed: { backgroundColor: PALE_PINK },
  name: { fontFamily: 'reg', fontSize: getDynamicWidth(13), color: INK },
});
