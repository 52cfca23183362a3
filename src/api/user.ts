/*
 * Gives the shopper's requests typed functions, which pair a server path with the shape of its
 * input and of the expected answer. A call goes straight to `getResponse` or `postResponse`, and
 * nothing is kept between calls. `UserApi`, `LoyaltyApi` and `MembershipApi` return the client's
 * promise as it is, with the status and headers around the body. `WalletApi` sends its requests
 * through `body`, which takes that outer layer off. The types are not checked at run time, so
 * optional fields must be tested before use.
 */
import type { Id, UserAddress, UserProfile } from '@/records';
import type { CoinTasks, LoyaltyReward, LoyaltySummary, UserReward } from '@/records/rewards';
import { getResponse, postResponse, type ApiAnswer, type ApiResponse } from './client';

/**
 * The values are `unknown`, so a caller has to narrow a field before using it.
 */
type Loose = Record<string, unknown>;

type CreateLoginOtpResponse = { newUser?: boolean };
/**
 * Shared by the sign-in with a code and by `fbLogin`, so one handler can serve both. Even `token`
 * is optional: check it before treating the shopper as signed in.
 */
export type VerifyLoginOtpResponse = { token?: string; userProfile?: UserProfile; isNew?: boolean };

/**
 * The named fields keep their own types; any other field can be read too, but comes out as
 * `unknown`.
 */
export type SecondaryProfile = Loose & {
  is_wallet_migrated?: boolean;
  loyalty_initialised?: boolean;
  is_cart_migrated?: boolean;
  /** When the last payment for the membership was begun, in milliseconds. */
  last_zenno_initiated?: number | string | null;
};

/** A question to a new member, who answers by choosing pictures. */
export type ZennoQuestionOption = { name: string; imageUrl?: string };
export type ZennoQuestion = { id: Id; q: string; options: ZennoQuestionOption[] };

/** A movement of cash or coins. Times are milliseconds. */
export type WalletTransaction = {
  id?: Id;
  /**
   * Can be text, so convert it before adding: `'50' + 10` gives `'5010'`, not 60.
   */
  amount?: number | string;
  is_credited?: boolean;
  is_expired?: boolean;
  title?: string;
  subtitle?: string;
  /** The order that a debit paid for. */
  order_id?: Id;
  /**
   * Convert text with `Number` before giving it to `new Date`, which would read a string as a
   * written date and not as milliseconds.
   */
  timestamp?: number | string;
  expiry_date?: number | string;
};

/** How long a page took to load or stayed open, in seconds. */
export type PageLoadTimeReport = { page: string; time: number; user_id: Id };

/**
 * The type doesn't tie `type` to the matching field: `{ type: 'phone' }` compiles without a
 * `phone`, so the caller must see to it.
 */
type LoginQuery = { type: 'email' | 'phone'; email?: string; phone?: string };

export type StoreLocation = {
  location_id?: Id;
  name?: string;
  address?: string;
  opening_hours?: string;
  phone?: string;
  /** Kilometres from the place that was asked for. */
  distance?: number | string;
  distanceNum?: number;
  rating?: number | string;
  ratings_count?: number | string;
  /** Its place on a map; `link` serves where this is empty. */
  shareLink?: string;
  link?: string;
  /** The designs on show there. */
  collection_id?: Id;
};

/**
 * Every key is optional and takes text or a number, so a search by `{ pincode: 110001 }` fits as
 * well as one by `{ lat: '28.6', long: '77.2' }`.
 */
export type StoreQuery = Partial<Record<'lat' | 'long' | 'pincode' | 'city' | 'state' | 'custom_input', string | number>>;

