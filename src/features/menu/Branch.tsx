/*
 * Renders what lies below an open node of the menu, by recursion: a branch holds a grid, and each
 * cell of the grid gets a branch one level deeper. A branch finds out for itself whether its node
 * is open, so the grid can place one for each child and leave the closed ones to render nothing.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { PALE_PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { CategoryItem } from './CategoryItem';
import { CollectionFilters } from './CollectionFilters';
import { inPairs, isRendered, types, type DrawerMenuItem } from './tree';
import { useIsOpen } from './useIsOpen';

type BranchProps = { item: DrawerMenuItem; level: number; /** The column of the cell that it belongs to. */ column?: number };

/**
 * Compared with the title in the menu data. A node with another title has no background at level
 * 1, and its cells get the larger text.
 */
const LATEST = 'Latest Collections';

/** Two cells per line. The children of an open cell are below its line, as wide as the whole grid. */
function Grid({ item, level }: BranchProps) {
  // Filtered before pairing, so that a hidden child leaves no gap in a line.
  return inPairs(item.children?.filter(isRendered) ?? []).map((pair, line) => (
    <Fragment key={line}>
      <View style={styles.line}>
        {pair.map((child, column) => (
          <View key={column} style={styles.place}>
            <CategoryItem item={child} level={level + 1} isLatestCollection={item.title === LATEST} />
          </View>
        ))}
      </View>
      {pair.map((child, column) => (
        <Branch key={column} item={child} level={level + 1} column={column} />
      ))}
    </Fragment>
  ));
}

/** What is shown below an open node: its children, or the filters of its collection. */
export function Branch({ item, level, column = 0 }: BranchProps) {
  const isOpen = useIsOpen(item);
  const hasFilters = item.type === types.collection;
  // A collection needs no children, since its filters are the content. Other nodes without
  // children show nothing even when open.
  if (!isOpen || (!hasFilters && !item.children?.length)) return null;

  const hasBackground = level > 1 || hasFilters || item.title === LATEST;
  // The pointer marks the opened cell: 25% is the middle of the left column and 75% that of the
  // right one. Its negative margin, half its width of 30, centres it there.
  return (
    <View style={level === 1 ? styles.underRow : styles.underCell}>
      {hasBackground && <View style={[styles.pointer, { left: column ? '75%' : '25%' }]} />}
      <View style={hasBackground && styles.background}>{hasFilters ? <CollectionFilters item={item} /> : <Grid item={item} level={level} />}</View>
    </View>
  );
}

/**
 * Each cell has this padding on its own side, so neighbours are two of them apart.
 */
const HALF_GAP = responsiveWidth(1.25);

const styles = StyleSheet.create({
  underRow: { paddingHorizontal: HALF_GAP * 2, paddingVertical: HALF_GAP * 2 },
  underCell: { paddingHorizontal: HALF_GAP, paddingBottom: HALF_GAP },
  line: { flexDirection: 'row' },
  place: { width: '50%', padding: HALF_GAP },
  background: { padding: HALF_GAP, borderRadius: 10, backgroundColor: PALE_PINK },
  pointer: {
    width: 30,
    marginLeft: -15,
    borderWidth: 15,
    borderTopWidth: 0,
    borderBottomWidth: 12,
    borderColor: 'transparent',
    borderBottomColor: PALE_PINK,
  },
});
