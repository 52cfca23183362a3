import { useCountdown } from '@/components/timers/useCountdown';
import { store, useAppSelector } from '@/store';

const untilOver = (left: number) => (left > 0 ? 'pending' : null);

/** Whether a membership payment is waiting for its confirmation right now. */
export const isMembershipPending = () => Number(store.getState().settings.userProfile?.paymentPendingFinishesIn) > Date.now();

/** `isMembershipPending` as a hook. The component rerenders when the waiting time is over. */
export function useMembershipPending(): boolean {
  const end = useAppSelector(({ settings }) => Number(settings.userProfile?.paymentPendingFinishesIn) || null);
  return !!useCountdown(end, untilOver) && end !== null;
}
