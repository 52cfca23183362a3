/*
 * Draws a line's progress as step names above a coloured bar with dots. Names, segment colours and
 * dot colours come from three lists matched by position, and a dot's colour also selects its icon
 * and the word spoken for it. The whole drawing is one image to a screen reader, described by a
 * single sentence.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { svgText } from '@/icons/picture';
import { cross, line } from '@/icons/shapes';
import { SvgText } from '@/platform/SvgText';
import type { StatusTimeline } from '@/records/orders';
import { GREEN } from '@/utils/colors';

/**
 * The dots' row sticks out by half of this on both sides, so the first and last dots are centred
 * on the bar's ends.
 */
const DOT = 14;
const FAILED = '#C50024';

const mark = (path: string) => svgText({ width: 10, height: 10, body: line(path, 1.5, 'white') });
/**
 * A colour not listed here gives a plain dot, read out as "open".
 */
const MARKS: Record<string, { xml: string; says: string } | undefined> = {
  [GREEN]: { xml: mark('M2 5.2L4.2 7.4L8 3'), says: 'done' },
  [FAILED]: { xml: mark(cross([5, 5], 5)), says: 'failed' },
};
/**
 * Ignores case, so "#c50024" finds the failed mark. This works only while the keys are in upper
 * case.
 */
const markOf = (colour = '') => MARKS[colour.toUpperCase()];

function Dot({ colour }: { colour: string }) {
  const xml = markOf(colour)?.xml;
  // A white dot gets a black border, or it would not show on a white background.
  return (
    <View style={[styles.dot, { backgroundColor: colour, borderColor: colour === 'white' ? 'black' : colour }]}>
      {!!xml && <SvgText xml={xml} width={10} height={10} />}
    </View>
  );
}

/** The delivery steps of a line: the names, and under them a bar with a dot for each. */
export function OrderTimeline({ timeline: { statuses = [], boxColors, checkBoxColors } }: { timeline: StatusTimeline }) {
  // Two steps, the first one green, give for example "Placed: done, Shipped: open".
  const spoken = statuses.map((step, place) => `${step}: ${markOf(checkBoxColors?.[place])?.says ?? 'open'}`).join(', ');
  // The bar goes from the middle of the first step to the middle of the last one.
  const width = `${100 - 100 / statuses.length}%` as const;
  // With four steps each name takes 25%, and the width is 100 - 25 = 75%. Centred, the bar runs
  // from 12.5% to 87.5%, the middles of the outer names. Three equal segments then meet right
  // under the two inner dots.
  return (
    <View accessible role="img" aria-label={spoken} style={styles.timeline}>
      <View style={styles.steps}>
        {statuses.map((step, place) => (
          <AppText key={place} size={12} align="center" style={styles.share}>
            {step}
          </AppText>
        ))}
      </View>
      <View style={[styles.bar, { width }]}>
        {boxColors?.map((backgroundColor, place) => (
          <View key={place} style={[styles.share, styles.segment, { backgroundColor }]} />
        ))}
        <View style={styles.dots}>
          {checkBoxColors?.map((colour, place) => (
            <Dot key={place} colour={colour} />
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  timeline: { gap: 8 },
  steps: { flexDirection: 'row', alignItems: 'flex-end' },
  share: { flex: 1 },
  bar: { height: DOT, flexDirection: 'row', alignItems: 'center', alignSelf: 'center' },
  segment: { height: 5 },
  dots: { position: 'absolute', top: 0, left: -DOT / 2, right: -DOT / 2, flexDirection: 'row', justifyContent: 'space-between' },
  dot: { width: DOT, height: DOT, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: DOT / 2 },
});
