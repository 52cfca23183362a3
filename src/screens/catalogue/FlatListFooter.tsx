/*
 * Draws a bar of two equal halves, one to open the filters and one to open the sorting. Both are
 * the same small component, given a different icon, title and handler. The bar keeps no state, so
 * the count and the sort title follow the props.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { FilterIcon, SortIcon } from '@/icons/features/listing';
import { useSkipLink } from '@/platform/skipLink';
import { LIGHT_PINK, PALE_PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveHeight, responsiveWidth } from '@/utils/sizing';

/**
 * Both handlers may be left out: the buttons then look the same, but a press has no effect. A null
 * or empty `sortTitle` shows 'Sort By'.
 */
type FlatListFooterProps = {
  openFilter?: () => void;
  openSort?: () => void;
  sortTitle?: string | null;
  filterCount?: number;
};

/**
 * `label` replaces the title for screen readers only. `children` are drawn after the title.
 */
type HalfProps = { icon: ReactNode; title: string; label?: string; onPress?: () => void; children?: ReactNode };

/**
 * The label on the Pressable is read instead of the texts inside it, so the number in the badge
 * has to be part of the label. With three filters the title stays 'Filter', while the label says
 * 'Filter, 3 applied'.
 */
const Half = ({ icon, title, label, onPress, children }: HalfProps) => (
  <Pressable role="button" accessibilityLabel={label ?? title} onPress={onPress} style={({ pressed }) => [styles.half, pressed && styles.pressed]}>
    {icon}
    <Text numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    {children}
  </Pressable>
);

/** The bar with the filter and sort buttons, under a list of products. */
export function FlatListFooter({ openFilter, openSort, sortTitle, filterCount = 0 }: FlatListFooterProps) {
  const bar = useSkipLink('Jump to Filter and Sort');
  // The badge is guarded by a comparison and not by the bare count, as React Native would try to
  // draw a 0 outside a Text and throw.
  return (
    <View ref={bar} style={styles.bar}>
      <Half
        icon={<FilterIcon size={18} />}
        title="Filter"
        label={filterCount > 0 ? `Filter, ${filterCount} applied` : undefined}
        onPress={openFilter}>
        {filterCount > 0 && (
          <View style={styles.badge}>
            <Text style={styles.count}>{filterCount}</Text>
          </View>
        )}
      </Half>
      <Half icon={<SortIcon />} title={sortTitle || 'Sort By'} onPress={openSort} />
    </View>
  );
}

const GREY = '#B9B9B9';
/**
 * Serves as the height and the least width of the badge, and half of it as the radius. A short
 * count thus sits in a circle, and a longer one stretches it into a pill.
 */
const BADGE = responsiveWidth(5);

/**
 * A half is at least 44 high, however little `responsiveHeight` gives. The side borders are 0.5
 * each, so where the halves meet they add up to a line of 1.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderTopWidth: 1, borderBottomWidth: 1, borderColor: GREY, backgroundColor: 'white' },
  half: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: getDynamicWidth(8),
    height: Math.max(responsiveHeight(6), 44),
    paddingHorizontal: getDynamicWidth(8),
    borderLeftWidth: 0.5,
    borderRightWidth: 0.5,
    borderColor: GREY,
  },
  pressed: { backgroundColor: PALE_PINK },
  title: { flexShrink: 1, fontFamily: 'demi', fontSize: getDynamicWidth(14), color: 'black' },
  badge: { minWidth: BADGE, height: BADGE, alignItems: 'center', justifyContent: 'center', borderRadius: BADGE / 2, backgroundColor: LIGHT_PINK },
  count: { fontFamily: 'demi', fontSize: getDynamicWidth(12), color: 'white' },
});
