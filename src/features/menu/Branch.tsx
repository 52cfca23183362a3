import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { PALE_PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { CategoryItem } from './CategoryItem';
import { CollectionFilters } from './CollectionFilters';
import { inPairs, isRendered, types, type DrawerMenuItem } from './tree';
import { useIsOpen } from './useIsOpen';

type BranchProps = { item: DrawerMenuItem; level: number; /** The column of the cell that it hangs from. */ column?: number };

const LATEST = 'Latest Collections';

/** Two cells to a line. What a cell opens into lies below its line, as wide as the grid. */
function Grid({ item, level }: BranchProps) {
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

/** What an open node shows under itself. */
export function Branch({ item, level, column = 0 }: BranchProps) {
  const isOpen = useIsOpen(item);
  const hasFilters = item.type === types.collection;
  if (!isOpen || (!hasFilters && !item.children?.length)) return null;

  const hasGround = level > 1 || hasFilters || item.title === LATEST;
  return (
    <View style={level === 1 ? styles.underRow : styles.underCell}>
      {hasGround && <View style={[styles.pointer, { left: column ? '75%' : '25%' }]} />}
      <View style={hasGround && styles.ground}>{hasFilters ? <CollectionFilters item={item} /> : <Grid item={item} level={level} />}</View>
    </View>
  );
}

const HALF_GAP = responsiveWidth(1.25);

const styles = StyleSheet.create({
  underRow: { paddingHorizontal: HALF_GAP * 2, paddingVertical: HALF_GAP * 2 },
  underCell: { paddingHorizontal: HALF_GAP, paddingBottom: HALF_GAP },
  line: { flexDirection: 'row' },
  place: { width: '50%', padding: HALF_GAP },
  ground: { padding: HALF_GAP, borderRadius: 10, backgroundColor: PALE_PINK },
  pointer: { width: 30, marginLeft: -15, borderWidth: 15, borderTopWidth: 0, borderBottomWidth: 12, borderColor: 'transparent', borderBottomColor: PALE_PINK },
});
