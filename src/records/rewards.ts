/** The loyalty programme as the backend sends it. Times are milliseconds, as a number or as text; amounts are rupees. */
import type { Id } from '.';

/** A route and its data. */
export type RewardTarget = { pageToOpen?: string; pageData?: unknown };

/** A reward that the shopper was granted. */
export type UserReward = {
  id: Id;
  reward_id: Id;
  scratched?: boolean | null;
  created_at?: number | string | null;
  /** When it can first be claimed; null while that isn't known. */
  claim_timestamp?: number | string | null;
  coupon_code?: string | null;
  product_sku?: string | null;
  /** For analytics only. The app works out from the times whether a card is locked. */
  locked?: boolean;
};

export type RewardCondition = { title?: string; detailsPoints?: string[]; numbered?: boolean };

/** A reward of the shop's catalogue. */
export type LoyaltyReward = {
  id?: Id;
  /** "jackpot", "reward" or "task". */
  type?: string;
  /** "promo_coins", "coupon", or anything else for a gift or a page. */
  reward_type?: string;
  description?: string;
  congrats_title?: string;
  congrats_subtitle?: string;
  offer_title?: string;
  img_url?: string;
  logic?: { promo_amount?: number; type?: string; value?: string | number; dynamic_collection_id?: Id; navigation?: RewardTarget } | null;
  info_data?: { rewards_condition_data?: RewardCondition[] } | null;
};

/** Something to do for a reward. */
export type LoyaltyTask = {
  /** The id of its reward. */
  id: Id;
  category?: string;
  description?: string;
  logic?: {
    action_title?: string;
    initial_navigation?: RewardTarget | null;
    /** An order's name, perhaps with its "#". */
    review_order_id?: string | null;
    browsing_collection_id?: Id;
    dynamic_page_name?: string;
    min_wallet_recharge?: number;
  } | null;
};

/** Orders worth `milestone` win it. */
export type JackpotEntry = { id?: Id; title?: string; sub_title?: string; milestone?: number };

/** `title` is an ordinal, as "3rd". */
export type OrderStage = { title?: string; locked?: boolean };

export type LoyaltySummary = {
  claimed_reward_amount?: number;
  total_order_amounts?: number;
  total_valid_orders?: number;
  jackpot_timeline?: JackpotEntry[];
  order_stages?: OrderStage[];
  tasks?: LoyaltyTask[];
};

/** A task of the earlier rewards screen, which paid in coins. Any `status` but "pending" means done. */
export type CoinTask = {
  type: string;
  status: string;
  title?: string;
  description?: string;
  promo_coins?: number;
  redirect_url?: { pageToOpen?: string; pageData?: unknown } | null;
};

export type CoinTasks = { basicInfo?: { pointsEarned?: number }; tasks?: CoinTask[] };
