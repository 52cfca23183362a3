/*
 * Shows a gift card in a window, first as a drawn cover and then, once opened, with the message
 * inside. The cover is a constant picture, built once when the module loads. Card keeps whether it
 * is open, and the arrows at its sides switch between the two faces, so just one arrow is usable
 * at a time. Closing is left to the parent, through the button on the card or a tap beside it.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { ModalWindow } from '@/components/windows';
import { CloseIcon } from '@/icons/CloseIcon';
import { svgText } from '@/icons/picture';
import { box, chevron, disc, line, solid, sparkle, type Point } from '@/icons/shapes';
import { SvgText } from '@/platform/SvgText';
import { GOLD, INK, LIGHT_GOLD, PALE_PINK, PINK, SOFT_PINK } from '@/utils/colors';

/**
 * Width of the card in both states, and the unit square of the cover drawing. The open card is
 * taller than the cover: two halves of 220, plus borders and margins, make 458.
 */
const SIDE = 295;
/**
 * Positions within the cover's 295 by 295 area. The order matters too: entries at even indices are
 * drawn with size 10, those at odd ones with size 6.
 */
const STARS: Point[] = [
  [40, 44],
  [176, 60],
  [250, 96],
  [46, 250],
  [160, 246],
  [248, 244],
  [206, 120],
  [36, 120],
];

/**
 * SVG paints later shapes over earlier ones, so the background has to come first and the knot
 * last. The ribbons start at 92 and 170 and are 20 wide, so their middles are 102 and 180; the
 * thin lines, the bow and the knot use these same numbers and must move along with them.
 */
const COVER = svgText({
  width: SIDE,
  height: SIDE,
  body: [
    box([0, 0, SIDE, SIDE, 0], SOFT_PINK),
    solid(STARS.map((place, at) => sparkle(place, at % 2 ? 6 : 10)).join(''), 'white'),
    box([92, 0, 20, SIDE, 0], PINK) + box([0, 170, SIDE, 20, 0], PINK),
    line(`M102 0V${SIDE}M0 180H${SIDE}`, 1, LIGHT_GOLD),
    line('M102 180C60 120 30 176 102 180C174 176 144 120 102 180L74 226M102 180L132 226', 9, '#D95781'),
    disc([102, 180], 10, PINK),
  ].join(''),
});

/**
 * An arrow that can't be used is dimmed and disabled but stays in place, so the card doesn't shift
 * when it opens or closes.
 */
function Arrow({ direction, isUsable, onPress }: { direction: 'left' | 'right'; isUsable: boolean; onPress: () => void }) {
  const xml = svgText({ width: 28, height: 28, body: disc([14, 14], 14, 'white') + line(chevron(direction, [14, 14], 10), 2, INK) });
  return (
    <Pressable
      role="button"
      aria-label={direction === 'left' ? 'Close the card' : 'Open the card'}
      disabled={!isUsable}
      onPress={onPress}
      hitSlop={12}>
      <SvgText xml={xml} width={28} height={28} style={!isUsable && styles.unusable} />
    </Pressable>
  );
}

type GiftWrapModalProps = { isVisible: boolean; receiver: string; content: string; sender: string; onClose: () => void };

function Card({ receiver, content, sender, onClose }: GiftWrapModalProps) {
  const [isOpen, setOpen] = useState(false);
  // An empty receiver drops the greeting line altogether. The text area has a fixed height, so a
  // long message scrolls within it, while a short one is centred.
  return (
    <View style={styles.row}>
      <Arrow direction="left" isUsable={isOpen} onPress={() => setOpen(false)} />
      <View style={styles.card}>
        {isOpen ? (
          <View style={styles.frame}>
            <View style={styles.upperHalf} />
            <ScrollView style={styles.lowerHalf} contentContainerStyle={styles.words}>
              {!!receiver && (
                <AppText font="italic" size={15}>
                  Dear {receiver}
                </AppText>
              )}
              <AppText font="italic" size={15} line={22}>
                {content}
              </AppText>
              <AppText font="italic" size={15} align="right">
                {sender}
              </AppText>
            </ScrollView>
          </View>
        ) : (
          <SvgText xml={COVER} width={SIDE} height={SIDE} />
        )}
        <HeaderButton label="Close" onPress={onClose} hitSlop={12} style={styles.close}>
          <CloseIcon clr="black" />
        </HeaderButton>
      </View>
      <Arrow direction="right" isUsable={!isOpen} onPress={() => setOpen(true)} />
    </View>
  );
}

/** A preview of the printed card that comes with the gift. The shopper can open and close the card. */
export const GiftWrapModal = (props: GiftWrapModalProps) => (
  <ModalWindow visible={props.isVisible} label="Gift card" onClose={props.onClose} backdropColor="rgba(0, 0, 0, 0.3)" style={styles.middle}>
    <Pressable accessible={false} tabIndex={-1} onPress={props.onClose} style={StyleSheet.absoluteFill} />
    <Card {...props} />
  </ModalWindow>
);

/**
 * The row lets touches through wherever it has no child, so that a tap beside the card reaches the
 * closing layer beneath it. That layer is hidden from screen readers and the keyboard, which have
 * the labelled Close button instead.
 */
const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, pointerEvents: 'box-none' },
  card: { width: SIDE, overflow: 'hidden', borderRadius: 6, backgroundColor: 'white' },
  frame: { margin: 8, borderWidth: 1, borderColor: GOLD },
  upperHalf: { height: 220, backgroundColor: PALE_PINK },
  lowerHalf: { height: 220 },
  words: { flexGrow: 1, justifyContent: 'center', gap: 10, padding: 18 },
  close: { position: 'absolute', top: 16, right: 16 },
  unusable: { opacity: 0.4 },
});
