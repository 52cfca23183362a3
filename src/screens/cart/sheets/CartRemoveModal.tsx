/*
 * Asks whether a line should leave the cart for good or go to the wishlist. It changes nothing
 * itself: both buttons report through the one `onPress` and differ only in its argument, and the
 * cross and the sheet call `onClose`.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { GenericButton } from '@/components/buttons';
import { BottomSheet } from '@/components/windows';
import type { CartItem } from '@/records';
import { GREY, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { Cross, LinePicture } from '../line/pieces';

/**
 * `move` is true for the wishlist and false for plain removal. `item` may be missing, in which
 * case the question appears without a picture. A press on either button doesn't call `onClose`, so
 * closing the sheet after a choice is up to the handler of `onPress`.
 */
type CartRemoveModalProps = { visible: boolean; item?: CartItem; onPress: (move: boolean) => void; onClose: () => void };

export function CartRemoveModal({ visible, item, onPress, onClose }: CartRemoveModalProps) {
  return (
    <BottomSheet visible={visible} label="Move from cart?" onClose={onClose}>
      <View style={styles.question}>
        {item && <LinePicture item={item} side={getDynamicWidth(76)} />}
        <View style={styles.words}>
          <AppText role="heading" font="demi" size={17}>
            Move from cart?
          </AppText>
          <AppText line={20} color={GREY}>
            Are you sure you want to move this item from cart?
          </AppText>
        </View>
        <Cross label="Close" size={24} onPress={onClose} />
      </View>
      <View style={styles.buttons}>
        <GenericButton
          title="Remove"
          textColor={PINK}
          borderRadius={8}
          buttonStyles={styles.framed}
          customStyles={styles.half}
          onPress={() => onPress(false)}
        />
        <GenericButton
          title="Move to Wishlist"
          textColor="white"
          backgroundColor={PINK}
          borderRadius={8}
          buttonStyles={styles.framed}
          customStyles={styles.half}
          onPress={() => onPress(true)}
        />
      </View>
    </BottomSheet>
  );
}

const SPACE = getDynamicWidth(20);

/**
 * `half` gives both buttons equal widths. Both also take the `framed` border, which keeps the
 * outlined one and the filled one the same size.
 */
const styles = StyleSheet.create({
  question: { flexDirection: 'row', gap: getDynamicWidth(14), padding: SPACE },
  words: { flex: 1, justifyContent: 'center', gap: 6 },
  buttons: { flexDirection: 'row', gap: getDynamicWidth(12), paddingHorizontal: SPACE, paddingBottom: SPACE },
  half: { flex: 1 },
  framed: { borderWidth: 1, borderColor: PINK },
});
