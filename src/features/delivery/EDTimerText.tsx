import { AppText } from '@/components/AppText';
import { fullText } from '@/components/timers/countdownTexts';
import { useCountdown } from '@/components/timers/useCountdown';
import { PINK } from '@/utils/colors';

type EDTimerTextProps = { endTime?: number; timeoutReached?: () => void; isProductPage?: boolean };

/** The time left to order for delivery on the estimated day. Disappears when it is over. */
export function EDTimerText({ endTime, timeoutReached, isProductPage }: EDTimerTextProps) {
  const left = useCountdown(endTime, fullText, timeoutReached);
  if (!left) return null;
  return (
    <AppText testID="edt_timer_text" size={12} color="black">
      {'Order within '}
      <AppText font="demi" color={isProductPage ? PINK : 'black'} style={{ fontVariant: ['tabular-nums'] }}>
        {left.replaceAll(' ', '\u00a0')}
      </AppText>
    </AppText>
  );
}
