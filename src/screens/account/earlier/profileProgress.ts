import type { UserProfile } from '@/records';
import { DARK_GREEN, ORANGE } from '@/utils/colors';

const FIELDS = ['email', 'phone', 'gender', 'dp', 'dob', 'anniversary_date', 'second_occasion', 'second_occasion_date', 'surprise_list'];

const AMBER = { percentage: 40, backgroundColor: '#FFEFD7', textColor: ORANGE };
const GREEN = { percentage: 60, backgroundColor: '#CEEFD7', textColor: DARK_GREEN };

/** The earlier card's count: ten things of equal weight, the picture among them. Null when none is missing. */
export function getProfileProgress(profile: UserProfile) {
  const told = [profile.first_name || profile.last_name, ...FIELDS.map((field) => profile[field])];
  if (told.every(Boolean)) return null;
  return told.filter(Boolean).length < 5 ? AMBER : GREEN;
}
