import { holder } from '@/utils/holder';

/** The inviter's code at the end of a referral link. */
const codeIn = (link: string) => (link.split('/refer/')[1] ?? '').replace(/[/?#].*$/, '');

/** What stands in the field for the inviter's code: in each sign-in, until somebody has signed in. */
export const referralText = holder('');

/** Call it as soon as the link comes, as she may leave the sign-in before it has opened. */
export const keepInvitation = (link: string): void => referralText.set(codeIn(link));
