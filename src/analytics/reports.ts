import { attribution } from '@/platform/vendors/attribution';
import { engagement } from '@/platform/vendors/engagement';
import { facebookEvents } from '@/platform/vendors/facebookEvents';
import { firebaseAnalytics } from '@/platform/vendors/firebaseAnalytics';
import type { Id } from '@/records';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent, wholeNumber } from './events';
import { quietly } from './quietly';

export { sendGenericEvent };

type Values = Record<string, unknown>;

/** Each screen calls this once, when it opens. */
export function addPageOpenAnalytics(pageName: string, extras: Values = {}): void {
  quietly(() => engagement.track('PageViewed', { pageName, ...extras }));
  quietly(() => facebookEvents.event('pageOpened', { fb_page_name: pageName }));
  quietly(() => firebaseAnalytics.event('CustomPageViewed', extras));
  quietly(() => attribution.event('PageViewed', { pageName }));
}

/** Sends an event to the campaign service twice. Its statistics of these events count on that. */
export function reportTwice(name: string, values: Values): void {
  sendGenericEvent([MO_ENGAGE_EVENT], name, values);
  sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], name, values);
}

const withData = (values: Values, additionalData: unknown) => (additionalData ? { ...values, additional_data: additionalData } : values);

const button = (buttonName: string, pageName: string, additionalData: unknown) =>
  withData({ button_name: buttonName, page_name: pageName }, additionalData);

export function addButtonAction(buttonName: string, pageName: string, additionalData?: unknown): void {
  sendGenericEvent([GOOGLE_EVENT], 'button_click', button(buttonName, pageName, additionalData));
}

/** For the product rails that have an event of their own. */
export function addButtonActionNew(buttonName: string, pageName: string, additionalData?: unknown): void {
  const name = `${buttonName}_Product_View`;
  sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], name, button(buttonName, pageName, additionalData));
}

export function basicAction(key: string, value: unknown, pageName: string, additionalData?: unknown): void {
  sendGenericEvent([GOOGLE_EVENT], key, withData({ [key]: value, page_name: pageName }, additionalData));
}

const facebookProduct = (id: unknown) => ({ fb_content_type: 'product', fb_content_id: id, fb_currency: 'INR' });

/** A single id as it is, several as a JSON list. */
const contentId = (ids: Id[]) => (ids.length === 1 ? ids[0] : `[${ids.map((id) => `"${id}"`).join(',')}]`);

export function fbAddToCart(productId: Id, price: number): void {
  quietly(() => facebookEvents.event('fb_mobile_add_to_cart', facebookProduct(productId), price));
}

export function fbLogContentView(productId: Id, price: number): void {
  quietly(() => facebookEvents.event('fb_mobile_content_view', facebookProduct(productId), price));
}

export function fbCompleteRegistration(): void {
  quietly(() => facebookEvents.event('fb_mobile_complete_registration', { fb_registration_method: 'mobile' }));
}

/** `paidOnline` is 1 for an online payment, 0 for cash on delivery. */
const facebookOrder = (productIds: Id[], itemCount: number, paidOnline: 0 | 1) => ({
  ...facebookProduct(contentId(productIds)),
  fb_num_items: itemCount,
  fb_payment_info_available: paidOnline,
});

export function fbLogInitiateCheckout(productIds: Id[], itemCount: number, paidOnline: 0 | 1, amount: number): void {
  quietly(() => facebookEvents.event('fb_mobile_initiated_checkout', facebookOrder(productIds, itemCount, paidOnline), amount));
}

export function fbLogPurchase(productIds: Id[], itemCount: number, paidOnline: 0 | 1, amount: number): void {
  quietly(() => facebookEvents.event('fb_mobile_purchase', facebookOrder(productIds, itemCount, paidOnline), amount));
}

export function firebaseLogViewItem({ price, item_id, item_name }: { price?: unknown; item_id: unknown; item_name: unknown }): void {
  const value = wholeNumber(price || 0);
  const items = [{ item_id, item_name, price: value, quantity: 1 }];
  quietly(() => firebaseAnalytics.shopEvent('view_item', { value, currency: 'inr', items }));
}

/** Not in use. The referral page calls this, but no service may get the code, so it does nothing. */
export function logRefers(_referralCode: string): void {}

type LoadTimes = {
  /** When the app started, in ms since 1970. */
  appStartTime: number | null;
  /** The sign-in screen was shown, which makes the load time meaningless. */
  openedLoginPage: true | null;
  /** The load time was reported. */
  updated: boolean;
};

let loadTimes: LoadTimes = { appStartTime: null, openedLoginPage: null, updated: false };

/** The load time of this launch. An update doesn't change an object that was fetched before. */
export const LoadTimeData = {
  fetch: (): Readonly<LoadTimes> => loadTimes,
  updateStartTime: (appStartTime: number) => void (loadTimes = { ...loadTimes, appStartTime }),
  updateOpenedLoginPage: () => void (loadTimes = { ...loadTimes, openedLoginPage: true }),
  updateLoadUpdated: () => void (loadTimes = { ...loadTimes, updated: true }),
};
