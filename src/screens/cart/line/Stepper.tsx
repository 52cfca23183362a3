/*
 * Draws the minus button, the quantity and the plus button of a line. It keeps no quantity of its
 * own: a tap reports the item and the direction through `onStep`, and the number changes when a
 * new `item` arrives. The upper limits are enforced here, whereas a step down is passed on at any
 * quantity, so the receiver decides what happens below one.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { MinusSquareIcon, PlusSquareIcon } from '@/icons/features/navigation';
import { getAddCartSvgXml, getRemoveCartSvgXml } from '@/icons/library/quantitySteps';
import type { CartItem } from '@/records';
import { MOST_PER_LINE } from '@/shopper/lines';
import { getDynamicWidth } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';
import { testId, faded } from './pieces';

type Look = 'pink' | 'grey' | 'plain';

const SIZE = { width: 26, height: 26 };

function Sign({ look, isUp }: { look: Look; isUp: boolean }) {
  // The plain look uses icon components in black; the other two looks pick an SVG string by their
  // name.
  if (look === 'plain') return isUp ? <PlusSquareIcon clr="black" {...SIZE} /> : <MinusSquareIcon clr="black" {...SIZE} />;
  return <SvgImage svg={isUp ? getAddCartSvgXml(look) : getRemoveCartSvgXml(look)} {...SIZE} />;
}

type StepperProps = { item: CartItem; activeQuantity: number; look: Look; index?: number; onStep: (item: CartItem, isUp: boolean) => void };

/** Changes the quantity, up to seven or the stock. */
export function Stepper({ item, activeQuantity, look, index, onStep }: StepperProps) {
  const { quantity, title = 'this piece' } = item;
  // The stock comparison is strict on purpose of the alert below: with 3 in stock and a quantity
  // of 3, the button stays active and a tap explains the limit. At a quantity of 4 it is faded and
  // disabled, as it is from `MOST_PER_LINE` on, where no alert appears.
  const isFull = quantity >= MOST_PER_LINE || quantity > activeQuantity;
  const idOf = (name: string) => index !== undefined && testId(name, index);
  // Steps up only while the quantity is below the stock, so a step from 2 to 3 passes with 3 in
  // stock and the next tap only shows the alert.
  const raise = () =>
    quantity < activeQuantity ? onStep(item, true) : showAlert(`Only ${activeQuantity} item(s) left in stock, max quantity reached`);
  return (
    <View style={styles.stepper}>
      <Pressable role="button" aria-label={`One less of ${title}`} hitSlop={9} onPress={() => onStep(item, false)} {...idOf('cart_remove_')}>
        <Sign look={look} isUp={false} />
      </Pressable>
      <AppText font="demi" size={15} align="center" aria-live="polite" style={styles.count} {...idOf('cart_item_quantity_')}>
        {quantity}
      </AppText>
      <Pressable
        role="button"
        aria-label={`One more of ${title}`}
        hitSlop={9}
        disabled={isFull}
        onPress={raise}
        style={isFull && faded}
        {...idOf('cart_add_')}>
        <Sign look={look} isUp />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row', alignItems: 'center' },
  count: { width: getDynamicWidth(28) },
});
