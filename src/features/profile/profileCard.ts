import { profileScore } from '@/features/rewards/isProfileCompleted';
import type { Picture, UserProfile } from '@/records';
import { DARK_GREEN } from '@/utils/colors';
import { parseJson } from '@/utils/json';

export const DEEP_GREEN = '#086432';

/** Null when nothing is left to ask for. The shopper is shown one of two steps, never the score itself. */
export function getProfileProgress(profile?: UserProfile | null) {
  if (!profile) return null;
  const score = profileScore(profile);
  if (score > 99) return null;
  return score < 80 ? { percentage: 60, textColor: DARK_GREEN } : { percentage: 80, textColor: DEEP_GREEN };
}

export const fullName = (profile?: UserProfile | null) => [profile?.first_name, profile?.last_name].filter(Boolean).join(' ');

/** The address in a profile's `dp`, which is a record as JSON text or the bare address. */
export function addressIn(dp: unknown): string {
  if (typeof dp !== 'string' || dp === 'null') return '';
  const record = parseJson<{ url?: unknown }>(dp);
  if (record === null) return dp;
  return typeof record.url === 'string' ? record.url : '';
}

export const uriOf = (picture?: Picture | string | null) => (typeof picture === 'string' ? addressIn(picture) : (picture?.uri ?? ''));
