/*
 * Lists an order's lines with check boxes and a Next button. It holds no selection: a tap reports
 * the line's position, and the parent passes back changed lines. Next is shown even when nothing
 * is selected, so the parent has to check for that.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CachedImage } from '@/components/pictures/CachedImage';
import { CheckedBoxIcon, UncheckedBoxIcon } from '@/icons/features/checkBoxes';
import type { OrderLineItem } from '@/records/orders';
import { FAINT, GREY, INK, MUTED } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { OutlinedButton, TitledSheet } from '../parts';

/**
 * A line that isn't eligible is drawn faint but stays pressable. The disc and the name beside it
 * appear only for a line with a colour.
 */
function Line({ line, index, onPress }: { line: OrderLineItem; index: number; onPress: () => void }) {
  const Box = line.selected ? CheckedBoxIcon : UncheckedBoxIcon;
  // Used for the disc and its name. An ineligible line loses its own colour here.
  const color = line.blackListed ? FAINT : line.color;
  return (
    <Pressable role="checkbox" aria-checked={!!line.selected} testID={`return_items_${index}_button`} onPress={onPress} style={styles.row}>
      <Box width={24} height={24} />
      <CachedImage uri={line.src} style={styles.picture} />
      <View style={styles.words}>
        <AppText numberOfLines={2} color={line.blackListed ? FAINT : INK}>
          {line.title}
        </AppText>
        {!!line.color && (
          <View style={styles.row}>
            <View style={[styles.disc, { backgroundColor: color }]} />
            <AppText color={color}>{line.userTitle}</AppText>
          </View>
        )}
        <AppText font="demi">₹ {line.price}</AppText>
      </View>
    </Pressable>
  );
}

type ReturnItemsModalProps = {
  orderItems: OrderLineItem[];
  modalVisible: boolean;
  close: () => void;
  /** Also called for a line that isn't eligible: the parent decides what gets selected. */
  onPress: (index: number) => void;
  proceedReturn: () => void;
  warrantyMode?: boolean;
  replatingMode?: boolean;
};

export function ReturnItemsModal({ orderItems, modalVisible, close, onPress, proceedReturn, warrantyMode, replatingMode }: ReturnItemsModalProps) {
  // Warranty wins if both flags are set, and without a flag this is a return. The word also ends
  // the note under each ineligible line.
  const kind = warrantyMode ? 'Warranty' : replatingMode ? 'Replating' : 'Return';
  // Keyed by position, which is also what `onPress` reports. That works as long as the parent
  // changes lines in place and doesn't reorder them.
  return (
    <TitledSheet visible={modalVisible} title="Select Item(s)" onClose={close}>
      <AppText color={GREY}>Select item(s) for {kind.toLowerCase()}</AppText>
      {orderItems.map((line, index) => (
        <View key={index} style={styles.line}>
          <Line line={line} index={index} onPress={() => onPress(index)} />
          {line.blackListed && (
            <AppText size={12} color={MUTED}>
              This product is not eligible for {kind}
            </AppText>
          )}
        </View>
      ))}
      <OutlinedButton testID="return_items_action_button" title="Next" onPress={proceedReturn} />
    </TitledSheet>
  );
}

const styles = StyleSheet.create({
  line: { gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: responsiveWidth(3) },
  picture: { width: responsiveWidth(20), height: responsiveWidth(20), borderRadius: 8 },
  words: { flex: 1, gap: 6 },
  disc: { width: 20, height: 20, borderRadius: 10 },
});
