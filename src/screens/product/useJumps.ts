/*
 * Turns presses into a tracking event and a jump to a section, named by its key in the section
 * order. The automatic scroll to similar products sends no event.
 */
import { getCurrentRemoteConfig } from '@/config/remoteConfig';
import { responsiveHeight } from '@/utils/sizing';
import { usePage } from './page';
import { reportOnProduct } from './reports';
import { useJump } from './scroller';

/** The handlers of buttons that scroll to a section further down. */
export function useJumps() {
  const page = usePage();
  const jumpTo = useJump();
  const reportAndJump = (event: string, key: string) => {
    // Read at the time of the press, so the event carries the product and price as they are then.
    const { product } = page.get();
    reportOnProduct(event, product, { price: product.price });
    jumpTo(key);
  };
  return {
    onReviewPress: () => reportAndJump('ReviewsIconClick', 'review-section'),
    onPriceInclusivePress: () => reportAndJump('GoldPDPPriceClick', 'price-breakup'),
    scrollToYouMayLike() {
      // Without products that section isn't rendered, so there would be nothing to scroll to.
      if (getCurrentRemoteConfig().pdp_auto_scroll_you_may_like !== 'yes' || page.get().youMayLike.length === 0) return;
      jumpTo('google-similar-products', { above: responsiveHeight(20), settleMs: 1000 });
    },
  };
}
