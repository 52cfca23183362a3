import { settings } from '@/config/settings';
import { routeOf } from '@/navigation/openTarget';
import { sitePath } from '@/navigation/ownLink';
import type { RouteName } from '@/navigation/routes';
import { parseAddress } from '@/platform/pageAddress';

type Data = Record<string, unknown>;
export type OpenScreen = { name: string; params?: object };

const BY_NAME = '/app/';

/** The screens that a link may open by name, and the data that it may pass to each. A link must never buy, send or reveal anything. */
const NAMED: { [Name in RouteName]?: string } = {
  Cart: '',
  CollectionPersonalisedProductPage: 'displayTitle',
  CollectionProductPage: 'id name display_name displayTitle',
  DynamicSectionPage: 'pageName displayTitle show_search show_back show_tab tab_name',
  GiftCardStep1: '',
  GiftScreen: '',
  LoyaltyScreen: '',
  MyOrders: '',
  NewArrivalsScreen: 'id name display_name displayTitle',
  NewWish: '',
  PersonalizedPage: 'id',
  ProductPage: 'id',
  ReferralPage: '',
  RingChecker: '',
  SearchPage: '',
  SettingsNew: '',
  StoreLocator: 'location_id',
  Support: '',
  Wallet: 'mode',
  WalletRecharge: '',
  WalletSummary: '',
};

const membership = () => '/zenno-membership-ruvo';
const sharedBy = (id: string, name: unknown) => (name ? `/shared?${new URLSearchParams({ [id]: String(name) })}` : undefined);

/** Screens with a link of the shop's web site, which `linkRouter` opens too. */
const OWN: { [Name in RouteName]?: (data: Data) => string | undefined } = {
  Home: () => '/',
  // Not a link of its own: opened again, the screen would take the order for a new one.
  OrderConfirm: () => '/',
  ProductPage: ({ handle }) => (handle ? sitePath('products', String(handle)) : undefined),
  Reels: ({ shared }) => `/reels/${encodeURIComponent(String(shared ?? ''))}`,
  RuvoZenno: membership,
  Zenno2: membership,
  SharedWishList: ({ name }) => sharedBy('wl_id', name),
  // From the cart, the letter itself is passed, and its text must not get into a link.
  LoveLetterPreviw: ({ name, isFromCart }) => (isFromCart ? undefined : sharedBy('ll_id', name)),
};

function linkByName(name: RouteName, data: Data | null): string | undefined {
  const fields = NAMED[name];
  // Some screens take no data by link. If one was opened with data, a link would show something else: the cart instead of a single purchase.
  if (fields === undefined || (data && !fields)) return undefined;
  const given = fields.split(' ').flatMap((field) => {
    const value = data?.[field];
    return value === undefined || value === false ? [] : [[field, String(value ?? '')]];
  });
  return `${BY_NAME}${name}${given.length ? `?${new URLSearchParams(given)}` : ''}`;
}

/** The path that opens a screen again; undefined if no link can. */
export function linkOf({ name, params }: OpenScreen): string | undefined {
  const { link, data = null } = (params ?? {}) as { link?: string; data?: Data | null };
  const route = name as RouteName;
  return link ?? OWN[route]?.(data ?? {}) ?? linkByName(route, data);
}

/** The link of the screen on top, or of the nearest one below it that has any. */
export const linkTo = (screens: OpenScreen[]): string => screens.map(linkOf).findLast((link) => link !== undefined) ?? '/';

/** The screen that a link opens by name. */
export function namedScreen(link: string): ReturnType<typeof routeOf> {
  const url = parseAddress(link);
  if (!url || url.host.replace(/^www\./, '') !== settings.shopHost || !url.pathname.startsWith(BY_NAME)) return undefined;
  const name = url.pathname.slice(BY_NAME.length);
  const fields = Object.hasOwn(NAMED, name) ? NAMED[name as RouteName]?.split(' ') : undefined;
  if (!fields) return undefined;
  const data = [...url.searchParams].filter(([field]) => fields.includes(field));
  return routeOf({ pageToOpen: name, pageData: data.length ? Object.fromEntries(data) : null });
}
