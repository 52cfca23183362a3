/*
 * Shows a bubble beside an icon, inside a modal window. The overlay's layout triggers the
 * measuring of the overlay and the icon, and the bubble's own layout gives its size. Until all
 * three are known the bubble is laid out but transparent; then `placeBubble` decides its side and
 * position, and the pointer is drawn. The caller owns the open state, so a tap only calls
 * `onClose`.
 */
import { useRef, useState, type RefObject } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CloseIcon } from '@/icons/CloseIcon';
import { WINE } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { measure, type Box, type Size } from '../measure';
import { ModalWindow } from '../windows';
import { placeBubble } from './placeBubble';

export type BubbleLook = {
  text?: string | null;
  backgroundColor?: string;
  textColor?: string;
  /** Above the icon instead of below. */
  showAtTop?: boolean;
  /** The bubble extends to the right of the icon and has a cross to close it. */
  bottomRight?: boolean;
  /** The bubble extends to the left, is wider, and has a cross to close it. */
  bottomLeft?: boolean;
  /** A wider pointer. */
  newTooltip?: boolean;
};

type BubbleProps = BubbleLook & {
  icon: RefObject<View | null>;
  visible: boolean;
  onClose: () => void;
};

/**
 * Stands in when `text` is missing, null or empty, together with the list of benefits.
 */
const MEMBERSHIP = 'Add OSTRA membership on cart to avail this price and benefits.';
/**
 * Each entry is also its React key, so no two may be the same.
 */
const BENEFITS = ['Flat 10% discount ', '5% Instant Cashback', 'Exclusive Deals and Birthday Gifts', 'Priority Support', 'Add membership on cart'];

/** A bubble with a text. It is in a modal, so that nothing else on the screen can cover it. A tap anywhere closes it. */
export function FloatingComp({ icon, visible, onClose, ...look }: BubbleProps) {
  // These defaults replace only undefined; a null `text` is dealt with where it is shown.
  const { text, backgroundColor = WINE, textColor = 'white', showAtTop = false, bottomRight = false, bottomLeft = false, newTooltip = false } = look;
  const root = useRef<View>(null);
  const [area, setArea] = useState<Box>();
  const [target, setTarget] = useState<Box>();
  const [size, setSize] = useState<Size>();

  // Runs on each layout of the overlay, so a change in its size measures the icon again too.
  const measureAll = () => {
    measure(root.current, setArea);
    measure(icon.current, setTarget);
  };
  // The square's centre lies a quarter of its side inside the bubble's edge, and its half diagonal
  // is about 0.71 of the side, so about 0.46 sticks out. With a side of 20 that is 9.2, and the
  // gap becomes 12.2.
  const pointer = responsiveWidth(newTooltip || bottomLeft ? 7 : 5);
  // The bubble is positioned within the overlay, so the icon's place is made relative to it: with
  // the overlay at y 24, an icon at y 424 counts as 400.
  const place =
    area && target && size
      ? placeBubble({ ...target, x: target.x - area.x, y: target.y - area.y }, size, area, {
          // The pointer is a square on its corner: this is how far it sticks out of the bubble, and a little more.
          gap: pointer * 0.46 + 3,
          reach: responsiveWidth(5.5),
          above: showAtTop,
          toRight: bottomRight,
        })
      : undefined;
  // The cross has no press handler here: a tap on it closes the bubble through the overlay, like a
  // tap elsewhere. If both flags are set, `bottomRight` decides the direction and `bottomLeft`
  // still widens the text.
  const hasCross = bottomRight || bottomLeft;

  return (
    <ModalWindow visible={visible} label="Information" onClose={onClose}>
      <Pressable ref={root} style={styles.overlay} onPress={onClose} onLayout={measureAll}>
        <View
          style={[styles.place, place ? { left: place.left, top: place.top } : styles.unplaced]}
          onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
          {place && (
            <View
              style={[
                styles.pointer,
                { width: pointer, height: pointer, left: place.pointer - pointer / 2, backgroundColor },
                place.isAbove ? { bottom: -pointer / 4 } : { top: -pointer / 4 },
              ]}
            />
          )}
          <View style={[styles.bubble, { backgroundColor }, hasCross && styles.withCross]}>
            <Text style={[styles.text, { color: textColor, maxWidth: responsiveWidth(bottomLeft ? 70 : 55) }, hasCross && styles.centred]}>
              {text || MEMBERSHIP}
            </Text>
            {!text &&
              BENEFITS.map((benefit) => (
                <View key={benefit} style={styles.benefit}>
                  <View style={styles.dot} />
                  <Text style={styles.benefitText}>{benefit}</Text>
                </View>
              ))}
            {hasCross && (
              <View style={styles.cross}>
                <CloseIcon clr={textColor} size={responsiveWidth(3)} />
              </View>
            )}
          </View>
        </View>
      </Pressable>
    </ModalWindow>
  );
}

/**
 * `unplaced` hides by opacity because the bubble must be laid out to report its size.
 * `column-reverse` puts the text, first in the tree, at the bottom, with the benefits above it in
 * reverse order.
 */
const styles = StyleSheet.create({
  overlay: { flex: 1, cursor: 'auto' },
  place: { position: 'absolute' },
  unplaced: { opacity: 0 },
  pointer: { position: 'absolute', borderRadius: 2, transform: [{ rotate: '45deg' }] },
  bubble: {
    flexDirection: 'column-reverse',
    alignItems: 'flex-start',
    padding: responsiveWidth(2.5),
    borderRadius: 10,
    boxShadow: '0 2px 10px rgba(30, 31, 32, 0.12)',
  },
  withCross: { paddingHorizontal: responsiveWidth(5), paddingTop: responsiveWidth(6) },
  text: { paddingBottom: responsiveWidth(1.25), fontFamily: 'reg', fontSize: getDynamicWidth(14), lineHeight: getDynamicWidth(22) },
  centred: { textAlign: 'center' },
  benefit: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingVertical: 2 },
  dot: { width: 5, height: 5, borderRadius: 2.5, backgroundColor: 'white' },
  benefitText: { fontFamily: 'demi', fontSize: getDynamicWidth(12), color: 'white' },
  cross: { position: 'absolute', top: 10, right: 10 },
});
