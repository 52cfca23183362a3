import { useEffect, useEffectEvent } from 'react';
import { fetchToken } from '@/api/identity';
import { updateRewardsData } from '@/features/rewards/rewardCard';
import { useAppSelector } from '@/store';
import { afterPaint } from '@/utils/afterPaint';

const STALE_MS = 1_800_000;

async function refresh(): Promise<void> {
  if (await fetchToken()) await updateRewardsData();
}

const isOld = (lastUpdated: number | null) => lastUpdated === null || Date.now() - lastUpdated > STALE_MS;

/** The rewards that the shopper was granted. Asks for them once, after the screen was drawn, when the list held is old. */
export function useLoyaltyActiveRewards() {
  const { rewards: activeRewards, last_updated } = useAppSelector(({ cache }) => cache.userActiveRewards);
  const refreshRewards = (force = false) => {
    if (force || isOld(last_updated)) refresh().catch(() => undefined);
  };
  const start = useEffectEvent(() => refreshRewards());
  useEffect(() => afterPaint(start), []);
  return { activeRewards, refreshRewards };
}
