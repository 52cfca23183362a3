import { useCountdown } from '@/components/timers/useCountdown';
import { useAppSelector } from '@/store';

const untilOver = (left: number) => (left > 0 ? 'pending' : null);

/** When the wait for a membership payment ends, or null while none is awaited. Its user is redrawn as the time runs out. */
export function useMembershipPending(): number | null {
  const end = useAppSelector(({ settings }) => Number(settings.userProfile?.paymentPendingFinishesIn)) || null;
  return useCountdown(end, untilOver) ? end : null;
}
