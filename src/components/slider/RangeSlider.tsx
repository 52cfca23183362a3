import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type ViewProps } from 'react-native';
import { THUMB } from './sliderParts';

type End = 'low' | 'high';

type RangeSliderProps = {
  min: number;
  max: number;
  step?: number;
  low: number;
  /** Without it there is one thumb, which always shows its label. */
  high?: number;
  /** Called only when the shopper moves a thumb, not for the values given as props. */
  onChange: (low: number, high: number, isDragged: boolean) => void;
  thumb: ReactNode;
  rail: ReactNode;
  selected?: ReactNode;
  /** Shown above the thumb that is being dragged. */
  label: (value: number) => ReactNode;
  notch: ReactNode;
  /** The thumbs' names for screen readers. */
  names: Partial<Record<End, string>>;
};

type Drag = { end: End; /** From the thumb's middle to the finger. */ offset: number };

const HEIGHT = 44;
const KEY_STEPS = 50;
/** Otherwise browsers would take a sideways drag for scrolling. */
const trackProps = { style: { touchAction: 'pan-y' } } as ViewProps;

const within = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** Two thumbs on a rail that follow the finger and don't pass each other. */
export function RangeSlider({ min, max, step = 1, low, high: upper, onChange, thumb, rail, selected, label, notch, names }: RangeSliderProps) {
  const isSingle = upper === undefined;
  const high = upper ?? max;
  const ends: End[] = isSingle ? ['low'] : ['low', 'high'];
  const [width, setWidth] = useState(0);
  const [drag, setDrag] = useState<Drag | null>(null);
  const values: Record<End, number> = { low: within(low, min, max), high: within(high, min, max) };
  const span = Math.max(max - min, 1);
  const length = Math.max(width - THUMB, 1);
  const middleOf = (end: End) => THUMB / 2 + ((values[end] - min) / span) * length;

  const move = (end: End, value: number, isDragged: boolean) => {
    const rounded = min + Math.round((value - min) / step) * step;
    const next = end === 'low' ? within(rounded, min, values.high) : within(rounded, values.low, max);
    if (next !== values[end]) onChange(end === 'low' ? next : low, end === 'high' ? next : high, isDragged);
  };
  const follow = ({ nativeEvent }: GestureResponderEvent, { end, offset }: Drag) =>
    move(end, min + ((nativeEvent.locationX - offset - THUMB / 2) / length) * span, true);

  const nearest = (x: number): End => {
    if (isSingle) return 'low';
    const [toLow, toHigh] = [x - middleOf('low'), x - middleOf('high')];
    // If both thumbs are at the same place, take the one that can move towards the finger.
    if (values.low === values.high) return values.high === max || (toLow < 0 && values.low > min) ? 'low' : 'high';
    return Math.abs(toLow) <= Math.abs(toHigh) ? 'low' : 'high';
  };
  const grab = (event: GestureResponderEvent) => {
    const x = event.nativeEvent.locationX;
    const end = nearest(x);
    const beside = x - middleOf(end);
    const grabbed = { end, offset: Math.abs(beside) <= HEIGHT / 2 ? beside : 0 };
    setDrag(grabbed);
    follow(event, grabbed);
  };

  /** Lets screen readers and keyboards move a thumb, in about 50 steps from end to end. */
  const accessOf = (end: End): ViewProps => {
    const nudge = (direction: number) => move(end, values[end] + direction * step * Math.max(1, Math.round(span / step / KEY_STEPS)), false);
    const keys: Record<string, number> = { ArrowLeft: -1, ArrowDown: -1, ArrowRight: 1, ArrowUp: 1 };
    return {
      role: 'slider',
      accessible: true,
      focusable: true,
      accessibilityLabel: names[end],
      'aria-valuemin': min,
      'aria-valuemax': max,
      'aria-valuenow': values[end],
      accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
      onAccessibilityAction: ({ nativeEvent }) => nudge(nativeEvent.actionName === 'increment' ? 1 : -1),
      onKeyDown: (event: { key: string; preventDefault(): void }) => {
        if (!keys[event.key]) return;
        event.preventDefault();
        nudge(keys[event.key]);
      },
    } as ViewProps;
  };

  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={grab}
      onResponderMove={(event) => drag && follow(event, drag)}
      onResponderRelease={() => setDrag(null)}
      onResponderTerminate={() => setDrag(null)}
      style={[styles.track, trackProps.style]}>
      <View style={styles.rail}>{rail}</View>
      <View style={[styles.selected, { left: middleOf('low'), width: middleOf('high') - middleOf('low') }]}>{selected}</View>
      {ends.map((end) => (
        <View key={end} style={[styles.place, { left: middleOf(end) - HEIGHT / 2 }]} {...accessOf(end)}>
          {thumb}
          {(isSingle || drag?.end === end) && (
            <View style={styles.balloon}>
              {label(values[end])}
              {notch}
            </View>
          )}
        </View>
      ))}
    </View>
  );
}

// The parts ignore touches, so that `locationX` is always measured from the start of the track.
const untouched = { position: 'absolute', pointerEvents: 'none' } as const;

const styles = StyleSheet.create({
  track: { height: HEIGHT, justifyContent: 'center' },
  rail: { ...untouched, left: 0, right: 0 },
  selected: untouched,
  place: { ...untouched, width: HEIGHT, height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  balloon: { position: 'absolute', bottom: HEIGHT - 8, alignItems: 'center' },
});
