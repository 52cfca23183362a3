/*
 * Lists options as radio buttons and holds the chosen index in its own state. That index comes
 * from two places: `initial`, taken over during rendering and reported by an effect afterwards,
 * and a press, which goes through `choose`. Both start the same fade and hand the option to
 * `selectedBtn`. A single animated value serves the whole list, because only the chosen row draws
 * a dot.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { nativeMotion } from '@/platform/motion';
import { Picture, type PictureSource } from '@/platform/Picture';
import { CHARCOAL, LINE } from '@/utils/colors';
import { getDynamicHeight } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';

type Option = { label?: string; label1?: string };

/** How the dot moves while it fades in. */
const MOTIONS = {
  zoomIn: { property: 'scale', inputRange: [0, 1], outputRange: [0, 1] },
  pulse: { property: 'scale', inputRange: [0, 0.4, 0.7, 1], outputRange: [0.7, 1, 1.3, 1] },
  shake: { property: 'scale', inputRange: [0, 0.2, 0.4, 0.6, 0.8, 1], outputRange: [0.8, 1.2, 0.8, 1.2, 0.8, 1] },
  rotate: { property: 'rotate', inputRange: [0, 1], outputRange: ['0deg', '360deg'] },
};

type RadioButtonRNProps<Item extends Option> = {
  data?: readonly Item[] | null;
  /** The option chosen at first, counted from 1. */
  initial?: number;
  /** Called with the initial option and at every press, even on the option that is chosen already. */
  selectedBtn?: (option: Item) => void;
  /** Each option as a card, or as a plain row. */
  box?: boolean;
  /**
   * Colours the ring, the dot and the card's border of the chosen row.
   */
  activeColor?: string;
  deactiveColor?: string;
  /**
   * The two card backgrounds are used only with `box`.
   */
  boxActiveBgColor?: string;
  boxDeactiveBgColor?: string;
  textColor?: string;
  circleSize?: number;
  duration?: number;
  /**
   * Keys of `MOTIONS`; several can be combined, and unknown names are skipped.
   */
  animationTypes?: readonly string[];
  style?: StyleProp<ViewStyle>;
  boxStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Shown instead of the dot. */
  icon?: PictureSource;
};

