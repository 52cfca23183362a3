import { isUndecided } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { SharingApi } from '@/api/sharing';
import { settings } from '@/config/settings';
import { withGoldInMaking } from '@/features/orders/making';
import { keepInvitation } from '@/features/signin/invitation';
import { navigate } from '@/navigation/navigate';
import { routeOf } from '@/navigation/openTarget';
import { sitePath } from '@/navigation/ownLink';
import { links } from '@/platform/links';
import type { AttributionDeepLink } from '@/platform/vendors/attribution';
import { fetchProfile } from '@/shopper/profile';
import { store } from '@/store';
import { MAIN, SIGN_IN } from '@/store/actions';
import { keepAddressWhile } from './addressBar';
import { namedScreen } from './screenLinks';
import { findCollection, reelOf, sharedIds, shopPage } from './shopPage';
import { openOn, showStack, stackReady } from './stacks';
import { setShouldLoadNewIcon } from './startup/seasonalIcon';

const APP_LINK = 'ruvoapp://mainactivity';
const SHOP = `https://${settings.shopHost}`;
const WWW_SHOP = `https://www.${settings.shopHost}`;
/** These links don't stay in the address bar: a reload would give the referral's gift, or take an order's pieces out of the cart, a second time. */
const OPENS_ONCE = /\/refer\/|\/thank_you/;

/** A link in the form that the shop's web site uses: with https, without "www.", locale or query. */
function normaliseLink(link: string): string {
  return link.replace('/en-us', '').replace('http:', 'https:').replace(`${WWW_SHOP}/`, `${SHOP}/`).split('?')[0];
}

async function openProduct(handle: string) {
  await openOn(MAIN, 'Home');
  await stackReady();
  navigate('ProductPage', { data: { handle } });
}

async function openCollection(handle: string) {
  const collection = await findCollection(handle);
  // The link is passed on, as the listing knows only the collection's id.
  if (collection) await openOn(MAIN, 'CollectionProductPage', { data: collection, link: sitePath('collections', handle) });
}

async function openMembership() {
  const profile = await fetchProfile();
  navigate(profile?.is_tuli_member === true ? 'Zenno2' : 'RuvoZenno');
}

/** Only the web site can tell which order the link is about, so the latest is opened. */
async function goToThankYouPage() {
  if (!(await fetchProfile())) return;
  const { data: answer } = await OrderApi.fetchOrders({ page: 1 });
  const latest = answer.success === true && Array.isArray(answer.data) ? answer.data[0] : undefined;
  if (!latest) return;
  const { settleWebOrder } = await import('@/features/checkout/webOrder');
  if (!(await settleWebOrder(latest))) {
    const [row] = await withGoldInMaking([latest]);
    return navigate('OrderDetails', { data: row });
  }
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

async function openByBackend(path: string, fullUrl: string, fromAttribution: boolean) {
  const { data: answer } = await SharingApi.handleDeepLink({ path, full_url: fullUrl, is_onelink: fromAttribution });
  const target = routeOf(answer.data);
  if (!target) return;
  await stackReady();
  await openOn(MAIN, target.name, path.startsWith('/') ? { ...target.params, link: path } : target.params);
}

function openShared({ wl_id, ll_id }: { wl_id?: string; ll_id?: string }) {
  if (wl_id) navigate('SharedWishList', { data: { name: wl_id } });
  else navigate('LoveLetterPreviw', { data: { name: ll_id, isFromCart: false } });
}

/** Opens a shared wishlist or letter above the home page. No account is needed. */
async function enterForShared(ids: Parameters<typeof openShared>[0]) {
  await openOn(MAIN, 'Home');
  await stackReady();
  openShared(ids);
}

function route(link: string, fromAttribution: boolean): Promise<void> | void {
  const shared = sharedIds(link);
  if (shared) return enterForShared(shared);
  const address = normaliseLink(link);
  // Checked first, as a handle may contain any of the words below.
  const page = shopPage(address);
  if (page) return page.kind === 'product' ? openProduct(page.handle) : openCollection(page.handle);
  const named = namedScreen(link);
  if (named) return openOn(MAIN, named.name, named.params);
  if (address.includes('reels')) return openOn(MAIN, 'Reels', { data: { shared: reelOf(address) } });
  // There is no screen for replacement links, so they only open the shop.
  if (address.includes(`${SHOP}/replace/`)) return void showStack(MAIN);
  if (address.includes(`${SHOP}/refer/`)) {
    keepInvitation(address);
    return openOn(SIGN_IN, 'Login', { referralLink: address });
  }
  if (address.includes('zenno-membership-ruvo')) return openMembership();
  // Only for links to the shop's own host, as this may take pieces out of the cart.
  if (address.startsWith(`${SHOP}/`) && address.includes('/thank_you')) return goToThankYouPage();
  return openByBackend(address.replace(SHOP, ''), link, fromAttribution);
}

/**
 * Opens the screen that a link leads to. `fromAttribution`: the attribution service has resolved the link.
 * A link that can't be resolved opens nothing. Resolves with false if that is because the shop didn't answer.
 */
export async function loadUrl(link: string | null | undefined, fromAttribution = false): Promise<boolean> {
  if (!link) return true;
  setShouldLoadNewIcon(false);
  if (link.includes(APP_LINK)) return true;
  if (link.includes(settings.shortLinkDomain) && !fromAttribution) return true;
  try {
    await route(link, fromAttribution);
    return true;
  } catch (error) {
    return !isUndecided(error);
  }
}

/** With an event: a link that arrived while the app runs. Without: the link that launched it, if any. */
export async function handleDeeplLinking(event?: { url: string }): Promise<void> {
  const link = event ? event.url : await links.launchLink();
  const opening = loadUrl(link);
  await (link && OPENS_ONCE.test(link) ? opening : keepAddressWhile(opening, link));
}

/** Opens what the attribution service has resolved: a shared wishlist, a love letter, or a link like any other. */
export function handleAttributionLink({ deepLinkStatus, data }: AttributionDeepLink): void {
  if (deepLinkStatus === 'NOT_FOUND' || !data?.deep_link_value) return;
  if (data.deep_link_value !== 'wishlist_share') loadUrl(String(data.deep_link_value), true);
  else if (store.getState().signed === MAIN) openShared(data);
  else enterForShared(data);
}
