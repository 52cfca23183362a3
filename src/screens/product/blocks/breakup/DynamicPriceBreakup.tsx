/*
 * Draws the parts of a price as a striped-down table whose cells carry their formatting as tags in
 * the text. `piecesOfCell` cuts each cell into texts and tooltips, and `Row` gives each piece its
 * look. The table is returned bare for a card of products bought together, or else inside an
 * accordion that reports when it is toggled.
 */
import { StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { AppText } from '@/components/AppText';
import { Tooltip } from '@/components/tooltip/Tooltip';
import type { ProductMini } from '@/records';
import { EDGE, INK, LINE, MIST, MUTED, PALE_PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { Accordion } from '../FeatureAccordion';
import { detailsReport } from '../folding';
import { ROW } from '../looks';
import { listOf } from '../records';
import { piecesOfCell } from './markup';

const GOLD_ROWS = { row: '#FFFCF5', total: '#FDF8E8' };
const PINK_ROWS = { row: '#FFFAFB', total: PALE_PINK };

function Row({ data, isLastRow, backgroundColor }: { data: unknown[]; isLastRow: boolean; backgroundColor: string }) {
  // Three cells are placed start, centre, end, and two are placed start, end. The first place is
  // tested first, so a single cell stays at the start.
  const sideOf = (place: number) => (place === 0 ? 'flex-start' : place === data.length - 1 ? 'flex-end' : 'center');
  // A cell such as `<strike>500</strike> <b>400</b>` becomes three pieces: a struck 500, a space
  // and a bold 400. In the last row the colour for totals wins over the one for struck text, but
  // the line through it stays.
  return (
    <View style={[styles.row, isLastRow && styles.total, { backgroundColor }]}>
      {data.map((text, place) => (
        <View key={place} style={[styles.cell, place === 0 && data.length <= 3 && styles.label, { justifyContent: sideOf(place) }]}>
          {piecesOfCell(text).map((piece, index) =>
            'tooltip' in piece ? (
              <Tooltip key={index} text={piece.tooltip} infoSize={16} color={MUTED} backgroundColor={LINE} textColor="black" bottomRight newTooltip />
            ) : (
              <AppText
                key={index}
                font={piece.isBold ? 'bold' : 'reg'}
                color={isLastRow ? INK : piece.isStruck ? EDGE : MUTED}
                style={[styles.piece, piece.isStruck && styles.struck]}>
                {piece.text}
              </AppText>
            ),
          )}
        </View>
      ))}
    </View>
  );
}

type DynamicPriceBreakupProps = {
  /** Rows of texts with markup. The last row is the total. */
  rows?: unknown[][] | null;
  /**
   * Used only for the reports; the table doesn't depend on it.
   */
  basicDetails?: ProductMini | null;
  /** Shows only the table, for a card of products bought together. Otherwise it is in an accordion. */
  isFBT?: boolean;
};

/** The parts of a price as a plain table. */
export function DynamicPriceBreakup({ rows, basicDetails, isFBT = false }: DynamicPriceBreakupProps) {
  const all = listOf(rows);
  // Without rows there is no accordion either, so no header is left that opens onto nothing.
  if (!all.length) return null;
  const colours = isFBT ? GOLD_ROWS : PINK_ROWS;
  const table = (
    <View style={styles.table}>
      {all.map((row, index) => {
        // The total is known only by its place, so a single row is drawn as the total and the
        // order of the rows matters.
        const isLast = index === all.length - 1;
        return <Row key={index} data={listOf(row)} isLastRow={isLast} backgroundColor={isLast ? colours.total : colours.row} />;
      })}
    </View>
  );
  // Returning here means that the bare table sends no reports.
  if (isFBT) return table;

  // The first report is told whether the section is opening. The second is sent on every call,
  // whatever `isOpening` is.
  const report = (isOpening: boolean) => {
    detailsReport('Price Breakup', basicDetails)(isOpening);
    const product = { product_id: basicDetails?.id, title: basicDetails?.title, price: basicDetails?.price };
    sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'GoldPDPPriceBreakupclick', product);
  };
  return (
    <Accordion title="Price Breakup" onToggle={report}>
      {table}
    </Accordion>
  );
}

/**
 * With up to three cells the first grows by 1.8, so in a row of three it gets 1.8 of 3.8 parts,
 * about 47%. With four or more all cells are equally wide.
 */
const styles = StyleSheet.create({
  table: { overflow: 'hidden', borderWidth: 1, borderColor: MIST, borderRadius: 12 },
  row: { ...ROW, gap: 4, paddingHorizontal: getDynamicWidth(12), paddingVertical: getDynamicWidth(8) },
  total: { paddingVertical: getDynamicWidth(14) },
  cell: { ...ROW, flex: 1, flexWrap: 'wrap' },
  label: { flex: 1.8 },
  piece: { flexShrink: 1 },
  struck: { textDecorationLine: 'line-through' },
});
