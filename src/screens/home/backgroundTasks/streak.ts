import { KEYS } from '@/config/storageKeys';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { earnTaskReward } from '@/features/rewards/taskRewards';
import { keyValue } from '@/platform/keyValue';
import { areConsecutive, formatDate } from '@/utils/format';
import { parseJson } from '@/utils/json';

const STREAK = 3;

/** Unreadable data count as no days, so that they are overwritten. */
function daysIn(text: string | null): string[] {
  const days = parseJson(text);
  return Array.isArray(days) ? days.filter((day) => typeof day === 'string') : [];
}

/** Stores today's date (in UTC), and returns whether the last three days with a visit were consecutive. */
export async function checkReward(now = new Date()): Promise<boolean> {
  try {
    const stored = daysIn(await keyValue.read(KEYS.appOpenDates));
    const today = formatDate(now);
    const days = stored.includes(today) ? stored : [...stored, today].slice(-STREAK);
    if (days !== stored) await keyValue.set(KEYS.appOpenDates, JSON.stringify(days));
    return days.length === STREAK && days.slice(1).every((day, before) => areConsecutive(days[before], day));
  } catch {
    return false;
  }
}

/** Requests the reward at every start while the streak lasts: the backend knows whether it was granted before. */
export const handleReward = async (): Promise<RewardCard | null> => ((await checkReward()) ? earnTaskReward('third_app_open') : null);
