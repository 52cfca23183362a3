import { CartApi } from '@/api/cart';
import { settings } from '@/config/settings';
import { reportShare } from '@/features/cards/shareProduct';
import { sharing } from '@/platform/share';
import { wishlistSent } from '@/shopper/wishlist';
import { store } from '@/store';
import { showAlert, showNativeAlert } from '@/utils/toast';

const messageWith = (name: string, link: string) =>
  [
    'Hi There, ',
    `Your friend ${name} has shared their wishlist with you! 🎁 `,
    'Take a look and make their day extra special by surprising them. ',
    `Here’s the link to explore: ${link}`,
    'Let the joy of gifting begin! 💝',
  ].join('\n');

async function sharedId(): Promise<string | undefined> {
  // The server shares its own copy of the list, so the latest changes must have reached it.
  await wishlistSent();
  const { data, success } = (await CartApi.createShareableWishlist()).data;
  if (typeof data === 'string') return data;
  return success ? data?.name : undefined;
}

/** Opens the share sheet with a link to the wishlist and the picture at `address`. */
export async function shareWishlist(address?: string | null): Promise<void> {
  reportShare('user_share_wishlist');
  const [picture, id] = await Promise.all([address ? sharing.loadPicture(address) : null, sharedId()]);
  if (!id) return showAlert('Unable to generate link. No data available.');
  const message = messageWith(store.getState().settings.userProfile?.first_name ?? '', `${settings.shareLinkTemplate}?wl_id=${id}`);
  if (await sharing.open({ title: 'Share via', message, picture })) showNativeAlert('Link copied');
}
