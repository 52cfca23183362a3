/*
 * Draws one pressable row of the checkout: a title, a subtitle with an arrow, and optionally a
 * detail below, which is either a line of text or an address. The parent decides through props
 * what is visible, and the row keeps no state.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { SimpleAddressItem } from '@/features/addresses/SimpleAddressItem';
import { ChevronRightBoldIcon } from '@/icons/features/navigation';
import type { UserAddress } from '@/records';
import { FAINT, GREY, INK, LINE } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { card } from './OfferCard';

/**
 * `itemType` decides what `subText` must be: a string for text, a whole address for 'address'.
 */
type CheckoutOptionsProps = {
  title: string;
  subtitle?: string;
  onPress?: () => void;
  /** Only greys the row. It can still be pressed, so that a message can explain why. */
  disabled?: boolean;
  /** Shows `subText` below, and hides the subtitle and the arrow unless `forceShow` is set. */
  showSub?: boolean;
  /**
   * Keeps the subtitle and arrow beside an open detail. A disabled row greys its subtitle only if
   * this is set.
   */
  forceShow?: boolean;
  borderTopColor?: string;
} & ({ itemType?: 'simple_text'; subText?: string } | { itemType: 'address'; subText: UserAddress });

export function CheckoutOptions(props: CheckoutOptionsProps) {
  const { title, subtitle, onPress, disabled, showSub, forceShow, borderTopColor = LINE } = props;
  return (
    <Pressable role="button" onPress={onPress} style={[styles.block, { borderTopColor }]}>
      <View style={[card.row, styles.inset]}>
        <AppText font="demi" color={disabled ? FAINT : INK} style={card.grown}>
          {title}
        </AppText>
        {(forceShow || !showSub) && (
          <>
            <AppText color={disabled && forceShow ? FAINT : INK}>{subtitle}</AppText>
            <ChevronRightBoldIcon width={18} height={18} />
          </>
        )}
      </View>
      {showSub && props.itemType === 'simple_text' && (
        <AppText color={GREY} style={[styles.inset, styles.note]}>
          {props.subText}
        </AppText>
      )}
      {showSub && props.itemType === 'address' && (
        <View style={styles.inert}>
          <SimpleAddressItem item={props.subText} index={0} hideEdit hideBottomLine />
        </View>
      )}
    </Pressable>
  );
}

/**
 * `inert` lets touches pass through the address, so pressing it presses the row itself.
 */
const styles = StyleSheet.create({
  block: { borderTopWidth: StyleSheet.hairlineWidth },
  inset: { paddingHorizontal: getDynamicWidth(20) },
  note: { paddingBottom: getDynamicWidth(14) },
  inert: { pointerEvents: 'none' },
});
