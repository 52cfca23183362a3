/*
 * Shows how long a sale still runs, as one rounded-down unit after a status text on a gradient.
 * `SaleEndComp` takes the time once and passes it with the sale's end to `timeLeft`, which picks
 * the unit.
 */
import { useState } from 'react';
import { StyleSheet, Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { LinearGradient } from '@/platform/LinearGradient';
import { INK, PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveHeight, responsiveWidth } from '@/utils/sizing';

type Point = { x: number; y: number };

type SaleEndCompProps = {
  /** In milliseconds since 1970. */
  timeStamp: number | string;
  statusText?: string;
  timerTextColor?: string | null;
  colors?: [string, string, ...string[]];
  start?: Point;
  end?: Point;
  locations?: [number, number, ...number[]];
  /** Without a background, for use on top of a picture. */
  isNew?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  gradientStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/**
 * Adds the plural "s" for each count but 1.
 */
const counted = (count: number, unit: string) => `${count} ${unit}${count === 1 ? '' : 's'}`;

/** The largest whole unit of the time left: "2 days", "1 hour", "59 mins". */
export function timeLeft(end: number, now: number): string {
  const seconds = Math.trunc((end - now) / 1000);
  // Also catches NaN from an unreadable time, besides sales that are over.
  if (!(seconds > 0)) return '00';
  const minutes = Math.trunc(seconds / 60);
  const hours = Math.trunc(minutes / 60);
  // The rest is dropped: 90000 seconds are 1500 minutes or 25 hours, which gives "1 day".
  if (hours >= 24) return counted(Math.trunc(hours / 24), 'day');
  if (hours) return counted(hours, 'hour');
  // Between 1 and 59 seconds, `minutes` is 0 and the words are used instead of a number.
  return minutes ? counted(minutes, 'min') : 'Less than a minute';
}

/** The time until a sale ends. It is calculated once, when the label is first rendered. */
export function SaleEndComp(props: SaleEndCompProps) {
  const {
    timeStamp,
    statusText = 'Sale Ends in',
    timerTextColor,
    start = { x: 0, y: 0 },
    end = { x: 1, y: 1 },
    locations = [0, 0.9],
    isNew = false,
  } = props;
  // `Date.now` is passed uncalled, so React runs it for the first render only. Rerenders keep that
  // time, and the label doesn't count down.
  const [now] = useState(Date.now);
  // `isNew` wins over `colors` from the caller.
  const colors = isNew
    ? (['transparent', 'transparent'] as const)
    : (props.colors ?? (['rgba(255, 210, 210, 1)', 'rgba(255, 255, 255, 1)'] as const));
  // `gradientStyle` comes last and overrides `containerStyle`. An empty or null `timerTextColor`
  // falls back to pink.
  return (
    <LinearGradient colors={colors} start={start} end={end} locations={locations} style={[styles.label, props.containerStyle, props.gradientStyle]}>
      <Text style={[styles.text, props.textStyle]}>
        {statusText} <Text style={[styles.time, { color: timerTextColor || PINK }]}>{timeLeft(Number(timeStamp), now)}</Text>
      </Text>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignSelf: 'flex-start', marginBottom: responsiveWidth(2.5), padding: responsiveWidth(1.25) },
  text: { fontFamily: 'reg', fontSize: getDynamicWidth(14), lineHeight: responsiveHeight(2.5), color: INK },
  time: { fontFamily: 'demi' },
});
