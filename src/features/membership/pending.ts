import { useCountdown } from '@/components/timers/useCountdown';
import { store, useAppSelector } from '@/store';

const untilOver = (left: number) => (left > 0 ? 'pending' : null);

/** Whether a membership payment is still awaited, at this moment. */
export const isMembershipPending = () => Number(store.getState().settings.userProfile?.paymentPendingFinishesIn) > Date.now();

/** The same while drawing. Its user is redrawn as the time runs out. */
export function useMembershipPending(): boolean {
  const end = useAppSelector(({ settings }) => Number(settings.userProfile?.paymentPendingFinishesIn) || null);
  return !!useCountdown(end, untilOver) && end !== null;
}
