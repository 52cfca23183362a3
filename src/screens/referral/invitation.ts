/*
 * Loads the referral code and turns it into a link, a message to share or a copied text. The
 * message builders only make strings. The functions that fetch, copy and share report their result
 * as a toast, so callers can ignore the returned promises.
 */
import { dataOf, messageOf } from '@/api/answers';
import { UserApi } from '@/api/user';
import { constants } from '@/config/constants';
import { settings } from '@/config/settings';
import { clipboard } from '@/platform/clipboard';
import { sharing, type Shared } from '@/platform/share';
import { showAlert } from '@/utils/toast';

/** The shopper's referral code as the backend spells it; "" if it can't be loaded, and a toast says why. */
export async function fetchCode(): Promise<string> {
  try {
    const { code } = await dataOf(UserApi.fetchReferral());
    // Thrown inside the try on purpose: an answer without a code takes the same path as a failed
    // request, with a toast and an empty result.
    if (!code) throw new Error('The answer holds no code');
    return String(code);
  } catch (error) {
    showAlert(messageOf(error, 'Something went wrong. Please try again.'));
    return '';
  }
}

/**
 * Encoding keeps a code with a slash or a question mark within one path segment.
 */
export const referralLink = (code: string) => `${settings.shopUrl}/refer/${encodeURIComponent(code)}`;

export const giftMessage = (code: string, amount: string): Shared => ({
  title: '',
  message:
    `${constants.referAppMsg}"${code}" to get flat Rs. ${amount} off on your first purchase!\n\n` +
    `And here's RUVO TULI being awesome as always - \n ${settings.brandVideoLink}`,
});

export const trustMessage = (code: string): Shared => ({
  title: `CODE - ${code.toUpperCase()}`,
  message:
    'Hi! I trust RUVO app for my jewellery needs and I am sending you my referral. ' +
    `Use my code “${code.toUpperCase()}” while signing up with RUVO app: ${settings.referralShortLink}`,
});

export const copy = (text: string, confirmation: string) =>
  clipboard.set(text).then(
    () => showAlert(confirmation, true),
    () => showAlert('It couldn’t be copied'),
  );

/** A browser without a share sheet copies the invitation instead. */
export const share = (invitation: Shared) =>
  sharing.open(invitation).then(
    (isCopied) => isCopied && showAlert('Invitation copied. Paste it to your friends.', true),
    () => undefined,
  );
