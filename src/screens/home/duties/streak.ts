import { KEYS } from '@/config/storageKeys';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { earnTaskReward } from '@/features/rewards/taskRewards';
import { keyValue } from '@/platform/keyValue';
import { areConsecutive, formatDate } from '@/utils/format';
import { parseJson } from '@/utils/json';

const STREAK = 3;

/** What can't be read counts as no days, so that it is written over. */
function daysIn(text: string | null): string[] {
  const days = parseJson(text);
  return Array.isArray(days) ? days.filter((day) => typeof day === 'string') : [];
}

/** Notes today, a day by UTC, and tells whether the last three days with a visit follow each other. */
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

/** Asked for at every start while the streak lasts: the backend knows whether it was granted before. */
export const handleReward = async (): Promise<RewardCard | null> => ((await checkReward()) ? earnTaskReward('third_app_open') : null);
