/*
 * Draws the price breakdown of a cart or an order. `billRows` decides which rows there are and
 * formats their amounts, `rowLook` turns a row's kind into colours and notes, and `RowItem` lays
 * out those rows as well as the total. The total is taken from the bill and not added up from the
 * rows. Nothing is kept in state, so a new bill simply gives new rows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { Tooltip } from '@/components/tooltip';
import { useZennoPercentage } from '@/config/membership';
import { FAINT, GREEN, LINE, MUTED } from '@/utils/colors';
import { formatIndianCurrency } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';
import { billRows, type Bill, type BillRow } from './billRows';

/**
 * Used as margin by the heading and the divider and as padding by the rows. Their texts line up,
 * while the tint of the coins row still reaches the edges.
 */
const SIDE = getDynamicWidth(16);

type RowItemProps = {
  title: string;
  titleNote?: string;
  value: ReactNode;
  valueNote?: string;
  /** The value's colour. */
  color?: string;
  bold?: boolean;
  showToolTip?: boolean;
  orderConfirmMode?: boolean;
  customStyles?: StyleProp<ViewStyle>;
};

/**
 * Serves the bill's rows and the total alike. The notes are left out when empty, and
 * `customStyles` comes last so that it wins over the row's own styles.
 */
function RowItem({ title, titleNote, value, valueNote, color = 'black', bold, showToolTip, orderConfirmMode, customStyles }: RowItemProps) {
  // Made from the visible title: "Total MRP" gives `bill_details_total_mrp`, and punctuation stays
  // in. Rewording a title therefore changes the ids that tests look for.
  const id = `bill_details_${title.toLowerCase().replaceAll(' ', '_')}`;
  // `as const` keeps 'demi' and 'reg' as literal types; otherwise `font` would widen to any
  // string.
  const look = { font: bold ? 'demi' : 'reg', size: orderConfirmMode ? 14 : 15, line: 20 } as const;
  // The ids are only for tests: without a label of their own, the texts are what a screen reader reads.
  return (
    <View style={[styles.row, !orderConfirmMode && styles.inset, customStyles]}>
      <AppText {...look} color="black" style={styles.title} testID={`${id}_text`}>
        {title}
        {!!titleNote && (
          <AppText size={11} color={MUTED}>
            {titleNote}
          </AppText>
        )}
      </AppText>
      <View style={styles.amount}>
        <View style={styles.value}>
          <AppText {...look} color={color} testID={`${id}_value_text`}>
            {value}
          </AppText>
          {showToolTip && <Tooltip text="Final amount will be calculated at checkout" infoSize={16} showAtTop />}
        </View>
        {!!valueNote && (
          <AppText size={11} color={MUTED}>
            {valueNote}
          </AppText>
        )}
      </View>
    </View>
  );
}

/**
 * A row without a kind is black and a discount green. Free shipping reads "₹99  ₹0" with the 99
 * struck through; that 99 is fixed text and doesn't come from the bill.
 */
function rowLook({ kind, value }: BillRow): Omit<RowItemProps, 'title'> {
  if (kind === 'coins') return { value, color: GREEN, titleNote: ' (Auto applied)', customStyles: styles.coins };
  if (kind !== 'freeShipping') return { value, color: kind === 'discount' ? GREEN : 'black' };
  return {
    value: (
      <>
        <Span color={FAINT}>₹</Span>
        <Span color={FAINT} style={styles.struck}>
          99
        </Span>
        {`  ${value}`}
      </>
    ),
  };
}

type BillDetailsProps = {
  data?: Bill | null;
  /** If neither mode is set, the total is called an estimate, as in the cart. */
  checkoutMode?: boolean;
  /** For a card that has its own margins. */
  orderConfirmMode?: boolean;
};

/** "Price Details": a row for each part of the bill, and the total. */
export function BillDetails({ data, checkoutMode = false, orderConfirmMode = false }: BillDetailsProps) {
  // This is about the shop's rate, not about the shopper: with a rate above 0 the club row is
  // there even without a discount, and then shows "---".
  const hasMemberDiscount = useZennoPercentage() > 0;
  // Until there is a bill, the block is still drawn, with zero for the MRP, the shipping and the
  // total.
  const bill = data ?? { items: 1 };
  // A final total is bold and has no tooltip; an estimate is the other way round.
  const isFinal = checkoutMode || orderConfirmMode;
  // `false` is allowed in a style array and adds nothing, so a card with its own margins gets no
  // second ones.
  const margins = !orderConfirmMode && styles.margins;
  return (
    <View style={styles.block}>
      <View style={[styles.heading, margins, !orderConfirmMode && styles.ruled]}>
        <AppText role="heading" font="demi" color="black" style={!orderConfirmMode && styles.capitals} testID="bill_details_title_text">
          Price Details ({bill.items} items)
        </AppText>
      </View>
      {billRows(bill, hasMemberDiscount).map((row) => (
        <RowItem key={row.title} title={row.title} {...rowLook(row)} orderConfirmMode={orderConfirmMode} />
      ))}
      <View style={[styles.divider, margins]} />
      <RowItem
        title={isFinal ? 'Total Amount' : 'Estimated Amount:'}
        value={`₹${formatIndianCurrency(bill.totalAmount ?? 0)}`}
        valueNote="(incl. of all taxes)"
        bold={isFinal}
        showToolTip={!isFinal}
        orderConfirmMode={orderConfirmMode}
      />
    </View>
  );
}

/**
 * `ruled` must follow `heading` in the style array, since its bottom margin of 8 replaces the 4.
 */
const styles = StyleSheet.create({
  block: { paddingBottom: 8, backgroundColor: 'white' },
  heading: { paddingTop: 16, paddingBottom: 10, marginBottom: 4 },
  ruled: { borderBottomWidth: 1, borderBottomColor: LINE, marginBottom: 8 },
  capitals: { textTransform: 'uppercase' },
  margins: { marginHorizontal: SIDE },
  inset: { paddingHorizontal: SIDE },
  row: { flexDirection: 'row', gap: 12, paddingVertical: 6 },
  title: { flex: 1 },
  amount: { alignItems: 'flex-end' },
  value: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  coins: { backgroundColor: '#FFDCE333' },
  struck: { textDecorationLine: 'line-through' },
  divider: { height: 1, marginVertical: 8, backgroundColor: LINE },
});
