/*
 * Shares a product by loading its picture, reporting the event, fetching a link and then opening
 * the share sheet. The link decides whether the flow continues: without one, an alert ends it
 * before the share is counted or the sheet opens.
 */
import { GOOGLE_EVENT, sendGenericEvent } from '@/analytics/events';
import { SharingApi } from '@/api/sharing';
import { constants } from '@/config/constants';
import { sharing } from '@/platform/share';
import { engagement } from '@/platform/vendors/engagement';
import type { Id } from '@/records';
import { store } from '@/store';
import { showAlert, showNativeAlert } from '@/utils/toast';
import { addProductToStorage } from './productLists';

/**
 * An answer without success gives undefined, but a rejected request rejects here too, so callers
 * have to handle both.
 */
async function shareLink(id: Id): Promise<string | undefined> {
  const { data: answer } = await SharingApi.shareProduct({ productId: id });
  return answer.success === true ? answer.data?.sharableLink : undefined;
}

/** `isCounted`: the share counts towards the reward for sharing products. */
const USUAL_OPTIONS = { googleEvent: 'user_share', isCounted: true };

/**
 * The profile is read from the store at the moment of the call, so this also works outside
 * components.
 */
export function reportShare(event: string, reported?: object, googleEvent = 'user_share'): void {
  const { userProfile } = store.getState().settings;
  // Later entries win: `reported` can replace the profile fields and the version, but not
  // `page_name`.
  const values = {
    ...(userProfile && {
      name: [userProfile.first_name, userProfile.last_name].filter(Boolean).join(' '),
      email: userProfile.email,
      phone: userProfile.phone,
    }),
    app_version: constants.versionNumber,
    ...reported,
    page_name: 'Product Page',
  };
  engagement.track(event, values);
  sendGenericEvent([GOOGLE_EVENT], googleEvent, values);
}

/** Opens the share sheet with the product's link and picture. `event` is the name under which the campaign service records it. */
export async function shareProduct(id: Id, address: string | undefined, event: string, reported?: object, options = USUAL_OPTIONS): Promise<void> {
  const picture = address ? await sharing.loadPicture(address) : null;
  reportShare(event, reported, options.googleEvent);

  // The second request is made only when the first is answered without a link. If the second one
  // fails, that counts as no link.
  const link = (await shareLink(id)) ?? (await shareLink(id).catch(() => undefined));
  if (!link) return showAlert('Unable to generate link. No data available.');
  if (options.isCounted) await addProductToStorage(id);
  const isCopied = await sharing.open({ title: 'Share via', message: constants.productShareMsg + link, picture });
  if (isCopied) showNativeAlert('Link copied');
}
