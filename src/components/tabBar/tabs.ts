import { tab } from '@/config/builtInStatics';
import type { TabIcon } from '@/config/homeStatics';
import type { RemoteConfig } from '@/config/remoteConfig';
import { collectionKey, KEYS, zennoLottieKey } from '@/config/storageKeys';

/** A tab as the server sends it. Only the name is always there. */
export type Tab = Partial<TabIcon> & { name: string };

/** Shown until the server's content has loaded. */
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

const SWITCHES: Record<string, keyof RemoteConfig> = {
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

/** While another tab is current, these show the first frame of their animation; the others show a picture. */
const ALWAYS_ANIMATED = ['Home', "Valentine's", 'Stores', 'Profile'];

/** How a tab's icon is shown. */
export function tabLook(tab: Tab, isCurrent: boolean, config: RemoteConfig): 'picture' | 'ownAnimation' | 'builtInAnimation' {
  if (!mayMove(tab, config) || !(isCurrent || ALWAYS_ANIMATED.includes(tab.name))) return 'picture';
  return tab.lottie_url ? 'ownAnimation' : 'builtInAnimation';
}

const TAKEN = new Set<string>(Object.values(KEYS));
const TAKEN_STARTS = [collectionKey(''), zennoLottieKey('')];
const PINCODE = /^\d{6}$/;

/** The storage key of a tab's animation: the tab's name, unless that is the key of something else. */
export function animationKey(name: string): string {
  const isTaken = TAKEN.has(name) || PINCODE.test(name) || TAKEN_STARTS.some((start) => name.startsWith(start));
  return isTaken ? `tab_animation_${name}` : name;
}
