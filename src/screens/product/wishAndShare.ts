/*
 * Builds two of the page's actions from its store. Both read the state when they are called, so
 * they work on the product as it is at that moment.
 */
import { TRY_AGAIN } from '@/api/answers';
import { shareProduct } from '@/features/cards/shareProduct';
import { processAddToWishlist } from '@/shopper/wishlistToggle';
import { store } from '@/store';
import { holds } from '@/utils/ids';
import { showAlert } from '@/utils/toast';
import type { PageActions, PageStore } from './page';
import { metalOf } from './reports';

/** What the heart and the share button do. */
export const wishAndShare = (page: PageStore): Pick<PageActions, 'addToWishList' | 'share'> => ({
  addToWishList() {
    const state = page.get();
    // Taken before the toggle, which needs to know whether to add or remove.
    const isWished = holds(store.getState().cart.wishlistItems, state.product.id);
    if (state.isPersonalised) processAddToWishlist({ ...state.product, isPersonalised: true }, isWished);
    else processAddToWishlist(state.product, isWished, null, null, `${metalOf(state)}PDPAddToWishlist`);
  },

  async share() {
    const { product, details, isSharing, isPersonalised } = page.get();
    // A second press during a share does nothing.
    if (isSharing) return;
    // `useShareReward` watches this flag and checks for a reward when it goes back to false.
    page.change({ isSharing: true });
    const options = isPersonalised ? { googleEvent: 'UserShare', isCounted: false } : undefined;
    await shareProduct(product.id, details.images?.[0]?.src, 'user_share', { product_id: product.id }, options).catch(() => showAlert(TRY_AGAIN));
    // Reached after a failure too, since the `catch` above ends in an alert. Otherwise the guard
    // would block later shares.
    page.change({ isSharing: false });
  },
});
