/*
 * Lays out given amounts as a table of four columns inside an accordion that reports its toggling.
 * Rows and labels are fixed here and only the amounts come from the props.
 */
import type { ProductMini } from '@/records';
import { TableBox, TableRow } from '../details/tables';
import { Accordion } from '../FeatureAccordion';
import { detailsReport } from '../folding';

type Part =
  'silverAndDiamondPrice' | 'makingCharges' | 'makingChargesAfterDiscount' | 'initialTax' | 'finalTax' | 'finalValue' | 'finalValueAfterDiscount';
type PriceBreakupProps = Partial<Record<Part, string | number>> & { basicDetails?: ProductMini | null };

/** Not in use. A price breakup with fixed rows, which gets each amount as a prop. */
export function PriceBreakup({ basicDetails, ...amounts }: PriceBreakupProps) {
  // Each row follows the order of the header: component, value, discount, final value. Nothing is
  // calculated: making charges of 1000 and 800 give the row 1000, 20%, 800, where "20%" is fixed
  // text. The first row repeats its one amount in both value columns.
  const rows = [
    ['Silver and Diamond', amounts.silverAndDiamondPrice, '', amounts.silverAndDiamondPrice],
    ['Making Charges', amounts.makingCharges, '20%', amounts.makingChargesAfterDiscount],
    ['Tax', amounts.initialTax, '', amounts.finalTax],
    ['Final Value', amounts.finalValue, '', amounts.finalValueAfterDiscount],
  ];
  return (
    <Accordion title="Price Breakup" onToggle={detailsReport('Price Breakup', basicDetails)}>
      <TableBox>
        <TableRow values={['Component', 'Value', 'Discount', 'Final Value']} font="demi" size={12} />
        {rows.map((values, index) => (
          <TableRow key={index} values={values} size={12} />
        ))}
      </TableBox>
    </Accordion>
  );
}
