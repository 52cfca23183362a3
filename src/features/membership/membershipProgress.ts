import type { UserProfile } from '@/records';

/** A shopper's progress in the membership. A new member first answers some questions, then enters her birthday. */
export type MembershipProgress = 'notMember' | 'withoutAnswers' | 'withoutBirthday' | 'complete';

export function membershipProgressOf(profile: UserProfile | null): MembershipProgress {
  if (profile?.is_tuli_member !== true) return 'notMember';
  if (profile.all_question_answered === false) return 'withoutAnswers';
  return profile.dob ? 'complete' : 'withoutBirthday';
}
