/*
 * Draws a pressable bar with a message and a timer that runs to the end time in the stored
 * profile; the parent decides what a press does.
 */
import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { Timer } from '@/components/timers/Timer';
import { useAppSelector } from '@/store';
import { PAPER } from '@/utils/colors';

/** The countdown that is shown while a membership payment waits for its confirmation. */
export function ZennoPaymentTimer({ onPress }: { onPress?: () => void }) {
  // `Number` gives NaN for a missing end time. NaN and 0 are both falsy, so the timer gets
  // undefined instead of a number that isn't a time.
  const end = useAppSelector(({ settings }) => Number(settings.userProfile?.paymentPendingFinishesIn) || undefined);
  return (
    <Pressable role="button" onPress={onPress} style={styles.bar}>
      <AppText line={20} style={styles.words}>
        Your RUVO Ostra Membership will be confirmed soon
      </AppText>
      <Timer size={24} endTime={end} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: PAPER,
    backgroundColor: 'white',
  },
  words: { maxWidth: '70%' },
});
