/*
 * Shows countdowns and progress circles at chosen moments. Every end time is counted from one
 * moment, taken when the module loads, so rendering again does not push an end further away. The
 * circle's story keeps a count that a button raises, because its sweep needs a change to show.
 */
import { View } from 'react-native';
import { GenericButton } from '@/components/buttons';
import { AnimatedCircle, CircularProgressComp, NewTimer, Timer } from '@/components/timers';
import { INK, LIGHT_PINK, RED } from '@/utils/colors';
import { showAlert } from '@/utils/toast';
import { Stateful, type Stories } from '../story';

const inset = { marginHorizontal: 16 };
const opened = Date.now();
/**
 * Lengths in milliseconds, the unit of `Date.now()`, so they can be added to `opened` directly.
 */
const [SECOND, MINUTE, HOUR, DAY] = [1000, 60_000, 3_600_000, 86_400_000];
/**
 * From over a day down to seconds, each with a different largest unit: 26 hours, 2 hours 3
 * minutes, 3 minutes, 12 seconds. The values are also React keys and must differ.
 */
const offers = [DAY + 2 * HOUR, 2 * HOUR + 3 * MINUTE, 3 * MINUTE, 12 * SECOND];

/**
 * Two timers cover missing input: one has an end time of 0, the other gets none at all.
 */
export const timers: Stories = {
  Timer: {
    'four minutes, then a toast': (
      <View style={inset}>
        <Timer endTime={opened + 4 * MINUTE} timeoutReached={() => showAlert('Time is up')} />
      </View>
    ),
    'of a coupon': (
      <View style={inset}>
        <Timer endTime={opened + 95 * SECOND} size={14} color={RED} fontFamily="reg" />
      </View>
    ),
    'no end time to count to': (
      <View style={inset}>
        <Timer endTime={0} />
      </View>
    ),
    over: <Timer />,
  },
  NewTimer: {
    'days, hours, minutes, seconds': (
      <View style={[inset, { gap: 8 }]}>
        {offers.map((left) => (
          <NewTimer key={left} endTime={opened + left} />
        ))}
      </View>
    ),
  },
  AnimatedCircle: {
    'sweeps when the count changes': (
      <Stateful initial={2}>
        {(count, change) => (
          <View style={[inset, { flexDirection: 'row', alignItems: 'center', gap: 20 }]}>
            <AnimatedCircle count={count} size={16} fill={LIGHT_PINK} />
            <AnimatedCircle count={count} backgroundColor="#FFE3E9" fill={LIGHT_PINK} />
            <GenericButton
              title="One more"
              textColor="white"
              backgroundColor={INK}
              buttonStyles={{ paddingHorizontal: 20 }}
              onPress={() => change(count + 1)}
            />
          </View>
        )}
      </Stateful>
    ),
  },
  CircularProgressComp: { usual: <CircularProgressComp completed={120} /> },
};
