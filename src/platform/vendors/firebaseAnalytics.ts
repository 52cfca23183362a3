/*
 * Chooses where analytics events go: to the native module in a phone build that has the Firebase
 * files, otherwise to `standIn`, which passes each call to `record`. `FirebaseAnalytics` is
 * derived from `standIn`, so a method added there must also be added to the real module.
 */
import type { Real } from './real';
import { record } from './record';

type ShopItem = {
  item_id?: unknown;
  item_name?: unknown;
  price?: number;
  quantity?: number;
  item_brand?: string;
  item_category?: string;
};

type ShopEvent =
  | 'view_item'
  | 'view_cart'
  | 'add_to_cart'
  | 'remove_from_cart'
  | 'add_to_wishlist'
  | 'begin_checkout'
  | 'add_shipping_info'
  | 'add_payment_info'
  | 'purchase';

/**
 * `value` may be a text: the real module turns '499.50' into the number 499.5.
 */
type ShopEventValues = { value?: unknown; currency: string; items?: ShopItem[]; transaction_id?: string };

type ListEventValues = { item_list_id: string; item_list_name: string; items?: ShopItem[] };

/** Firebase Analytics. */
const standIn = {
  setUserProperty: (name: string, value: string) => record('firebaseAnalytics', 'setUserProperty', name, value),

  async event(name: string, values: Record<string, unknown>): Promise<void> {
    record('firebaseAnalytics', 'event', name, values);
  },

  /** A list of products was seen, or one of its products was tapped. */
  async listEvent(name: 'view_item_list' | 'select_item', values: ListEventValues): Promise<void> {
    record('firebaseAnalytics', 'listEvent', name, values);
  },

  /** The service's standard events for shopping, which it adds up in its reports. */
  async shopEvent(name: ShopEvent, values: ShopEventValues): Promise<void> {
    record('firebaseAnalytics', 'shopEvent', name, values);
  },
};

export type FirebaseAnalytics = Real<typeof standIn>;

/**
 * With `require` instead of an import, the real module, which calls `getAnalytics` as it loads,
 * runs only if both conditions hold.
 */
export const firebaseAnalytics: FirebaseAnalytics =
  process.env.EXPO_OS !== 'web' && process.env.EXPO_PUBLIC_FIREBASE_FILES ? require('./firebaseAnalytics.real').firebaseAnalytics : standIn;