/** The shopper: sign-in, profile, addresses, balances. */
export const UserApi = {
  // The data is a bare boolean, so `false` is a real answer and must be told apart from missing
  // data.
  getOnlyPhoneLogin: () => getResponse<boolean>('v2/onlyPhoneLogin'),
  createLoginOtp: (query: LoginQuery) => getResponse<CreateLoginOtpResponse>('apps/users/appLogin', query),
  // Takes the fields of `createLoginOtp` again together with the code, so the caller has to keep
  // them between the two steps.
  verifyLoginOtp: (query: LoginQuery & { otp: string; opt_notify: boolean; used_referral?: string }) =>
    getResponse<VerifyLoginOtpResponse>('apps/users/verifyLoginOtp', query),
  // Pass the code as typed. It is encoded on the way, `A&B` becoming `A%26B`; encoding it
  // beforehand would turn the `%` into `%25` and send another code.
  checkReferralCode: (code: string) => getResponse('apps/users/checkReferral', { code }),
  validatedReferralCode: (code: string) => getResponse<{ message?: string; title?: string }>('apps/referral/validatedReferral', { code }),
  pairRandomUsers: (body: { user_id: Id; random_user_id: string }) => postResponse('apps/users/pairRandomUsers', body),
  fbLogin: (query: { email: string; loginType: 'guest'; phone?: string }) => getResponse<VerifyLoginOtpResponse>('apps/users/fbLogin', query),

  // The path brings its own `?`. A query added here would follow it as `?&name=value`, as happens
  // with `sharedReel`.
  fetchProfile: () => getResponse<UserProfile>('apps/users/fetchProfile?'),
  fetchSecondaryProfile: () => getResponse<SecondaryProfile>('apps/users/fetchSecondaryProfile?'),
  updateProfile: (body: Loose & { profile: Loose }) => postResponse('apps/users/updateProfile', body),
  updateSecondaryProfile: (body: { all_question_answered: boolean }) => postResponse('apps/users/updateSecondaryProfile', body),
  requestOtp: (query: { phone: string }) => getResponse('apps/users/createOtp', query),
  sendProfileMobileOtp: (body: { phone: string }) => postResponse('v2/users/sendOtp', body),
  verifyProfileMobileOtp: (body: { phone: string; otp: string }) => postResponse('v2/users/addPhone', body),
  sendProfileEmailOtp: (body: { email: string }) => postResponse('v2/users/sendEmailOtp', body),
  verifyProfileEmailOtp: (body: { email: string; otp: string }) => postResponse('v2/users/addEmail', body),
  /** Takes the record that the upload answered; an empty text removes the picture. */
  uploadDp: (body: { dp: { url?: string } | '' }) => postResponse('v2/users/updateDp', body),
  // Takes no id and asks nothing: the call sends the request at once, so any confirmation has to
  // come before it.
  deleteUserAccount: () => getResponse('apps/users/deleteUser?'),
  getUserProperties: () => getResponse<Loose>('v2/features/loyalty/userProperty'),
  resetZennoPending: () => getResponse('apps/features/tuli/resetZennoPending'),
  // The time is in seconds: a measured 1500 ms has to be passed as 1.5.
  updatePageLoadTime: (body: PageLoadTimeReport) => postResponse('v2/users/newPageAnalyticsItem', body),

  fetchAddress: () => getResponse<UserAddress[]>('apps/users/getMyAddresses'),
  addNewAddress: (body: UserAddress) => postResponse<UserAddress>('v2/users/newAddress', body),
  // The path has the same three s's as the name. Correcting the string would address a different
  // route.
  updateAddresss: (body: UserAddress) => postResponse<UserAddress>('apps/users/updateAddresss', body),
  deleteAddress: (body: { address_shopify_id: Id }) => postResponse('v2/users/deleteAddress', body),
  // `City` and `State` are capitalised, unlike the fields of `StoreQuery`; copying one to the
  // other needs the names mapped by hand.
  pincodeValidation: (query: { pin: string }) => getResponse<{ City?: string; State?: string }>('apps/users/pincodeValidation', query),

  getWalletBalance: () => getResponse<{ wallet_balance?: number }>('apps/users/getWalletBalance'),
  // Takes one page number per call and keeps no position, so the caller counts the pages and joins
  // the lists. The promo list has the same record type.
  primaryWalletTransactions: (query: { page: number }) => getResponse<WalletTransaction[]>('apps/features/wallet/primaryWalletTransactions', query),
  promoWalletTransactions: (query: { page: number }) => getResponse<WalletTransaction[]>('apps/features/wallet/promotionalWalletTransactions', query),
  getPromoExpiry: () => getResponse<{ amount?: number; expiry_date?: string | number }>('apps/features/wallet/aboutToExpire'),

  fetchReferral: () => getResponse<{ code?: string }>('apps/referral/fetchReferralCode'),
  getReferralAvailable: () => getResponse<boolean>('apps/referral/referralAvailable'),
  getStores: () => getResponse<StoreLocation[]>('v2/maps/locations'),
  getStoresByLoc: (body: StoreQuery) => postResponse<StoreLocation[]>('v2/maps/storeLocator', body),
};

