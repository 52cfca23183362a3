/*
 * Puts product specifications as tables into an accordion, in two forms: one bordered table for
 * each section, with a title band and headers, or a single table of plain rows. Both build on
 * `TableBox` and `TableRow` and pass toggles to `detailsReport` under one common name.
 */
import { StyleSheet, View } from 'react-native';
import type { Specification } from '@/api/productPage';
import { AppText } from '@/components/AppText';
import type { ProductMini } from '@/records';
import { GREY, INK, MUTED, PALE_PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { Accordion } from '../FeatureAccordion';
import { detailsReport } from '../folding';
import { listOf } from '../records';
import { TableBox, TableRow } from './tables';

/**
 * The name used in reports. `ProductSpecificationsNew` shows a different title, so its visible
 * wording can change without changing what is reported.
 */
const REPORTED = 'Product Specifications';

/**
 * `Row` differs between the two tables: whole sections in one, lists of texts in the other.
 */
type Props<Row> = { rows?: Row[] | null; basicDetails?: ProductMini | null };

/** A table for each part of the piece: metal, stones, size. */
export function ProductSpecificationsNew({ rows, basicDetails }: Props<Specification>) {
  // Without sections the accordion is left out altogether, so nobody opens an empty one.
  if (!listOf(rows).length) return null;
  // The header row has no dividers, the data rows do. `isBold` acts through the colour here: INK
  // instead of MUTED.
  return (
    <Accordion title="Specifications" onToggle={detailsReport(REPORTED, basicDetails)}>
      <AppText color={GREY}>{basicDetails?.title}</AppText>
      {listOf(rows).map((section, index) => (
        <TableBox key={index}>
          <View style={styles.band}>
            <AppText font="demi" size={16}>
              {section?.title}
            </AppText>
          </View>
          <TableRow values={section?.headers} size={15} />
          {listOf(section?.data).map((row, place) => (
            <TableRow key={place} values={row?.values} color={row?.isBold ? INK : MUTED} isDivided />
          ))}
        </TableBox>
      ))}
    </Accordion>
  );
}

/** Not in use. Like `ProductSpecificationsNew`, but one table, from plain rows of texts. */
export function ProductSpecifications({ rows, basicDetails }: Props<string[]>) {
  // `isSpread` sets the first column flush left and the last one flush right.
  return (
    <Accordion title={REPORTED} onToggle={detailsReport(REPORTED, basicDetails)}>
      <TableBox>
        {listOf(rows).map((values, index) => (
          <TableRow key={index} values={values} size={12} isSpread />
        ))}
      </TableBox>
    </Accordion>
  );
}

const styles = StyleSheet.create({
  band: { paddingHorizontal: getDynamicWidth(12), paddingVertical: getDynamicWidth(9), backgroundColor: PALE_PINK },
});
