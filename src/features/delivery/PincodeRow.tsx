/*
 * Lets the shopper type a pincode and start the check, from the keyboard or with the button. Text,
 * error and progress all come from the `delivery` object of the parent, and every edit goes back
 * through it. The one thing kept here is whether an error has been tapped, which decides if the
 * field takes the focus when it returns.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { AppText, face } from '@/components/AppText';
import { Spinner } from '@/components/spinners/Spinner';
import { DeliveryPinIcon } from '@/icons/features/delivery';
import { LinearGradient } from '@/platform/LinearGradient';
import { FAINT, LINE, SOFT_PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import type { Delivery } from './useDelivery';

/**
 * Exported for the card, which shows errors below its "Deliver to" line in the same colour.
 */
export const ERROR_COLOUR = '#FF6666';
/**
 * The first colour is also the row's border in the loyalty look, so changing it alters both.
 */
const GOLD_CELL = ['rgba(255, 211, 133, 0.9)', 'rgba(203, 160, 90, 0.9)'] as const;
const PINK_CELL = ['rgba(248, 204, 213, 1)', 'rgba(255, 246, 248, 1)'] as const;
/**
 * Given as label too, since a placeholder disappears as soon as something is typed.
 */
const HINT = 'Enter Delivery Pincode';

/**
 * `action` is the button's text and its label. The label keeps the button named for screen readers
 * while the spinner stands in for the text.
 */
type PincodeRowProps = { delivery: Delivery; action: string; isLoyalty?: boolean };

/** The text field for the pincode and its button. An error replaces the field until it is tapped. */
export function PincodeRow({ delivery: { pincode, error, isLoading, edit, clear, check }, action, isLoyalty }: PincodeRowProps) {
  // The field is unmounted while an error shows, and `autoFocus` works only on mounting. False at
  // first, so that opening a page doesn't raise the keyboard; true after a tap on an error, so
  // that the new field is ready for typing.
  const [isCorrecting, setCorrecting] = useState(false);
  // The flag is set along with the clearing, so it is already true when the field mounts again.
  // Set any later, it would miss that moment.
  const correct = () => {
    setCorrecting(true);
    clear();
  };
  return (
    <View style={[styles.row, isLoyalty && { borderColor: GOLD_CELL[0] }]}>
      <DeliveryPinIcon newIcon width={15} height={18} />
      <View style={[styles.divider, !!error && { backgroundColor: ERROR_COLOUR }]} />
      {error ? (
        <Pressable role="button" onPress={correct} style={styles.error}>
          <AppText role="alert" size={13} color={ERROR_COLOUR}>
            {error}
          </AppText>
        </Pressable>
      ) : (
        <TextInput
          value={pincode}
          autoFocus={isCorrecting}
          onChangeText={edit}
          onSubmitEditing={check}
          placeholder={HINT}
          aria-label={HINT}
          placeholderTextColor={FAINT}
          keyboardType="number-pad"
          style={styles.field}
        />
      )}
      <LinearGradient colors={isLoyalty ? GOLD_CELL : PINK_CELL} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.cell}>
        <Pressable role="button" aria-label={action} disabled={isLoading} onPress={check} style={styles.button}>
          {isLoading ? (
            <Spinner size="small" color="black" />
          ) : (
            <AppText font="demi" color="black">
              {action}
            </AppText>
          )}
        </Pressable>
      </LinearGradient>
    </View>
  );
}

const GAP = getDynamicWidth(10);

/**
 * There is no padding on the right, so the coloured cell reaches the edge, and `overflow:
 * 'hidden'` cuts it to the rounded corners. `minWidth: 0` lets the field shrink on the web, where
 * an input has a width of its own, and `outlineWidth: 0` removes the browser's focus ring. The
 * stretched field and error make the full height of the row tappable.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP,
    minHeight: 46,
    paddingLeft: GAP,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 10,
  },
  divider: { width: 1, height: 20, backgroundColor: SOFT_PINK },
  field: {
    ...face('reg', 15),
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    color: 'black',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  error: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  cell: { alignSelf: 'stretch' },
  button: { flex: 1, width: getDynamicWidth(84), alignItems: 'center', justifyContent: 'center' },
});