/** A list of radio buttons that remembers the choice itself. */
export function RadioButtonRN<Item extends Option>({
  data,
  initial = -1,
  selectedBtn,
  box = true,
  activeColor = '#03a9f4',
  deactiveColor = LINE,
  boxActiveBgColor = '#e1f5fe33',
  boxDeactiveBgColor = '#fff',
  textColor = CHARCOAL,
  circleSize = 18,
  duration = 500,
  animationTypes = [],
  style,
  boxStyle,
  textStyle,
  icon,
}: RadioButtonRNProps<Item>) {
  const options = Array.isArray(data) ? (data as readonly Item[]) : [];
  // An index from 0; -1 means that nothing is chosen.
  const [chosen, setChosen] = useState(-1);
  // The initial index taken over last. Comparing with it, and not with `chosen`, keeps a rerender
  // from undoing the shopper's choice.
  const [preset, setPreset] = useState(-1);
  const [fade] = useState(() => new Animated.Value(0));

  // Turns the count from 1 into an index and anything outside the list into -1. With three
  // options, 2 gives 1, while 0 and 4 give -1. If the data arrives late, the result changes from
  // -1 to a real index at that point, and the preset is applied then.
  const initialIndex = initial > 0 && initial <= options.length ? initial - 1 : -1;
  // Sets state during rendering, so the new choice is there before anything is painted. The
  // comparison is what ends the repeated renders. If `initial` stops being valid, the present
  // choice stays.
  if (initialIndex !== preset) {
    setPreset(initialIndex);
    if (initialIndex >= 0) setChosen(initialIndex);
  }

  // Back to 0 first, as the value is still 1 from the previous dot and the new one would appear
  // without any movement.
  const showDot = () => {
    fade.setValue(0);
    Animated.timing(fade, { toValue: 1, duration, delay: 10, useNativeDriver: nativeMotion }).start();
  };
  // A press on the chosen option doesn't replay the animation.
  const choose = (index: number) => {
    if (index !== chosen) {
      setChosen(index);
      showDot();
    }
    selectedBtn?.(options[index]);
  };
  // An effect event sees the latest `options` and `selectedBtn` without being a dependency of the
  // effect. A caller that passes a new function or array at each render therefore doesn't cause
  // another report.
  const reportInitial = useEffectEvent(() => {
    showDot();
    selectedBtn?.(options[initialIndex]);
  });
  // Runs at mount and whenever the index changes. New data with the same initial index isn't
  // reported.
  useEffect(() => {
    if (initialIndex >= 0) reportInitial();
  }, [initialIndex]);

  // All motions follow `fade`, so they run together with the opacity. For `['zoomIn', 'rotate']`,
  // a value of 0.5 means half size, turned by 180 degrees and half transparent. With no known
  // names the dot just fades in.
  const transform = animationTypes.flatMap((name) => {
    const motion = MOTIONS[name as keyof typeof MOTIONS];
    if (!motion) return [];
    const { property, inputRange, outputRange } = motion;
    return [{ [property]: fade.interpolate({ inputRange, outputRange: outputRange as number[] }) }];
  }) as unknown as ViewStyle['transform'];

  // With an `icon`, the chosen ring's border turns transparent but keeps its width, so the row
  // doesn't shift.
  const row = (option: Item, index: number) => {
    const isChosen = index === chosen;
    const color = isChosen ? activeColor : deactiveColor;
    // Leaves room around the dot: a dot of 18 gets a ring of 26, and after the border of 1 there
    // are 3 left on each side.
    const ringSize = circleSize + 8;
    const dot = { width: circleSize, height: circleSize, opacity: fade, transform };
    const card = { borderColor: color, backgroundColor: isChosen ? boxActiveBgColor : boxDeactiveBgColor };
    return (
      <Pressable
        key={index}
        role="radio"
        aria-checked={isChosen}
        onPress={() => choose(index)}
        hitSlop={5}
        style={({ pressed }) => [styles.row, box && [styles.card, card], boxStyle, pressed && styles.pressed]}
        {...testProps(`radio_button_${index}`)}
        accessibilityLabel={[option?.label, option?.label1].filter(Boolean).join(', ')}>
        <View style={styles.mark}>
          <View style={[styles.ring, { width: ringSize, height: ringSize, borderColor: icon && isChosen ? 'transparent' : color }]}>
            {isChosen &&
              (icon ? (
                <Animated.View style={dot}>
                  <Picture bare source={icon} style={StyleSheet.absoluteFill} />
                </Animated.View>
              ) : (
                <Animated.View style={[styles.dot, dot, { backgroundColor: color }]} />
              ))}
          </View>
        </View>
        <View style={styles.labels}>
          <Text style={[styles.label, { color: textColor }, textStyle]}>{option?.label}</Text>
          {!!option?.label1 && <Text style={[styles.label, { color: textColor }, textStyle, styles.secondLabel]}>{option.label1}</Text>}
        </View>
      </Pressable>
    );
  };
  return (
    <View role="radiogroup" style={style}>
      {options.map(row)}
    </View>
  );
}

/**
 * The mark takes one seventh of the row's free width and the labels six. `secondLabel` is applied
 * after `textStyle`, so its font size of 11 wins.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 10 },
  card: { paddingHorizontal: 10, paddingVertical: 15, borderWidth: 1, borderRadius: 7 },
  pressed: { opacity: 0.9 },
  mark: { flex: 1, alignItems: 'center' },
  ring: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 100 },
  dot: { borderRadius: 100 },
  labels: { flex: 6, alignItems: 'flex-start', paddingHorizontal: 4 },
  label: { fontFamily: 'reg' },
  secondLabel: { fontSize: 11, marginBottom: getDynamicHeight(16) },
});
