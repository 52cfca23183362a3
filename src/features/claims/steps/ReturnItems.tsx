/*
 * Lets the shopper tick the lines of the claim, with the ineligible ones listed faded and disabled
 * below the others. A tick and a step of the quantity take the same path: both report a wanted
 * count, `withQuantity` turns it into a new list, and the parent stores that. No state is kept
 * here, so the rows show what `items` says.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CheckedBoxIcon, UncheckedBoxIcon } from '@/icons/features/checkBoxes';
import { MinusSquareIcon, PlusSquareIcon } from '@/icons/features/navigation';
import { INK, LINE, PINK, RED } from '@/utils/colors';
import type { ClaimLine } from '../claim';
import { withQuantity } from '../lineRules';
import { GAP, LineSummary, StepBody, StepButton } from './parts';

const ICON = { width: 24, height: 24 };

type RowProps = { item: ClaimLine; index: number; hasStepper?: boolean; onQuantity: (count: number) => void };

/**
 * As long as no count was chosen, the whole quantity counts as selected.
 */
function Stepper({ item: { quantity = 1, selectedQuantity = quantity }, onQuantity }: RowProps) {
  const step = (label: string, count: number, Icon: typeof PlusSquareIcon) => {
    // Keeps the count between 1 and `quantity`. With 3 pieces, all selected, "More" would give 4
    // and is off, while "Fewer" gives 2. At 1, "Fewer" is off too: a line is deselected by its
    // checkbox, not by the stepper.
    const isOff = count < 1 || count > quantity;
    return (
      <Pressable role="button" aria-label={label} disabled={isOff} onPress={() => onQuantity(count)} hitSlop={8} style={isOff && styles.faded}>
        <Icon clr={INK} {...ICON} />
      </Pressable>
    );
  };
  return (
    <View style={styles.stepper}>
      {step('Fewer', selectedQuantity - 1, MinusSquareIcon)}
      <AppText testID="claim_item_quantity" font="demi" size={16}>
        {selectedQuantity}
      </AppText>
      {step('More', selectedQuantity + 1, PlusSquareIcon)}
    </View>
  );
}

/**
 * A press on the checkbox reports 0 to deselect the line, or `Infinity` to ask for as many as
 * there are. The stepper appears only where there is something to choose: on a selected line of
 * more than one piece.
 */
function Row(props: RowProps) {
  const { item, index, hasStepper, onQuantity } = props;
  const { selected = false, blackListed, quantity = 1 } = item;
  return (
    <View style={[styles.row, blackListed && styles.faded]}>
      <Pressable
        role="checkbox"
        aria-checked={selected}
        testID={`claim_item_${index}`}
        disabled={blackListed}
        onPress={() => onQuantity(selected ? 0 : Infinity)}
        style={[styles.row, styles.choice]}>
        {selected ? <CheckedBoxIcon fill={PINK} {...ICON} /> : <UncheckedBoxIcon {...ICON} />}
        <LineSummary item={item} />
      </Pressable>
      {hasStepper && selected && quantity > 1 && <Stepper {...props} />}
    </View>
  );
}

/**
 * `returnMode` also completes the sentence above the ineligible lines. Its default, "return", is
 * only meant for that text: the stepper needs exactly "Return", so it doesn't show by default.
 */
type ReturnItemsProps = { items: ClaimLine[]; setItems: (items: ClaimLine[]) => void; onPress: () => void; returnMode?: string };

/** Which lines the claim is for and, in a return, how many of each. */
export function ReturnItems({ items, setItems, onPress, returnMode = 'return' }: ReturnItemsProps) {
  // Goes through the whole list for either group, so `index` remains the place in `items`. If the
  // second of three lines is ineligible, the first group has `claim_item_0` and `claim_item_2`,
  // and the second has `claim_item_1`.
  const rows = (isIneligible: boolean) =>
    items.map(
      (item, index) =>
        !!item.blackListed === isIneligible && (
          <Row
            key={index}
            {...{ item, index }}
            hasStepper={returnMode === 'Return'}
            onQuantity={(count) => setItems(withQuantity(items, item, count))}
          />
        ),
    );
  return (
    <>
      <StepBody>
        {rows(false)}
        {items.some(({ blackListed }) => blackListed) && (
          <AppText color={RED} style={styles.ineligible}>{`Below products are not eligible for ${returnMode}`}</AppText>
        )}
        {rows(true)}
      </StepBody>
      <StepButton disabled={!items.some(({ selected }) => selected)} onPress={onPress} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GAP },
  choice: { flex: 1 },
  faded: { opacity: 0.45 },
  stepper: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  ineligible: { paddingTop: GAP, borderTopWidth: 1, borderTopColor: LINE },
});
