/** The home screen's section caches, each stored under its own name. */
export const HOMEPAGE_ITEMS = {
  FIRST_SET_CATEGORIES: 'FIRST_SET_CATEGORIES',
  BANNER_SLIDES: 'BANNER_SLIDES',
  SECOND_SET_CATEGORIES: 'SECOND_SET_CATEGORIES',
  RECOMMENDED_ITEMS: 'RECOMMENDED_ITEMS',
  FLASH_SALE: 'FLASH_SALE',
  BESTSELLERS: 'BESTSELLERS',
  GIFTS: 'GIFTS',
  NEW_ARRIVALS: 'NEW_ARRIVALS',
  PERSONALISED_COLLECTION: 'PERSONALISED_COLLECTION',
  DYNAMIC_HOME_CONTENT: 'DYNAMIC_HOME_CONTENT',
} as const;

export type HomepageItem = keyof typeof HOMEPAGE_ITEMS;

/**
 * Every fixed key of the device's storage, under its own name. Installed apps hold values under them: never rename one.
 * Never read or write the login token by its key: use `fetchToken` and `updateToken` of `api/identity`.
 * A sign-out keeps everything that `shopper/logout` doesn't name.
 */
export const KEYS = {
  // The shopper
  token: 'token',
  user_profile: 'user_profile',
  userProfile: 'userProfile',
  random_id: 'random_id',
  guest_id: 'guest_id',
  referralCode: 'referralCode',
  user_gender: 'user_gender',
  user_dob: 'user_dob',
  addresses: 'addresses',
  openLoginPage: 'openLoginPage',
  '@showIntro': '@showIntro',
  profileImage: 'profileImage',

  // Cart, wishlist, recently viewed
  cartItems: 'cartItems',
  wishListItems: 'wishListItems',
  lastWishUpdated: 'lastWishUpdated',
  RecentlyViewedItems: 'RecentlyViewedItems',
  lastUpdatedRecentlyViewed: 'lastUpdatedRecentlyViewed',
  recentlyViewed: 'recentlyViewed',
  wasInActivationRange: 'wasInActivationRange',

  // Server content and feature caches
  RUVO_APP_STATIC_CONTENT: 'RUVO_APP_STATIC_CONTENT',
  RUVO_APP_DRAWER_CONTENT: 'RUVO_APP_DRAWER_CONTENT',
  SCREEN_STRINGS: 'SCREEN_STRINGS',
  pictureRatios: 'pictureRatios',
  appVersion: 'appVersion',
  ZENNO_PERCENTAGE: 'ZENNO_PERCENTAGE',
  ZENNO_CASHBACK_PERCENTAGE: 'ZENNO_CASHBACK_PERCENTAGE',
  LOADER_JSON: 'LOADER_JSON',
  LOADER_JSON_EXPIRY: 'LOADER_JSON_EXPIRY',
  ORDER_DETAILS_JSON: 'ORDER_DETAILS_JSON',
  ORDER_DETAILS_JSON_EXPIRY: 'ORDER_DETAILS_JSON_EXPIRY',
  zenno_membership_images: 'zenno_membership_images',
  zenno_slides_async: 'zenno_slides_async',
  ...HOMEPAGE_ITEMS,
  appOpenDates: 'appOpenDates',
  trending_list: 'trending_list',
  trending_list_timestamp: 'trending_list_timestamp',
  items3: 'items3',
  menu_active: 'menu_active',
  menu_items: 'menu_items',
  recoList: 'recoList',
  local_collections: 'local_collections',
  local_collections_timestamp: 'local_collections_timestamp',
  local_products: 'local_products',
  SEARCH_COLLECTION_LIST: 'SEARCH_COLLECTION_LIST',
  recent_searches: 'recent_searches',

  // Checkout and delivery; the key of a delivery estimate is the pincode itself
  LastUsedGatewayOption: 'LastUsedGatewayOption',
  guestShippingAddress: 'guestShippingAddress',
  /** The name of the last order whose pieces were taken out of the cart. The browser's other tabs hear of an order by it. */
  settledOrder: 'settledOrder',
  deliveryPincode: 'deliveryPincode',
  sezzleCheckoutStatus: 'sezzleCheckoutStatus',

  // The whole state store
  store: 'persist:root1.6',
} as const;

/** The first page of a collection's products. */
export const collectionKey = (collectionId: string | number) => `Collection_${collectionId}`;
/** The animation of a membership slide. */
export const zennoLottieKey = (slideId: string | number) => `zennoLotties_${slideId}`;
/** One payer's payments and orders whose outcome this device doesn't know yet. */
export const paymentJournalKey = (payer: string) => `${PAYMENT_JOURNAL}${payer}`;
export const PAYMENT_JOURNAL = 'paymentJournal_';
/** Couriers that are booked for warranty claims of this order, while the claims are not filed yet. */
export const warrantyPickupKey = (orderId: string | number) => `warrantyPickup_${orderId}`;