/**
 * Turns `{ status: 200, headers: {}, data: { success: true, data: { balance: 50 } } }` into `{
 * success: true, data: { balance: 50 } }`. A rejected request rejects here too, but `success:
 * false` resolves like any other body, so callers must check it.
 */
const body = async <Data>(request: Promise<ApiAnswer<Data>>): Promise<ApiResponse<Data>> => (await request).data;

type GiftCard = { cardNumber: string; cardPin: string };
export type NewGiftCard = {
  amount: number;
  transaction_id: Id;
  firstName: string;
  lastName: string;
  phoneNumber: string;
  email: string;
};

/** Gift cards and the wallet. Unlike the other tables these resolve with the answer's body itself. */
export const WalletApi = {
  checkBalance: (card: GiftCard) => body(postResponse<{ balance?: number }>('apps/features/wallet/checkGiftBalance', card)),
  // The amount is text here, while `createGiftCard` takes a number.
  redeemGift: (card: GiftCard & { amount: string }) => body(postResponse('apps/features/wallet/redeemGift', card)),
  createGiftCard: (card: NewGiftCard) => body(postResponse('apps/features/wallet/createNewCard', card)),
  migrateWallet: () => body(getResponse('v2/features/wallet/resetWallet')),
  // Sends `isMember` under the server's name `is_zenno`. The data is a list of text pieces, each
  // of which can have its own colour and font.
  getPromoCashback: (amount: number, isMember: boolean) =>
    body(
      postResponse<{ text?: string; style?: { color?: string; fontFamily?: string } }[]>('v2/features/zenno/promoCashbackCalc', {
        amount,
        is_zenno: isMember,
      }),
    ),
};

type TaskReward = { reward_id: Id; primary_order_id?: Id; product_id?: Id };

/**
 * Unlike in `WalletApi`, the answer keeps its outer layer, so the summary itself is at `data.data`
 * of the resolved value.
 */
export const LoyaltyApi = {
  fetchLoyaltySummary: () => getResponse<LoyaltySummary>('v2/features/loyalty/userLoyaltySummary'),
  activateLoyalty: () => getResponse('v2/features/loyalty/activateLoyalty'),
  getActiveRewards: () => getResponse<LoyaltyReward[]>('v2/features/loyalty/activeRewards'),
  getUserActiveRewards: () => getResponse<UserReward[]>('v2/features/loyalty/userActiveRewards'),
  // The data is the product's id alone, not a record of the product.
  getActiveFreeGiftProduct: (query: { collection_id: Id }) => getResponse<Id>('v2/features/loyalty/activeProduct', query),
  /** Without `data` in the answer no reward was granted. */
  updateAssignTaskReward: (task: TaskReward) => postResponse<UserReward | null>('v2/features/loyalty/assignTaskReward', task),
  // The id must be text here, although `Id` elsewhere also allows numbers; convert a number with
  // `String` first.
  updateScratchCard: (card: { id: string }) => postResponse('v2/features/loyalty/scratchCard', card),
  /** The tasks of the earlier rewards screen. */
  getRewardList: (userId: Id = '') => getResponse<CoinTasks>('v3/rewards/tasks', { user_id: userId }),
  // Any object compiles, so a misspelt field name is not noticed here.
  updateRewardTask: (body: Loose) => postResponse('v3/rewards/progress', body),
};

export const MembershipApi = {
  activateTuli: (payment: { amount: number; transaction_id: Id }) => postResponse('apps/features/tuli/activateTuli', payment),
  zennoQuestions: () => getResponse<ZennoQuestion[]>('apps/features/tuli/zennoQuestions'),
  // The answers are nested one level down, as `{ question, response: { answers } }`, and their own
  // shape is left open.
  recordZennoResponse: (answer: { question: string; response: { answers: unknown } }) =>
    postResponse('apps/features/tuli/recordZennoResponse', answer),
  /** The membership's settings at their earlier address. */
  getZennoData: () => getResponse<Loose>('apps/zennoPoints'),
  // The pictures are keyed by kind of member, and any of the three can be missing.
  getZennoImages: () => getResponse<Partial<Record<'member' | 'non_member' | 'partial_member', string>>>('v2/features/zenno/zennoImages'),
};
