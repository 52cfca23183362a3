/*
 * Asks an external service for product recommendations and turns its answer into the app's
 * products. A payload function builds the body, `getNetcoreItems` posts it, and the caller passes
 * the answer's `result` to `transformNetcorePayload`. The payload functions share one builder and
 * differ in the kind of recommendation and the product lists they give it.
 */
import { postResponseOutside } from '@/api/client';
import { settings } from '@/config/settings';
import type { Id, ProductMini } from '@/records';
import { records } from './sectionStyles';

/**
 * Goes into each request as `num`.
 */
const MOST_PRODUCTS = 15;

type Kind = { rec_type: 'boxx' | 'best_seller'; related_action_type: '' | 'purchase' | 'view' | 'add_to_cart'; page_num?: 1 };

/**
 * `...page` carries `page_num` when the kind has one; for the others the key is missing from the
 * body, not undefined.
 */
const request = (userId: Id, { rec_type, related_action_type, ...page }: Kind, product_ids: string[], exclude: Id[]) => ({
  client_id: settings.recommendationClientId,
  access_token: settings.recommendationToken,
  channel_id: settings.recommendationChannelId,
  rec_type,
  ...page,
  related_action_type,
  transaction_window: '24',
  query: {
    userid: '',
    boxx_token_id: userId,
    item_filters: {},
    product_ids,
    exclude,
    num: MOST_PRODUCTS,
    get_product_properties: true,
    get_product_aliases: false,
  },
});

/**
 * Derived from the builder, so a field added there reaches `getNetcoreItems` without a second
 * declaration.
 */
type RequestBody = ReturnType<typeof request>;

/** The request for one shopper's recommendations. The id is "" for a guest. */
export const getRecomemdedPayload = (userId: Id): RequestBody =>
  request(userId, { rec_type: 'boxx', page_num: 1, related_action_type: '' }, [''], []);

/**
 * Fixes the kind first and returns the payload function, which takes the shopper's id and the ids
 * to exclude. Without the second argument nothing is excluded.
 */
const leavingOut =
  (kind: Kind) =>
  (userId: Id, exclude: Id[] = []): RequestBody =>
    request(userId, kind, [], exclude);

/** Not in use. */
export const getBestsellerPayload = leavingOut({ rec_type: 'best_seller', related_action_type: '' });
/** Not in use. */
export const getPeopleAlsoBought = leavingOut({ rec_type: 'boxx', related_action_type: 'purchase' });
/** Not in use. */
export const getPeopleAlsoViewed = leavingOut({ rec_type: 'boxx', related_action_type: 'view' });
/** Not in use. */
export const getSuggestionPayload = leavingOut({ rec_type: 'boxx', related_action_type: 'add_to_cart' });

/**
 * The shape expected of one entry. Nothing checks the fields at run time, apart from `properties`
 * being present and `category` being an array.
 */
type Recommended = {
  id: Id;
  properties?: {
    name?: string;
    msp_val?: number;
    mrp_val?: number;
    rating?: number;
    num_reviews?: number;
    image?: string;
    category?: string[];
    lastUpdatedFromFeedOn?: string;
  } | null;
};

/** Sends the request to the external service. Rejects when it fails or takes too long. */
export const getNetcoreItems = (body: RequestBody) => postResponseOutside<{ result?: Recommended[] } | null>(`${settings.recommendationUrl}/`, body);

/** Converts the service's products to the app's own type. Missing fields are set so that a rail shows the products. */
export const transformNetcorePayload = (result: unknown): ProductMini[] =>
  records<Recommended>(result)
    .filter(({ properties }) => properties)
    .map(({ id, properties }) => {
      // The filter above has removed entries without properties, which the compiler can't see
      // here, hence the `!`.
      const { name, msp_val, mrp_val, rating, num_reviews, image, category, lastUpdatedFromFeedOn } = properties!;
      // `new Date(null)` would be the start of 1970, so a missing date is turned into NaN first,
      // and both timestamps are then NaN.
      const updated = new Date(lastUpdatedFromFeedOn ?? NaN).getTime();
      return {
        id,
        title: name,
        price: msp_val,
        compare_at_price: mrp_val,
        avg_review: rating,
        review_count: num_reviews,
        image_url: `https:${image}`,
        product_type: (Array.isArray(category) && category[0]) || '',
        created_at: updated,
        updated_at: updated,
        in_stock: true,
        to_show: true,
        shopify_status: 'active',
        archived: false,
        tags: '',
        app_description: null,
        search_tags: null,
        app_price: 0,
        zenno_deal_price: 0,
        num_orders: 0,
      };
    });
