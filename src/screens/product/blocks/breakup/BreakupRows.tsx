/*
 * Turns the rows of a price breakup into lines of cells, for both the page and the detail sheet.
 * Each row passes the same checks in order: one that isn't a list is dropped, a separator becomes
 * a thin line or gap, and on the page a row without a mark is left out. What remains is drawn cell
 * by cell, with any tooltip split from its text.
 */
import { StyleSheet, View } from 'react-native';
import type { PriceBreakupCell } from '@/api/productPage';
import { AppText } from '@/components/AppText';
import { Tooltip } from '@/components/tooltip/Tooltip';
import { CHARCOAL } from '@/utils/colors';
import { getFormatedText } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';
import { ROW } from '../looks';
import { listOf } from '../records';
import { getCleanTextAndTooltip } from './markup';

function Cell({ cell, isFirst, isLast }: { cell?: PriceBreakupCell; isFirst: boolean; isLast: boolean }) {
  // For example, `Making <i>Per gram</i>` shows "Making" with the tooltip "Per gram". A missing
  // text shows "-", but a subtitle stays blank.
  const { shown, tooltip } = getCleanTextAndTooltip(cell?.text, cell?.isSubtitle);
  const color = cell?.isSubtitle ? '#278A37' : cell?.isHeader ? '#755B14' : CHARCOAL;
  // A lone cell is both first and last, and it stays on the left like any first cell.
  const isRight = isLast && !isFirst;
  return (
    <View style={[styles.cell, isFirst && styles.first, isRight && styles.right]}>
      <AppText font={cell?.isBold ? 'demi' : 'reg'} size={12} color={color} align={isRight ? 'right' : 'left'} style={styles.text}>
        {getFormatedText(shown)}
      </AppText>
      {!!tooltip && <Tooltip text={tooltip} infoSize={14} color="#000000D9" backgroundColor="#FFF9E9" textColor="black" bottomLeft />}
    </View>
  );
}

/** The rows of a price breakup. The sheet shows all of them with separators, the page only those marked for it. */
export function BreakupRows({ rows, isModal }: { rows?: PriceBreakupCell[][]; isModal: boolean }) {
  return listOf(rows).map((row, index) => {
    if (!Array.isArray(row)) return null;
    // The first cell decides for the whole row. This comes before the check of `isPdp`, so
    // separators also stay on the page, where they have no colour and only add space.
    if (row[0]?.isSeparator) return <View key={index} style={[styles.separator, isModal && row[0].isModal && styles.hairline]} />;
    // One marked cell is enough to keep the entire row.
    if (!isModal && !row.some((cell) => cell?.isPdp)) return null;
    return (
      <View key={index} style={[styles.row, isModal && styles.roomy]}>
        {row.map((cell, place) => (
          <Cell key={place} cell={cell} isFirst={place === 0} isLast={place === row.length - 1} />
        ))}
      </View>
    );
  });
}

/**
 * The first cell grows twice as much as the others, so in a row of three it gets about half the
 * width.
 */
const styles = StyleSheet.create({
  row: { ...ROW, gap: 4, marginBottom: getDynamicWidth(8) },
  roomy: { marginBottom: getDynamicWidth(12) },
  cell: { ...ROW, flex: 1 },
  first: { flex: 2 },
  right: { justifyContent: 'flex-end' },
  text: { flexShrink: 1 },
  separator: { height: StyleSheet.hairlineWidth, marginBottom: getDynamicWidth(4) },
  hairline: { marginBottom: getDynamicWidth(12), backgroundColor: '#70707040' },
});
