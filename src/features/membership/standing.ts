import type { UserProfile } from '@/records';

/** How far a shopper has come in the club: a new member is asked the questions, then for her birthday. */
export type Standing = 'outside' | 'unasked' | 'withoutBirthday' | 'complete';

export function standingOf(profile: UserProfile | null): Standing {
  if (profile?.is_tuli_member !== true) return 'outside';
  if (profile.all_question_answered === false) return 'unasked';
  return profile.dob ? 'complete' : 'withoutBirthday';
}
