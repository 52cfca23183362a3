import { parseRewardObject } from '@/features/rewards/rewardCard';
import type { JackpotEntry, LoyaltyReward, UserReward } from '@/records/rewards';
import { rupees } from '@/utils/format';

const DAY_MS = 86_400_000;
/** Used for a milestone without an amount. */
const FAR_MILESTONE = 200_000;

/** The entries of a list from the server, which may send null or null entries. */
export const withoutGaps = <Entry>(list: Entry[] | null | undefined): Entry[] => (Array.isArray(list) ? list.filter(Boolean) : []);

/** Makes a card for each granted reward that is in the catalogue, and separates the cards that can be claimed from the others. */
export function sortCards(catalogue: LoyaltyReward[], granted: UserReward[], now = Date.now()) {
  const cards = withoutGaps(granted).flatMap((userReward) => {
    const reward = withoutGaps(catalogue).find(({ id }) => id === userReward.reward_id);
    return reward ? [parseRewardObject({ ...reward, userReward }, now)] : [];
  });
  const ready = cards.filter(({ scratched, locked }) => scratched === true && !locked);
  return { ready, waiting: cards.filter((card) => !ready.includes(card)) };
}

/** How much is left to spend for the next milestone; "max" beyond the last one. */
export function closestOffer(currentProgress: number, jackpotData?: JackpotEntry[]): number | 'max' {
  const milestones = withoutGaps(jackpotData).map(({ milestone }) => Number(milestone) || 0);
  const ahead = milestones.filter((milestone) => milestone > currentProgress);
  if (!milestones.length) return 0;
  return ahead.length ? Math.min(...ahead) - currentProgress : 'max';
}

export function shopMoreMessage(amount: number | 'max'): string {
  if (amount === 'max') return 'More jackpot’s coming soon';
  return amount > 0 ? `Shop for ${rupees(amount)} more to win next jackpot` : '';
}

/** The start, then each milestone in the server's order. */
export const convertToMilestones = (jackpotData?: JackpotEntry[]) =>
  [{ id: 1, title: '', sub_title: 'Journey\nbegins', milestone: 0 }, ...withoutGaps(jackpotData)].map(({ id, title, sub_title, milestone }) => ({
    id,
    title,
    subTitle: sub_title,
    value: Number(milestone) || 0,
  }));

/** How much of the way between two milestones is done, from 0 to 1. */
export function segmentFill(currentProgress: number, lower: number, next: number): number {
  const upper = next || FAR_MILESTONE;
  if (upper <= lower) return currentProgress >= upper ? 1 : 0;
  return Math.min(1, Math.max(0, (currentProgress - lower) / (upper - lower)));
}

/** Splits "3rd" into "3" and "rd". A title without a number stays whole. */
export function splitOrdinal(title: unknown): [number: string, ending: string] {
  const text = String(title ?? '');
  const [, number = text, ending = ''] = /(\d+)(\D+)/.exec(text) ?? [];
  return [number, ending];
}

type Time = number | string | null | undefined;

const timeOf = (time: Time) => parseInt(String(time), 10);

/** The days until a reward can be claimed, rounded up. */
export const checkClaimStatus = (claimDate: Time, now = Date.now()): number => Math.max(0, Math.ceil((timeOf(claimDate) - now) / DAY_MS)) || 0;

/** A time in the format of the analytics reports. */
export const reportedTime = (time: Time): string => (timeOf(time) ? new Date(timeOf(time)).toLocaleString() : 'NA');

export function getOneYearFromCreationDate(createdAt: Time): string {
  const day = new Date(timeOf(createdAt));
  return reportedTime(day.setFullYear(day.getFullYear() + 1));
}
