import { tab } from '@/config/builtInStatics';
import type { TabIcon } from '@/config/homeStatics';
import type { RemoteConfig } from '@/config/remoteConfig';
import { collectionKey, KEYS, zennoLottieKey } from '@/config/storageKeys';

/** As the server sends it; only the name is sure. */
export type Tab = Partial<TabIcon> & { name: string };

/** Until the server's content is there. */
const BUILT_IN: Tab[] = [
  tab('Home', 'Home', null, 'HOME_BUTTON'),
  tab(
    'Gifts',
    'DynamicSectionPage',
    { pageName: 'gift_page', displayTitle: 'Gift Store', show_tab: true, tab_name: 'Gifts', show_search: 'yes' },
    'GIFTS_BUTTON',
  ),
  tab('Offers', 'NewArrivalsScreen', { id: 'fd2f676f-5384-470c-8c6f-ea9046e19c5f', name: 'New Arrivals' }, 'OFFERS_BUTTON'),
  tab('Stores', 'StoreLocator', null, 'STORELOCATOR_BUTTON'),
  tab('Profile', 'SettingsNew', null, 'SETTINGS_BUTTON'),
];

export function tabsOf(tabs: unknown): Tab[] {
  return Array.isArray(tabs) ? tabs.filter((each) => typeof each?.name === 'string') : BUILT_IN;
}

const SWITCHES: Record<string, string> = {
  Home: 'disable_home_tab_animation',
  Gifts: 'disable_gift_tab_animation',
  Offers: 'disable_offer_tab_animation',
  Stores: 'disable_store_tab_animation',
  Profile: 'disable_profile_tab_animation',
};

function mayMove({ name, showAnimation }: Tab, config: RemoteConfig): boolean {
  if (name === "Valentine's") return config.disable_valentine_tab_animation !== 'true';
  const value = name in SWITCHES ? config[SWITCHES[name]] : 'default';
  return value === 'false' || (value === 'default' && showAnimation === true);
}

/** These rest on their animation's first frame; the others on a picture. */
const ALWAYS_ANIMATED = ['Home', "Valentine's", 'Stores', 'Profile'];

/** What draws a tab's icon. */
export function tabLook(tab: Tab, isCurrent: boolean, config: RemoteConfig): 'picture' | 'ownAnimation' | 'builtInAnimation' {
  if (!mayMove(tab, config) || !(isCurrent || ALWAYS_ANIMATED.includes(tab.name))) return 'picture';
  return tab.lottie_url ? 'ownAnimation' : 'builtInAnimation';
}

const TAKEN = new Set<string>(Object.values(KEYS));
const TAKEN_STARTS = [collectionKey(''), zennoLottieKey('')];
const PINCODE = /^\d{6}$/;

/** Where a tab's animation is kept: under the tab's name, unless that is the key of something else. */
export function animationKey(name: string): string {
  const isTaken = TAKEN.has(name) || PINCODE.test(name) || TAKEN_STARTS.some((start) => name.startsWith(start));
  return isTaken ? `tab_animation_${name}` : name;
}
