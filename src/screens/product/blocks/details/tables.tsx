/*
 * Supplies the building blocks for tables: a rounded frame and a row that divides its width
 * equally among its cells. Rows know nothing of each other, so columns line up only if the rows
 * have the same number of cells.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, type AppTextProps } from '@/components/AppText';
import { LINE, MIST } from '@/utils/colors';
import { getFormatedText } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';
import { listOf } from '../records';

/**
 * `font`, `size` and `color` go to the text of every cell unchanged.
 */
type TableRowProps = Pick<AppTextProps, 'font' | 'size' | 'color'> & {
  values?: unknown[];
  isDivided?: boolean;
  /** Aligns the first cell to the left edge and the last one to the right edge. */
  isSpread?: boolean;
};

/** A row of equally wide cells. Their texts may contain the server's markup. */
export function TableRow({ values, isDivided = false, isSpread = false, ...look }: TableRowProps) {
  const cells = listOf(values);
  const last = cells.length - 1;
  // With `isSpread`, three cells are aligned left, center, right. A single cell is both first and
  // last and goes left, because that test comes first.
  const alignOf = (place: number) => (isSpread && place === 0 ? 'left' : isSpread && place === last ? 'right' : 'center');
  // The last cell gets no divider, so three cells have two lines between them. `?? ''` leaves a
  // missing value blank instead of printing "null", while 0 still shows as "0".
  return (
    <View style={styles.row}>
      {cells.map((value, place) => (
        <View key={place} style={[styles.cell, isDivided && place < last && styles.divided]}>
          <AppText {...look} align={alignOf(place)}>
            {getFormatedText(String(value ?? ''), 'bold')}
          </AppText>
        </View>
      ))}
    </View>
  );
}

/**
 * The frame clips its content, so a coloured band inside follows the rounded corners.
 */
export const TableBox = ({ children }: { children: ReactNode }) => <View style={styles.box}>{children}</View>;

const styles = StyleSheet.create({
  box: { overflow: 'hidden', borderWidth: 1, borderColor: MIST, borderRadius: 10 },
  row: { flexDirection: 'row', paddingVertical: getDynamicWidth(8) },
  cell: { flex: 1, justifyContent: 'center', paddingHorizontal: getDynamicWidth(8) },
  divided: { borderRightWidth: 1, borderColor: LINE },
});
