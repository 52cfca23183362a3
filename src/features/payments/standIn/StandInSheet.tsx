/*
 * Shows the name of a gateway, the amount and one button for each entry of `OUTCOMES`, and hands
 * the chosen outcome to `onChoose`. The sheet doesn't close itself: the caller, which put it on
 * the screen, reports the outcome to the demo shop and then hides it.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAction } from '@/components/async/useAction';
import { BottomSheet } from '@/components/windows';
import { GREY, INK, LINE, PALE_ORANGE } from '@/utils/colors';
import { rupees } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import { OUTCOMES, type Outcome } from './outcomes';

/**
 * `onChoose` may return a promise, as the demo checkout's does while it reports the outcome.
 */
type StandInSheetProps = { gateway: string; amount: number; onChoose: (outcome: Outcome) => unknown };

/** Opens in place of a gateway's checkout or a UPI app. */
export function StandInSheet({ gateway, amount, onChoose }: StandInSheetProps) {
  // Buttons and closing share this one action, so `isBusy` disables all outcomes while one is
  // being handled.
  const choose = useAction(onChoose);
  const title = `${gateway} stand-in`;
  // Closing counts as the outcome "cancel". Without it the promise of the checkout that waits for
  // a choice would stay pending.
  return (
    <BottomSheet visible isUrgent staysOnTap label={title} onClose={() => choose.run('cancel')}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.head}>
          <AppText role="heading" font="demi" size={20}>
            {title}
          </AppText>
          <AppText font="demi" size={20}>
            {rupees(amount)}
          </AppText>
        </View>
        <AppText size={13} line={18} style={styles.notice}>
          This is no real payment, and no money moves. Choose what the demo shop is told.
        </AppText>
        {OUTCOMES.map(([outcome, name, meaning]) => (
          <Pressable
            key={outcome}
            role="button"
            accessibilityLabel={name}
            disabled={choose.isBusy}
            onPress={() => choose.run(outcome)}
            style={({ pressed }) => [styles.outcome, outcome === 'paid' && styles.main, pressed && styles.pressed]}>
            <AppText font="demi" size={16} color={outcome === 'paid' ? 'white' : INK}>
              {name}
            </AppText>
            <AppText size={12} color={outcome === 'paid' ? LINE : GREY}>
              {meaning}
            </AppText>
          </Pressable>
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

/**
 * Later styles win in the button's list: `main` replaces the border colour of `outcome`, and
 * `pressed` only fades the result.
 */
const styles = StyleSheet.create({
  content: { gap: responsiveWidth(2.5), padding: responsiveWidth(5) },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  notice: { padding: responsiveWidth(3), borderRadius: 8, overflow: 'hidden', backgroundColor: PALE_ORANGE },
  outcome: {
    gap: 2,
    paddingHorizontal: responsiveWidth(4),
    paddingVertical: responsiveWidth(2.5),
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 8,
  },
  main: { borderColor: INK, backgroundColor: INK },
  pressed: { opacity: 0.6 },
});
