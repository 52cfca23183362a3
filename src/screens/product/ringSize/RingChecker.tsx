/*
 * Measures a ring on the screen: a slider sizes a circle in centimetres, and a table marks the
 * nearest ring size. Control runs both ways between the two. Once the gauge has rested, it reports
 * its diameter, and the table marks and scrolls to that row. Pressing a row only sets the gauge
 * through its ref, and the mark then follows by the same path after the pause.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { AppText } from '@/components/AppText';
import { NewHeader } from '@/components/headers';
import { RangeSlider } from '@/components/slider/RangeSlider';
import { Label, Notch, Rail, Thumb } from '@/components/slider/sliderParts';
import { SvgText } from '@/platform/SvgText';
import { GREY, LINE, PINK, SOFT_PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { findNearestNumber, millimetres, ringSizeTable } from './ringSizes';
import { ROW, SizeRow } from './SizeRow';

/** Layout units are 160 to the inch. */
const UNITS_PER_CM = 160 / 2.54;
/**
 * The pause after the last change before the table follows, so that it doesn't jump about during a
 * drag.
 */
const SETTLE_MS = 500;
const SQUARE = { width: responsiveWidth(60), height: responsiveWidth(60) };

/**
 * One more line than there are steps, so that both outer edges are drawn: a step of 10 gives five
 * lines each way. The step has to divide 40 evenly.
 */
const gridLines = (step: number) => Array.from({ length: 40 / step + 1 }, (_, line) => `M${line * step} 0v40M0 ${line * step}h40`).join('');
/**
 * The coarse grid comes second, so it is painted over the fine one.
 */
const meter_grid = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><path stroke="${SOFT_PINK}" stroke-width=".1" d="${gridLines(1)}"/><path stroke="${PINK}" stroke-width=".1" d="${gridLines(10)}"/></svg>`;

type GaugeHandle = { set: (cm: number) => void };

/** Keeps the diameter in its own state, so that dragging renders nothing else. */
function Gauge({ ref, onRest }: { ref: Ref<GaugeHandle>; onRest: (cm: number) => void }) {
  const [cm, set] = useState(1.5);
  // Hands out only the setter: a pressed row can move the circle while the value itself stays in
  // here.
  useImperativeHandle(ref, () => ({ set }));
  // Reads the latest diameter and callback when the timer fires. The callback is a new function at
  // each render of the parent, and as a dependency it would restart the timer.
  const rest = useEffectEvent(() => onRest(cm));
  // Every change cancels the running timer, and so does unmounting. The first render starts one
  // too: 1.5 cm is 3 thousandths from 1.497 and 29 from 1.529, so row 6, size 7, is marked without
  // any touch.
  useEffect(() => {
    const timer = setTimeout(() => rest(), SETTLE_MS);
    return () => clearTimeout(timer);
  }, [cm]);

  // About 63 units make a centimetre, so 1.5 cm is drawn about 94.5 wide. The border lies inside
  // this width, which makes the outer edge of the line the measured diameter.
  const side = cm * UNITS_PER_CM;
  return (
    <View style={styles.gauge}>
      <View style={styles.beside}>
        <AppText size={13} line={19} color={GREY} style={styles.wide}>
          Put your ring on the circle and adjust the size using the slider. The circle should overlap with the inner edge of your ring to get a near
          accurate measurement.
        </AppText>
        <View style={styles.square}>
          <SvgText xml={meter_grid} {...SQUARE} style={StyleSheet.absoluteFill} />
          <View testID="ring_circle" style={[styles.circle, { width: side, height: side, borderRadius: side / 2 }]} />
        </View>
      </View>
      <View style={styles.slider}>
        <RangeSlider
          min={1}
          max={3}
          step={0.001}
          low={cm}
          onChange={(value) => set(value)}
          names={{ low: 'Inner diameter in centimetres' }}
          thumb={<Thumb style={styles.thumb} />}
          rail={<Rail style={styles.rail} />}
          label={(value) => <Label text={`${millimetres(value)} mm`} bgColor={PINK} style={styles.label} />}
          notch={<Notch color={PINK} />}
        />
      </View>
    </View>
  );
}

/** Finds the shopper's ring size: she lays a ring that fits on the screen, and adjusts the circle to it. */
export default function RingChecker() {
  const gauge = useRef<GaugeHandle>(null);
  const list = useRef<ScrollView>(null);
  // An index into the table, not a size: 0 stands for size 1.
  const [marked, setMarked] = useState(0);
  useEffect(() => addPageOpenAnalytics('RingSizeChecker'), []);
  const settle = (cm: number) => {
    const row = findNearestNumber(cm);
    setMarked(row);
    // Leaves two rows visible above the marked one: row 6 scrolls to 4 * ROW, and rows 0 to 2 to
    // the top. This holds only while every row is exactly ROW high.
    list.current?.scrollTo({ y: Math.max(0, row - 2) * ROW, animated: true });
  };

  return (
    <SafeAreaView style={styles.screen}>
      <NewHeader page="RingSizeChecker" showBack titleText="Ring Size Checker" />
      <Gauge ref={gauge} onRest={settle} />
      <View style={styles.table}>
        <SizeRow isHeader cells={['Indian Size', 'Circumference (mm)', 'Diameter (mm)']} />
        <ScrollView ref={list}>
          {ringSizeTable.map(({ size, circumference, cm }, row) => (
            <Pressable
              key={size}
              role="button"
              accessibilityLabel={`Size ${size}, ${millimetres(cm)} mm`}
              aria-current={row === marked}
              onPress={() => gauge.current?.set(cm)}>
              <SizeRow cells={[size, circumference, millimetres(cm)]} isMarked={row === marked} />
            </Pressable>
          ))}
        </ScrollView>
      </View>
    </SafeAreaView>
  );
}

const GAP = responsiveWidth(4);

/**
 * The table takes the height that the gauge leaves over, so its rows scroll while the gauge stays
 * in place.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  gauge: { paddingHorizontal: GAP, paddingTop: GAP / 2 },
  beside: { flexDirection: 'row', alignItems: 'center', gap: GAP },
  wide: { flex: 1 },
  square: { ...SQUARE, alignItems: 'center', justifyContent: 'center' },
  circle: { borderWidth: 3, borderColor: 'black' },
  slider: { marginTop: 48, marginHorizontal: 24 },
  thumb: { borderWidth: 5, borderColor: SOFT_PINK, backgroundColor: PINK, transform: [{ scale: 1.3 }] },
  rail: { borderColor: PINK },
  label: { width: 96, paddingHorizontal: 0 },
  table: { flex: 1, margin: GAP, marginTop: GAP / 2, overflow: 'hidden', borderWidth: 1, borderColor: LINE, borderRadius: 12 },
});
