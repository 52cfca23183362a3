/*
 * Shows a link that requests another OTP, and beside it the time left until that is possible. The
 * parent owns `sentAt` and `loading`: a new `sentAt` starts the wait again, as the countdown ends
 * 30 seconds after it. The countdown's text decides both what stands on the right and whether the
 * link can be pressed.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { Spinner } from '@/components/spinners/Spinner';
import { useCountdown } from '@/components/timers/useCountdown';
import { CHARCOAL, PINK } from '@/utils/colors';
import { TEST_IDS, testProps } from '@/utils/testProps';
import { textSize } from './textSize';

const WAIT_MS = 30_000;

type ResendButtonProps = {
  onResend?: () => void;
  /** When the latest OTP was sent. The next can be requested half a minute later. */
  sentAt: number;
  loading?: boolean;
  /** Only for analytics. */
  phone?: string;
  referralCode?: string;
};

/**
 * Rounds up to whole seconds: 29,001 ms left gives "00:30" and 1 ms gives "00:01", so "00:00" is
 * never shown. Null at zero or below ends the wait, as `isReady` needs an empty countdown.
 */
const clock = (left: number) => (left > 0 ? `00:${String(Math.ceil(left / 1000)).padStart(2, '0')}` : null);

export function ResendButton({ onResend, sentAt, loading = false, phone = '', referralCode = '' }: ResendButtonProps) {
  const countdown = useCountdown(sentAt + WAIT_MS, clock);
  // A request under way also blocks the link, even after the countdown has run out.
  const isReady = !countdown && !loading;

  function resend() {
    onResend?.();
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'ResendOTP', { phone, referralCode });
  }
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        disabled={!isReady}
        onPress={resend}
        hitSlop={12}
        style={({ pressed }) => pressed && styles.pressed}
        {...testProps(TEST_IDS.LOGIN_PAGE.resend_button)}
        accessibilityLabel="Resend OTP">
        <Text style={[styles.link, isReady && styles.ready]}>Resend OTP</Text>
      </Pressable>
      {loading ? <Spinner size="small" color="black" /> : <Text style={styles.countdown}>{countdown}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 24 },
  link: { fontFamily: 'reg', fontSize: textSize(14), color: CHARCOAL, textDecorationLine: 'underline' },
  ready: { color: PINK },
  countdown: { fontFamily: 'reg', fontSize: textSize(14), color: CHARCOAL, fontVariant: ['tabular-nums'] },
  pressed: { opacity: 0.6 },
});
