/*
 * Shows a window with four sample rings drawn as circles, each with its range in centimetres
 * below. Whether it is open is up to the parent: the window, the close button and the link all
 * report through `onClose`. The link also moves on to the screen where shoppers can check a ring
 * they own.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { ModalWindow } from '@/components/windows';
import { CloseIcon } from '@/icons/CloseIcon';
import { useGo } from '@/navigation/go';
import { EDGE, GREY, INK, MUTED } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { chooser } from './chooserStyles';

/**
 * `size` serves three times: as the number in the circle, as the measure for drawing it and as the
 * React key, so it must be unique. `range` needs " - " between its two values, because `RingItem`
 * breaks the line there.
 */
const SIZES = [
  { size: 17, range: '1.80cm - 1.84cm' },
  { size: 20, range: '1.90cm - 1.94cm' },
  { size: 22, range: '1.95cm - 2.00cm' },
  { size: 24, range: '2.01cm - 2.06cm' },
];

/**
 * Draws one sample. The range is split after the dash, so "1.80cm - 1.84cm" takes two short lines
 * and fits a quarter of the row.
 */
function RingItem({ size, range }: (typeof SIZES)[number]) {
  // Each step in size adds 2 to the side before scaling, on a base of 14: size 17 gives 48 and
  // size 24 gives 62. The circles are thus meant for comparison with each other, not as a template
  // to lay a ring on. Half the side as radius makes the square a circle.
  const side = getDynamicWidth(14 + 2 * size);
  return (
    <View style={styles.item}>
      <View style={[styles.ring, { width: side, height: side, borderRadius: side / 2 }]}>
        <AppText font="demi" size={16}>
          {size}
        </AppText>
      </View>
      <AppText size={12} color={GREY} align="center">
        {range.replace(' - ', ' -\n')}
      </AppText>
    </View>
  );
}

/** Four common ring sizes, with a link to measure one's own. */
export function RingSizeGuideModal({ visible = false, onClose }: { visible?: boolean; onClose: () => void }) {
  const go = useGo();
  const measure = () => {
    // The parent holds `visible`, so it has to be told to close. Without this call its state would
    // still say open after the move to the other screen.
    onClose();
    go.to('RingChecker');
  };
  return (
    <ModalWindow visible={visible} label="Ring Size Guide" onClose={onClose} backdropColor="#00000080">
      <View style={styles.card}>
        <AppText role="heading" font="demi" size={18} align="center">
          Ring Size Guide
        </AppText>
        <Pressable role="button" accessibilityLabel="Close" onPress={onClose} style={styles.close}>
          <CloseIcon clr={INK} />
        </Pressable>
        <View style={styles.sizes}>
          {SIZES.map((ring) => (
            <RingItem key={ring.size} {...ring} />
          ))}
        </View>
        <AppText size={13} color={MUTED} align="center">
          Diameter
        </AppText>
        <AppText align="center">
          If you have a ring that fits perfectly,{' '}
          <Span role="link" onPress={measure} style={chooser.link}>
            check here
          </Span>
        </AppText>
        <AppText line={20} color={GREY} align="center">
          {'Still not sure? Worry not! \nBuy now with confidence - we offer a'}
          <Span font="demi"> 30-day return policy, no questions asked.</Span>
        </AppText>
      </View>
    </ModalWindow>
  );
}

const GAP = responsiveWidth(2.5);

/**
 * `flex-end` in `sizes` lines up the bottoms of items of unequal height, so the ranges stand level
 * while the circles grow upwards. With `flex: 1` the four items share the width equally.
 */
const styles = StyleSheet.create({
  card: { width: '90%', margin: 'auto', gap: 1.5 * GAP, padding: 2 * GAP, borderRadius: 16, backgroundColor: 'white' },
  close: { position: 'absolute', top: 0, right: 0, padding: 1.5 * GAP },
  sizes: { flexDirection: 'row', alignItems: 'flex-end' },
  item: { flex: 1, alignItems: 'center', gap: GAP },
  ring: { alignItems: 'center', justifyContent: 'center', borderWidth: 4, borderColor: EDGE },
});
