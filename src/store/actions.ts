/*
 * Builds the actions that the store's reducer receives. `Payloads` ties action types to the types
 * of their payloads, and both the `AppAction` union and the creators made by `withPayload` follow
 * from it, so a new action with a payload begins with an entry there. Types that carry nothing are
 * listed apart and get creators without parameters. The creators only return plain objects; the
 * state stays as it is until one is dispatched.
 */
import type { CartItem, Id, OrderTotals, CurrentReward, Picture, ProductMini, Reel, UserAddress, UserProfile, ZennoData } from '@/records';
import type { UserReward } from '@/records/rewards';

/** The payload of each type of action. */
type Payloads = {
  WATCH_REELS_ID: Reel;
  LIKE_REELS_ID: { id: Id; like: boolean };
  USER_PROFILE_PIC: Picture | string | null;
  SET_SUPPORT_DETAILS: Record<string, string>;
  SET_CART_COUNT: number;
  ADD_CART_ITEMS: CartItem[];
  ADD_WISHLIST_ITEMS: ProductMini[];
  /**
   * One of the numbers from `LOADER` to `MAIN` below, although the type accepts any number.
   */
  SET_SIGNED: number;
  SET_IS_ZENNO_MEMBER: boolean;
  SET_USER_PROFILE: UserProfile;
  SET_USE_SEARCH_TAP: boolean;
  SET_USER_FIRST_ENTRY: boolean;
  SET_WEEKLY_DEALS: Record<string, unknown> | null;
  SET_WALLET_POLICY_ACCEPTED: boolean;
  SET_WARRANTY_POLICY_ACCEPTED: boolean;
  SET_CURRENT_REWARD: CurrentReward | null;
  SET_MOE_RECO_IDS: string[];
  SET_CURRENT_DRAWER_ID: string;
  SET_LOYALTY_SUMMARY: OrderTotals | null;
  SET_ZENNO_POINTS: { [Field in keyof ZennoData]?: ZennoData[Field] | null };
  UPDATE_REWARDS_DATA: { basicInfo?: { maxPointsLimit: number; pointsEarned: number }; tasks?: unknown[] };
  SET_UNLOCK_IDS: Id[];
  ADD_UNLOCK_ID: Id;
  SET_GOLD_LOW_PRICE: boolean;
  SET_MEN_COLLECTION_PRODUCTS: ProductMini[];
  SET_USER_ADDRESSES: UserAddress[];
  SET_USER_ACTIVE_REWARDS: { rewards: UserReward[]; last_updated: number | null };
  SET_PINCODE: { pincode: string | null; fastDelivery?: boolean };
};

/**
 * Each helper accepts only names from its own list, so a type that gains a payload has to move
 * from here to `Payloads`.
 */
type TypeWithoutPayload = 'ZENNO_ALL_QUE_COMPLETED' | 'CLEAR_USER_PROFILE' | 'RESET_USER_ADDRESSES' | 'RESET_PINCODE';

/**
 * Maps each entry of `Payloads` to an object type of its own, then joins these into a union by
 * indexing with all the keys. Checking that `type` is 'SET_SIGNED' therefore narrows `payload` to
 * a number.
 */
export type AppAction = { [Type in keyof Payloads]: { type: Type; payload: Payloads[Type] } }[keyof Payloads] | { type: TypeWithoutPayload };

/**
 * Works in two steps: the first call fixes the type, the second takes the payload.
 * `withPayload('SET_SIGNED')(3)` gives type 'SET_SIGNED' with payload 3, and a string in place of
 * the 3 would not compile.
 */
const withPayload =
  <Type extends keyof Payloads>(type: Type) =>
  (payload: Payloads[Type]) => ({ type, payload });

const withoutPayload =
  <Type extends TypeWithoutPayload>(type: Type) =>
  () => ({ type });

export const setUserProfilePic = withPayload('USER_PROFILE_PIC');
export const setAllQuestionCompleted = withoutPayload('ZENNO_ALL_QUE_COMPLETED');

/** Not in use. No reducer handles it. */
export const setCartCountAction = withPayload('SET_CART_COUNT');
/** The whole cart as it was just stored. */
export const addCartItemsAction = withPayload('ADD_CART_ITEMS');
/** The whole wishlist as it was just stored. */
export const addWishlistItemsAction = withPayload('ADD_WISHLIST_ITEMS');

/** Which part of the app is shown. `FIRST_SIGN_IN` and `SIGN_IN` are the same screens: a new app begins with the first. */
export const LOADER = 0;
export const FIRST_SIGN_IN = 1;
export const SIGN_IN = 2;
export const MAIN = 3;
export const setSignedAction = withPayload('SET_SIGNED');

export const setIsZennoMemberAction = withPayload('SET_IS_ZENNO_MEMBER');
/** Merged into the current profile, so that missing fields keep their values. */
export const setUserProfileAction = withPayload('SET_USER_PROFILE');
/**
 * Because `setUserProfileAction` merges, sending it an empty profile would remove nothing;
 * clearing needs an action of its own.
 */
export const clearUserProfileAction = withoutPayload('CLEAR_USER_PROFILE');
/** Not in use. */
export const setUserSearchTapAction = withPayload('SET_USE_SEARCH_TAP');
export const setUserFirstEntryAction = withPayload('SET_USER_FIRST_ENTRY');
export const setWeeklyDealsAction = withPayload('SET_WEEKLY_DEALS');
/** Not in use. */
export const setWalletPolicyAcceptedAction = withPayload('SET_WALLET_POLICY_ACCEPTED');
/** Not in use. */
export const setWarrantyPolicyAcceptedAction = withPayload('SET_WARRANTY_POLICY_ACCEPTED');
export const setCurrentRewardIdAction = withPayload('SET_CURRENT_REWARD');
export const setMoeRecommendedIdsAction = withPayload('SET_MOE_RECO_IDS');
export const setCurrentDrawerIdAction = withPayload('SET_CURRENT_DRAWER_ID');
export const setLoyaltySummary = withPayload('SET_LOYALTY_SUMMARY');

export const setZennoPointsAction = withPayload('SET_ZENNO_POINTS');
/**
 * Takes a whole list of ids, while `addUnlockId` takes a single one.
 */
export const setUnlockIds = withPayload('SET_UNLOCK_IDS');
export const addUnlockId = withPayload('ADD_UNLOCK_ID');
export const setGoldLowPrice = withPayload('SET_GOLD_LOW_PRICE');
export const setMensCollectionProducts = withPayload('SET_MEN_COLLECTION_PRODUCTS');

export const setUserAddresses = withPayload('SET_USER_ADDRESSES');
export const resetUserAddresses = withoutPayload('RESET_USER_ADDRESSES');

/** Without `fastDelivery` the flag stays as it was. */
export const setPincode = (pincode: string | null, fastDelivery?: boolean) => ({
  type: 'SET_PINCODE' as const,
  payload: { pincode, fastDelivery },
});
/**
 * Also passed to the reducer without a state when the store is set up, to obtain the initial
 * values that restoring falls back on.
 */
export const resetPincode = withoutPayload('RESET_PINCODE');
