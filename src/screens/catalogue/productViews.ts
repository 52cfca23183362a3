import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import type { Id, ProductMini } from '@/records';

type Listing = { collectionId?: Id; title: string };

const NONE = 'NOT_APPLICABLE';
const BOTH = [GOOGLE_EVENT, MO_ENGAGE_EVENT];

const hasPromise = ({ get_it_by_data: promise }: ProductMini) => !!promise && typeof promise === 'object' && Object.keys(promise).length > 0;

/** Reports which products the shopper has seen in a listing, each once: at the next press on a card, or when she leaves. */
export function productViews({ collectionId, title }: Listing) {
  const seen = new Set<Id>();
  let reported = new Set<Id>();
  return {
    saw(products: ProductMini[]): void {
      for (const { id } of products) seen.add(id);
    },
    /** Called without a product when the shopper leaves. */
    report(pressed?: ProductMini): void {
      const values = {
        action_type: pressed ? 'ButtonClick' : 'BackPress',
        collection_id: collectionId,
        title,
        viewed_product_ids: [...seen].filter((id) => !reported.has(id)),
        clicked_product: pressed?.title ?? NONE,
        clicked_product_id: pressed?.id ?? NONE,
      };
      reported = new Set(seen);
      if (pressed && hasPromise(pressed)) sendGenericEvent(BOTH, 'fastdelivery_pageviewed', values);
      sendGenericEvent(BOTH, 'ViewedProducts', values);
    },
  };
}
