import { useEffect, useEffectEvent } from 'react';
import { fetchToken } from '@/api/identity';
import { useAppSelector } from '@/store';
import { afterPaint } from '@/utils/afterPaint';
import { updateRewardsData } from './rewardCard';

const STALE_MS = 1_800_000;

const isOld = (lastUpdated: number | null) => lastUpdated === null || Date.now() - lastUpdated > STALE_MS;

let running = 0;

async function refresh(): Promise<void> {
  running += 1;
  if (await fetchToken()) await updateRewardsData();
  running -= 1;
}

/** The rewards that the shopper was granted. They are loaded after the first render if the stored list is older than half an hour. */
export function useLoyaltyActiveRewards() {
  const { rewards: activeRewards, last_updated } = useAppSelector(({ cache }) => cache.userActiveRewards);
  const refreshRewards = (force = false) => {
    if (force || (isOld(last_updated) && !running)) refresh();
  };
  const start = useEffectEvent(() => refreshRewards());
  useEffect(() => afterPaint(start), []);
  return { activeRewards, refreshRewards, isStale: isOld(last_updated) };
}
