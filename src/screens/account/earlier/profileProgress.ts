import type { UserProfile } from '@/records';
import { DARK_GREEN, ORANGE } from '@/utils/colors';

const FIELDS = ['email', 'phone', 'gender', 'dp', 'dob', 'anniversary_date', 'second_occasion', 'second_occasion_date', 'surprise_list'];

const AMBER = { percentage: 40, backgroundColor: '#FFEFD7', textColor: ORANGE };
const GREEN = { percentage: 60, backgroundColor: '#CEEFD7', textColor: DARK_GREEN };

/** How complete a profile is, as the former profile card shows it. Ten fields count the same. Null if all are filled in. */
export function getProfileProgress(profile: UserProfile) {
  const values = [profile.first_name || profile.last_name, ...FIELDS.map((field) => profile[field])];
  if (values.every(Boolean)) return null;
  return values.filter(Boolean).length < 5 ? AMBER : GREEN;
}
