import type {
  CartItem,
  Id,
  LoyaltySummary,
  LoyaltyTask,
  Picture,
  ProductMini,
  Reel,
  UserAddress,
  UserProfile,
  ZennoData,
} from '@/records';
import type { UserReward } from '@/records/rewards';

/** Every change of the shared state by its type, with what it carries. */
type Payloads = {
  WATCH_REELS_ID: Reel;
  LIKE_REELS_ID: { id: Id; like: boolean };
  USER_PROFILE_PIC: Picture | string | null;
  SET_SUPPORT_DETAILS: Record<string, string>;
  SET_CART_COUNT: number;
  ADD_CART_ITEMS: CartItem[];
  ADD_WISHLIST_ITEMS: ProductMini[];
  SET_SIGNED: number;
  SET_IS_ZENNO_MEMBER: boolean;
  SET_USER_PROFILE: UserProfile;
  SET_USE_SEARCH_TAP: boolean;
  SET_USER_FIRST_ENTRY: boolean;
  SET_WEEKLY_DEALS: Record<string, unknown> | null;
  SET_WALLET_POLICY_ACCEPTED: boolean;
  SET_WARRANTY_POLICY_ACCEPTED: boolean;
  SET_CURRENT_REWARD: LoyaltyTask | null;
  SET_MOE_RECO_IDS: string[];
  SET_CURRENT_DRAWER_ID: string;
  SET_LOYALTY_SUMMARY: LoyaltySummary | null;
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

type BareType = 'ZENNO_ALL_QUE_COMPLETED' | 'CLEAR_USER_PROFILE' | 'RESET_USER_ADDRESSES' | 'RESET_PINCODE';

export type AppAction =
  { [Type in keyof Payloads]: { type: Type; payload: Payloads[Type] } }[keyof Payloads] | { type: BareType };

const carrying =
  <Type extends keyof Payloads>(type: Type) =>
  (payload: Payloads[Type]) => ({ type, payload });

const bare =
  <Type extends BareType>(type: Type) =>
  () => ({ type });

export const setUserProfilePic = carrying('USER_PROFILE_PIC');
export const setAllQuestionCompleted = bare('ZENNO_ALL_QUE_COMPLETED');

/** Nothing handles it. */
export const setCartCountAction = carrying('SET_CART_COUNT');
/** The whole cart as it was just stored. */
export const addCartItemsAction = carrying('ADD_CART_ITEMS');
/** The whole wishlist as it was just stored. */
export const addWishlistItemsAction = carrying('ADD_WISHLIST_ITEMS');

/** What the root shows. 1 is the sign-in stack too, at the first launch. */
export const LOADER = 0;
export const SIGN_IN = 2;
export const MAIN = 3;
export const setSignedAction = carrying('SET_SIGNED');

export const setIsZennoMemberAction = carrying('SET_IS_ZENNO_MEMBER');
/** Overlays the profile held: an answer that lacks a field leaves that field as it was. */
export const setUserProfileAction = carrying('SET_USER_PROFILE');
export const clearUserProfileAction = bare('CLEAR_USER_PROFILE');
export const setUserSearchTapAction = carrying('SET_USE_SEARCH_TAP');
export const setUserFirstEntryAction = carrying('SET_USER_FIRST_ENTRY');
export const setWeeklyDealsAction = carrying('SET_WEEKLY_DEALS');
export const setWalletPolicyAcceptedAction = carrying('SET_WALLET_POLICY_ACCEPTED');
export const setWarrantyPolicyAcceptedAction = carrying('SET_WARRANTY_POLICY_ACCEPTED');
export const setCurrentRewardIdAction = carrying('SET_CURRENT_REWARD');
export const setMoeRecommendedIdsAction = carrying('SET_MOE_RECO_IDS');
export const setCurrentDrawerIdAction = carrying('SET_CURRENT_DRAWER_ID');
export const setLoyaltySummary = carrying('SET_LOYALTY_SUMMARY');

export const setZennoPointsAction = carrying('SET_ZENNO_POINTS');
export const setUnlockIds = carrying('SET_UNLOCK_IDS');
export const addUnlockId = carrying('ADD_UNLOCK_ID');
export const setGoldLowPrice = carrying('SET_GOLD_LOW_PRICE');
export const setMensCollectionProducts = carrying('SET_MEN_COLLECTION_PRODUCTS');

export const setUserAddresses = carrying('SET_USER_ADDRESSES');
export const resetUserAddresses = bare('RESET_USER_ADDRESSES');

/** Without `fastDelivery` the flag stays as it was. */
export const setPincode = (pincode: string | null, fastDelivery?: boolean) => ({
  type: 'SET_PINCODE' as const,
  payload: { pincode, fastDelivery },
});
export const resetPincode = bare('RESET_PINCODE');
