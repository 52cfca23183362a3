/*
 * Lays out one table row with cells of equal width, as a heading, a plain row or a marked one.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { INK, LINE, PINK, SOFT_PINK } from '@/utils/colors';
import { responsiveHeight } from '@/utils/sizing';

/**
 * The height is fixed and exported because the ring checker multiplies it by a row's index to
 * scroll there; rows that grew with their text would break that.
 */
export const ROW = responsiveHeight(6);

type SizeRowProps = { cells: (string | number)[]; isHeader?: boolean; isMarked?: boolean };

/** A row of a table of ring sizes. */
export const SizeRow = ({ cells, isHeader, isMarked }: SizeRowProps) => (
  <View style={[styles.row, isHeader && styles.header, isMarked && styles.marked]}>
    {cells.map((cell, column) => (
      <AppText
        key={column}
        font={isHeader || isMarked ? 'demi' : 'reg'}
        size={isHeader ? 13 : 14}
        color={isHeader ? 'white' : INK}
        align="center"
        style={styles.cell}>
        {cell}
      </AppText>
    ))}
  </View>
);

/**
 * `header` and `marked` are applied after `row`, so their backgrounds replace its white.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: ROW, borderBottomWidth: 1, borderBottomColor: LINE, backgroundColor: 'white' },
  header: { borderBottomWidth: 0, backgroundColor: PINK },
  marked: { backgroundColor: SOFT_PINK },
  cell: { flex: 1, paddingHorizontal: 6 },
});
