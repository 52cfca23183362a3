import { CollectionApi } from '@/api/products';
import { OrderApi } from '@/api/orders';
import { SharingApi } from '@/api/sharing';
import { links } from '@/platform/links';
import { fetchProfile } from '@/storage/profile';
import { store } from '@/store';
import { setSignedAction } from '@/store/actions';
import { settings } from './config/settings';
import { navigate } from './navigation/navigate';
import type { PageTarget, RouteParams } from './navigation/routes';
import { setShouldLoadNewIcon } from './startup/seasonalIcon';

const APP_LINK = 'ruvoapp://mainactivity';
const SHOP = `https://${settings.shopHost}`;
const WWW_SHOP = `https://www.${settings.shopHost}`;

/** A newly shown stack needs this long before a screen can open on it. */
const STACK_MS = 1000;
const MAIN = 3;
const SIGN_IN = 2;

const later = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));
const showStack = (signed: number) => store.dispatch(setSignedAction(signed));

async function openOn(signed: number, name: string, params?: RouteParams) {
  showStack(signed);
  await later(STACK_MS);
  navigate(name, params);
}

/** A link as the shop's web site writes it: secure, without "www.", locale or query. */
export function normaliseLink(link: string): string {
  return link
    .replace('/en-us', '')
    .replace('http:', 'https:')
    .replace(`${WWW_SHOP}/`, `${SHOP}/`)
    .split('?')[0];
}

/** Text from a link goes into a query as one value, however it was written in the link. */
export function queryValue(text: string): string {
  try {
    return encodeURIComponent(decodeURIComponent(text));
  } catch {
    return encodeURIComponent(text);
  }
}

async function openProduct(handle: string) {
  await openOn(MAIN, 'Home');
  await later(STACK_MS);
  navigate('ProductPage', { data: { handle } });
}

async function openCollection(rest: string) {
  if (rest.includes('/products')) return openProduct(rest.split('/')[2]);
  const { data: answer } = await CollectionApi.fetchIdFromHandle(`handle=${queryValue(rest)}`);
  if (answer.success !== true || !answer.data) return;
  const { id, name } = answer.data;
  await openOn(MAIN, 'CollectionProductPage', { data: { id, name } });
}

async function openMembership() {
  const profile = await fetchProfile();
  navigate(profile?.is_tuli_member === true ? 'Zenno2' : 'RuvoZenno');
}

async function openThankYou() {
  if (!(await fetchProfile())) return;
  const { data: answer } = await OrderApi.fetchOrders('page=1');
  const latest = answer.success === true && Array.isArray(answer.data) ? answer.data[0] : undefined;
  if (!latest) return;
  navigate('OrderConfirm', {
    data: 'You order has been placed successfully!',
    dataToSend: null,
    membershipAdded: false,
    orderTitle: latest.name,
    checkoutMoengageProps: null,
    cartItems: [],
    isBuyNow: false,
  });
}

async function askBackend(path: string, fullUrl: string, fromAttribution: boolean) {
  const { data: answer } = await SharingApi.handleDeepLink({ path, full_url: fullUrl, is_onelink: fromAttribution });
  const target = answer.data as Partial<PageTarget> | null;
  if (!target?.pageToOpen) return;
  await later(STACK_MS);
  showStack(MAIN);
  await later(STACK_MS);
  navigate(target.pageToOpen, { data: target.pageData ?? null });
}

function route(link: string, fromAttribution: boolean): Promise<void> | void {
  const address = normaliseLink(link);
  const after = (prefix: string) => address.replace(`${SHOP}${prefix}`, '');

  if (address.includes('reels')) return openOn(MAIN, 'Reels', { data: { shared: after('/reels/') } });
  // No screen shows replacement links; they only bring the shopper into the shop.
  if (address.includes(`${SHOP}/replace/`)) return void showStack(MAIN);
  if (address.includes(`${SHOP}/products/`)) return openProduct(after('/products/'));
  if (address.includes(`${SHOP}/refer/`)) return openOn(SIGN_IN, 'Login', { referralLink: address });
  if (address.includes(`${SHOP}/collections/`)) return openCollection(after('/collections/'));
  if (address.includes('zenno-membership-ruvo')) return openMembership();
  // The confirmation empties the cart: only the shop's own page may ask for it.
  if (address.startsWith(`${SHOP}/`) && address.includes('/thank_you')) return openThankYou();
  return askBackend(after(''), link, fromAttribution);
}

/** Turns one link into one screen. `fromAttribution` marks what the attribution service resolved. */
export async function loadUrl(link: string | null | undefined, fromAttribution = false): Promise<void> {
  if (!link) return;
  setShouldLoadNewIcon(false);
  if (link.includes(APP_LINK)) return;
  if (link.includes(settings.shortLinkDomain) && !fromAttribution) return;
  try {
    await route(link, fromAttribution);
  } catch {
    // A link that can't be resolved opens nothing.
  }
}

/** With an event: a link that arrived while the app runs. Without: the link that launched it, if any. */
export async function handleDeeplLinking(event?: { url: string }): Promise<void> {
  await loadUrl(event ? event.url : await links.launchLink());
}
