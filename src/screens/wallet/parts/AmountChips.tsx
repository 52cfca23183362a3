/*
 * Offers three fixed amounts and "Other" as a row of radio buttons. It holds no state: the parent
 * passes the chosen chip in and learns of each press through onChoose.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { LINE } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

/** Null stands for "Other", where the shopper types the amount. */
export type Chip = number | null;

/**
 * The label tests whether the chip is truthy, so a chip of 0 would read "Other". Null can't be a
 * React key, hence the key "other".
 */
const CHIPS: Chip[] = [500, 1000, 1500, null];

/**
 * With `chosen` undefined no chip is marked, since the strict comparison doesn't equate null with
 * undefined.
 */
export const AmountChips = ({ chosen, onChoose }: { chosen: Chip | undefined; onChoose: (chip: Chip) => void }) => (
  <View role="radiogroup" accessibilityLabel="Amount" style={styles.block}>
    <AppText color="black">Amount</AppText>
    <View style={styles.row}>
      {CHIPS.map((chip) => (
        <Pressable
          key={chip ?? 'other'}
          role="radio"
          aria-checked={chip === chosen}
          onPress={() => onChoose(chip)}
          style={[styles.chip, chip === chosen && styles.chosen]}>
          <AppText font="demi">{chip ? `Rs. ${chip}` : 'Other'}</AppText>
        </Pressable>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  block: { gap: responsiveWidth(2.5) },
  row: { flexDirection: 'row', gap: responsiveWidth(2.5) },
  chip: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: LINE, borderRadius: 6 },
  chosen: { borderColor: 'black' },
});
