import { profileScore } from '@/features/rewards/isProfileCompleted';
import type { Picture, UserProfile } from '@/records';
import { DARK_GREEN } from '@/utils/colors';
import { parseJson } from '@/utils/json';

export const DEEP_GREEN = '#086432';

/** How complete the profile is; null if nothing is missing. The shopper sees one of two percentages, not the exact score. */
export function getProfileProgress(profile?: UserProfile | null) {
  if (!profile) return null;
  const score = profileScore(profile);
  if (score > 99) return null;
  return score < 80 ? { percentage: 60, textColor: DARK_GREEN } : { percentage: 80, textColor: DEEP_GREEN };
}

export const fullName = (profile?: UserProfile | null) => [profile?.first_name, profile?.last_name].filter(Boolean).join(' ');

/** The address of a profile's picture. `dp` is either that address, or a record with it as JSON text. */
export function addressIn(dp: unknown): string {
  if (typeof dp !== 'string' || dp === 'null') return '';
  const record = parseJson<{ url?: unknown }>(dp);
  if (record === null) return dp;
  return typeof record.url === 'string' ? record.url : '';
}

export const uriOf = (picture?: Picture | string | null) => (typeof picture === 'string' ? addressIn(picture) : (picture?.uri ?? ''));
