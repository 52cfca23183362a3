/*
 * Shows the cashback offers for recharges as a headline that opens into a table when pressed. The
 * content comes from the server's `wallet_cashback_texts`, a list of three lists: the headline's
 * pieces, the column headings and the values below them. Since it is outside data, its shape is
 * checked before use, and without a usable list nothing is drawn.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { useStatics } from '@/config/homeStatics';
import { getArrowDownXml, getArrowUpXml } from '@/icons/library/controls';
import { animateNextLayout } from '@/platform/motion';
import { FAINT, PALE_PINK, PINK, SOFT_PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

/**
 * One piece of text with its own look. Each part is optional, as the server may leave it out.
 */
type Segment = { text?: string; color?: string; fontFamily?: string };

/**
 * Anything that isn't an array becomes an empty list, so the mapping below can't fail. Null
 * entries are dropped, because reading a colour from one would throw.
 */
const listOf = (segments: unknown): Segment[] => (Array.isArray(segments) ? segments.filter(Boolean) : []);
/**
 * A part that is absent gives false, which React Native skips in a style list. The text then keeps
 * the look it inherits.
 */
const lookOf = ({ color, fontFamily }: Segment) => [!!color && { color }, !!fontFamily && { fontFamily }];

/** Text in the colours and fonts that the server has chosen. */
export const Segments = ({ segments }: { segments: Segment[] }) =>
  segments.map((segment, index) => (
    <Span key={index} style={lookOf(segment)}>
      {segment.text}
    </Span>
  ));

/** The lines between a column's heading and its value: one down the middle, and one towards each neighbouring column. */
const LineBox = ({ firstBox, lastBox }: { firstBox: boolean; lastBox: boolean }) => (
  <View style={styles.lineBox}>
    <View style={[styles.arm, firstBox && styles.noArm]} />
    <View style={styles.upright} />
    <View style={[styles.arm, lastBox && styles.noArm]} />
  </View>
);

/** The cashback for recharges, as a table that can be opened. */
export function OfferTexts() {
  const texts = useStatics().wallet_cashback_texts;
  const [isOpen, setOpen] = useState(false);
  // Has to come after the hooks, as they must run at every render, including those that draw
  // nothing.
  if (!Array.isArray(texts) || texts.length === 0) return null;
  // Places 0, 1 and 2 are the headline, the headings and the values. If the server sends only the
  // first, the other two become empty lists, and the opened table has no columns.
  const [headline, heads, values] = [0, 1, 2].map((place) => listOf(texts[place]));

  // The animation is requested before the state changes, so that it applies to the layout which
  // this change brings about.
  const toggleExpanded = () => {
    animateNextLayout();
    setOpen(!isOpen);
  };

  return (
    <View style={styles.box}>
      <Pressable role="button" aria-expanded={isOpen} onPress={toggleExpanded} style={styles.head}>
        <AppText style={styles.fill}>
          <Segments segments={headline} />
        </AppText>
        <SvgImage svg={isOpen ? getArrowUpXml() : getArrowDownXml()} width={20} height={20} />
      </Pressable>
      {isOpen && (
        <View style={styles.columns}>
          {heads.map((head, index) => (
            <View key={index} style={styles.fill}>
              <AppText align="center" numberOfLines={1} style={lookOf(head)}>
                {head.text}
              </AppText>
              <LineBox firstBox={index === 0} lastBox={index === heads.length - 1} />
              {!!values[index] && (
                <AppText size={12} align="center" style={lookOf(values[index])}>
                  <Span color={PINK}>{values[index].text}</Span> cashback
                </AppText>
              )}
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * Must be declared above the styles, which read it as soon as the module loads.
 */
const PADDING = responsiveWidth(3);

/**
 * A hidden arm is made transparent, not removed: it still takes its half of the width, which keeps
 * the upright in the middle of the first and the last column.
 */
const styles = StyleSheet.create({
  box: { borderRadius: 8, backgroundColor: PALE_PINK },
  head: { flexDirection: 'row', alignItems: 'center', gap: PADDING, padding: PADDING },
  fill: { flex: 1 },
  columns: { flexDirection: 'row', marginHorizontal: PADDING, paddingVertical: PADDING, borderTopWidth: 1, borderTopColor: SOFT_PINK },
  lineBox: { flexDirection: 'row', alignItems: 'center', height: 18, marginVertical: 6 },
  arm: { flex: 1, height: 1, backgroundColor: FAINT },
  noArm: { opacity: 0 },
  upright: { alignSelf: 'stretch', width: 1, backgroundColor: FAINT },
});
