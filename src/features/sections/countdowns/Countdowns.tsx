/*
 * Draws the same countdown in two styles. Both take their hours, minutes and seconds from
 * useRemaining and pair them by position with a list of captions. They differ at the end: one puts
 * zeros in place of the missing figures, the other renders nothing. Neither computes time itself.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { LoopingView } from '@/platform/LoopingView';
import { PINK } from '@/utils/colors';
import * as phoneSizing from '@/utils/phoneSizing';
import { responsiveWidth } from '@/utils/sizing';
import { optionsOf } from '../sectionStyles';
import type { DynamicSection } from '../types';
import { useRemaining } from './remaining';

/**
 * The order has to follow the figures: hours, minutes, seconds. "Sec" is also compared in the
 * markup to find the box that blinks, so a change of that text must be made in both places.
 */
const LABELS = ['Hour', 'Min', 'Sec'];
const UNITS = ['h', 'm', 's'];
/**
 * Opacity goes from full to none and back within a round.
 */
const BLINK = [1, 0, 1];
/**
 * Dims to 0.8 at the lowest, so the row stays readable throughout.
 */
const PULSE = [1, 0.8, 1];
/**
 * A round lasts one second, the pace at which the seconds change.
 */
const ROUND_MS = 1000;

/**
 * Digits of equal width keep the text from shifting sideways as the numbers change.
 */
const Figure = ({ children }: { children: string }) => (
  <AppText font="demi" size={18} line={20} color="black" align="center" style={styles.figure}>
    {children}
  </AppText>
);

/** Three labelled boxes with blinking seconds. It stays visible at zero. */
export function NewCountDownComp({ until }: { until?: number }) {
  // The zeros keep three boxes on screen, so the layout doesn't jump when the time is up.
  const figures = useRemaining(until) ?? ['00', '00', '00'];
  return (
    <View role="timer" style={styles.row}>
      {LABELS.map((label, index) => (
        <View key={label} style={styles.box}>
          <View style={styles.top}>
            {label === 'Sec' ? (
              <LoopingView opacity={BLINK} duration={ROUND_MS}>
                <Figure>{figures[index]}</Figure>
              </LoopingView>
            ) : (
              <Figure>{figures[index]}</Figure>
            )}
          </View>
          <AppText size={12} line={14} color="white" align="center" style={styles.band}>
            {label}
          </AppText>
        </View>
      ))}
    </View>
  );
}

/**
 * The end is in milliseconds since 1970, the form that endOf produces.
 */
type NewDynamicCountDownProps = { until?: number; onEnd: () => void; sectionItem: DynamicSection };

/** A pulsing row in the section's own colours. It disappears at zero. */
export function NewDynamicCountDownComp({ until, onEnd, sectionItem }: NewDynamicCountDownProps) {
  // Called before the early return below, since React needs the same hooks in every render.
  const figures = useRemaining(until, onEnd);
  const { timerTitle, timerTitleColor, timerTimeBackgroundColor, timerTimeColor } = optionsOf(sectionItem);
  // The row goes by itself when the figures run out, whatever the parent does in onEnd.
  if (!figures) return null;

  // Shared by number and unit so that they match. An empty or null colour becomes undefined, which
  // leaves the choice to AppText.
  const look = { font: 'demi', size: 20, color: timerTimeColor || undefined } as const;
  return (
    <View role="timer" style={styles.column}>
      <AppText color={timerTitleColor || 'black'} style={styles.title}>
        {timerTitle}
      </AppText>
      <LoopingView opacity={PULSE} duration={ROUND_MS} style={styles.row}>
        {UNITS.map((unit, index) => (
          <Fragment key={unit}>
            {index > 0 && (
              <AppText font="demi" size={20} color="white">
                :
              </AppText>
            )}
            <View style={[styles.plate, { backgroundColor: timerTimeBackgroundColor }]}>
              <AppText {...look} style={[styles.tall, styles.figure]}>
                {figures[index]}
              </AppText>
              <AppText {...look} style={styles.tall}>
                {unit}
              </AppText>
            </View>
          </Fragment>
        ))}
      </LoopingView>
    </View>
  );
}

/**
 * The box clips its contents, or the coloured band would stick out of the rounded corners.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  figure: { fontVariant: ['tabular-nums'] },
  box: { width: responsiveWidth(12), marginLeft: responsiveWidth(2.5), overflow: 'hidden', borderWidth: 1, borderColor: PINK, borderRadius: 6 },
  top: { paddingVertical: responsiveWidth(2), backgroundColor: '#FFF8FA' },
  band: { padding: responsiveWidth(1.25), backgroundColor: PINK },
  column: { alignItems: 'center', margin: 10 },
  title: { marginBottom: responsiveWidth(2.5) },
  tall: { lineHeight: phoneSizing.getDynamicWidth(24) },
  plate: { flexDirection: 'row', gap: responsiveWidth(1.25), marginHorizontal: 5, padding: responsiveWidth(1), borderRadius: 5 },
});
