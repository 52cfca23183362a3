import type { UserProfile } from '@/records';

const POINTS: [fields: string[], points: number][] = [
  [['email'], 10],
  [['phone'], 20],
  [['first_name', 'last_name'], 10],
  [['gender'], 10],
  [['dob'], 10],
  [['anniversary_date'], 10],
  [['second_occasion'], 10],
  [['second_occasion_date'], 10],
  [['surprise_list'], 10],
];

const ALL = 100;
const ALL_BUT_GENDER = 90;

/** From 0 to 100. */
export const profileScore = (profile: UserProfile): number =>
  POINTS.reduce((sum, [fields, points]) => sum + (fields.some((field) => profile[field]) ? points : 0), 0);

type Label = 'Save' | 'Save and Earn' | false;

/**
 * Whether the profile is complete. In label mode: the title of the button that saves a missing gender, which earns a reward only when nothing
 * else is missing.
 */
export function isProfileCompleted(profile: UserProfile | null | undefined, labelMode: true): Label | null;
export function isProfileCompleted(profile?: UserProfile | null, labelMode?: false): boolean | null;
export function isProfileCompleted(profile?: UserProfile | null, labelMode = false): boolean | Label | null {
  if (!profile) return null;
  const score = profileScore(profile);
  if (!labelMode) return score === ALL;
  if (profile.gender) return false;
  return score === ALL_BUT_GENDER ? 'Save and Earn' : 'Save';
}
