import { useEffect, useEffectEvent } from 'react';
import { keepTrying } from '@/utils/keepTrying';

/** Calls `retry` while `isNeeded`: after ever longer pauses, and as soon as the network is back. */
export function useRetries(isNeeded: boolean, retry: () => unknown): void {
  const onTime = useEffectEvent(retry);
  useEffect(() => (isNeeded ? keepTrying(() => onTime()) : undefined), [isNeeded]);
}
