/*
 * Lays out the jackpot milestones as circles in a sideways scrolling row, joined by bars that show
 * how far the shopper has come. convertToMilestones puts a starting node in front of the entries,
 * so the first entry becomes the second circle. Each node draws the bar to its right by asking
 * segmentFill about its own value and the next one's, and the last node has no bar. The order is
 * the one given, without sorting here.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText, face } from '@/components/AppText';
import { GradientText } from '@/platform/GradientText';
import { LinearGradient } from '@/platform/LinearGradient';
import { SvgText } from '@/platform/SvgText';
import type { JackpotEntry } from '@/records/rewards';
import { GOLD, LIGHT_GOLD, PAPER } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { getCircleImage } from '../pictures';
import { convertToMilestones, segmentFill } from '../rules';

/**
 * Expects a fill from 0 to 1, which segmentFill guarantees for ordinary numbers. Progress of 15000
 * between 10000 and 25000 gives a third, so the bar is 33 percent wide and reports 33. An
 * unfinished bar gets a rounded tip, while a full one stays square where it runs under the next
 * circle.
 */
function Segment({ fill, label }: { fill: number; label?: string }) {
  const percent = Math.round(fill * 100);
  return (
    <View role="progressbar" aria-label={label} aria-valuemin={0} aria-valuemax={100} aria-valuenow={percent} style={styles.segment}>
      <LinearGradient colors={[LIGHT_GOLD, GOLD]} style={[styles.fill, { width: `${percent}%` }, fill < 1 && styles.tip]} />
    </View>
  );
}

/** The milestones from left to right, with progress bars between them. */
export function Timeline({ currentProgress, jackpotData }: { currentProgress: number; jackpotData?: JackpotEntry[] }) {
  const nodes = convertToMilestones(jackpotData);
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.row}>
      {nodes.map(({ title, subTitle, value }, index) => {
        // The start and the first two milestones get the small circle, and later ones the large
        // circle. The row's height is fixed to the large size, which keeps the circles and bars on
        // one centre line.
        const side = index < 3 ? SMALL : LARGE;
        const next = nodes[index + 1];
        return (
          <View key={index}>
            <View style={styles.way}>
              <View style={[styles.circle, { width: side, height: side }]}>
                <SvgText xml={getCircleImage(index)} width={side} height={side} style={StyleSheet.absoluteFill} />
                <GradientText colors={['#622F3A', '#C86076']} maxFontSizeMultiplier={1} style={styles.title}>
                  {title}
                </GradientText>
              </View>
              {!!next && <Segment fill={segmentFill(currentProgress, value, next.value)} label={next.subTitle} />}
            </View>
            <AppText font="demi" size={12} color={PAPER} style={index > 0 && [styles.under, { marginHorizontal: (side - CAPTION) / 2 }]}>
              {subTitle}
            </AppText>
          </View>
        );
      })}
    </ScrollView>
  );
}

const SEGMENT = responsiveWidth(15);
const SMALL = responsiveWidth(12);
const LARGE = responsiveWidth(13);
/**
 * A caption is wider than its circle, so its side margins are negative. In responsiveWidth units a
 * caption of 25 under a circle of 12 gets margins of -6.5, which centres it under the circle
 * without widening the column. The starting node's caption is left out of this and keeps the
 * column's own width.
 */
const CAPTION = 2 * SEGMENT - responsiveWidth(5);

const styles = StyleSheet.create({
  row: { flexGrow: 1, justifyContent: 'center', paddingLeft: responsiveWidth(3), paddingRight: responsiveWidth(6) },
  way: { flexDirection: 'row', alignItems: 'center', height: LARGE, marginBottom: 6 },
  circle: { zIndex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { ...face('demi', 12), textAlign: 'center' },
  // The margins let it reach under both circles, so that their round edges leave no gap.
  segment: {
    width: SEGMENT,
    height: 9,
    marginHorizontal: -responsiveWidth(1.2),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: '#863A88',
    backgroundColor: 'white',
  },
  fill: { height: '100%' },
  tip: { borderTopRightRadius: 4, borderBottomRightRadius: 4 },
  under: { width: CAPTION, textAlign: 'center' },
});
