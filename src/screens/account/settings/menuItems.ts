/*
 * Builds the two lists of the account's menu as plain data. An entry describes what a press should
 * do in its navigation field but holds no handler; NewProfileUI carries it out and MainTile draws
 * the row. Entries that depend on a circumstance are written as a condition followed by the entry,
 * and shown drops those whose condition is false. The order in the arrays is the order on the
 * screen.
 */
import { BUILT_IN_STATICS } from '@/config/builtInStatics';
import { constants } from '@/config/constants';
import type { HomeStatics } from '@/config/homeStatics';
import { settings } from '@/config/settings';
import { DEEP_GREEN } from '@/features/profile/profileCard';
import {
  getAppUpdateXml,
  getNotificationXml,
  getOrderHistoryXml,
  getRingSizerXml,
  getSavedAddressXml,
  getWishlistXml,
} from '@/icons/library/profileMenu';
import { getGiftCardsSectionSvg, getWalletXml } from '@/icons/library/walletsAndGifts';
import type { PageTarget, RouteName } from '@/navigation/routes';
import type { UserProfile } from '@/records';

/**
 * The entries that act within the account screen instead of opening a page or link. NewProfileUI
 * must have a handler under each of these names.
 */
export type MenuAction = 'logout' | 'delete_account' | 'notifications' | 'address';

export type ProfileMenuItem = {
  /** Also the entry's name in analytics. */
  title: string;
  /**
   * Its presence also makes the row taller.
   */
  subText?: string;
  tag?: string;
  tagColor?: string;
  tagBgColor?: string;
  /**
   * A function, so the drawing is built when the row is rendered and not when the list is.
   */
  icon?: () => string;
  /**
   * Switches to the special tile, which shows its own emblem and ignores icon and tag.
   */
  isTavin?: boolean;
  isGiftCard?: boolean;
  /**
   * Three shapes told apart by type: a named action, a link, or a page, for which type is absent.
   * Declaring it as optional undefined lets handlePress test the field on all three.
   */
  navigation: { type: MenuAction } | { type: 'deeplink'; link: string } | ({ type?: undefined } & Partial<PageTarget>);
};

/**
 * The const assertion keeps type as the literal 'deeplink'. As a plain string it would not fit the
 * navigation union.
 */
const STORE_PAGE = { type: 'deeplink', link: settings.storePage } as const;
const route = (pageToOpen: RouteName) => ({ pageToOpen });
const webPage = (pageData: object) => ({ pageToOpen: 'GenericWebView', pageData });
/**
 * Used by both Privacy Policy and Data Safety. The path is appended directly, so supportUrl has to
 * end with a slash.
 */
const PRIVACY_PAGE = webPage({ url: `${settings.supportUrl}pages/privacy-policy.html` });

/**
 * The comparison with false is strict, so the conditions must be real booleans. An undefined or 0
 * would stay in the list.
 */
const shown = (items: (ProfileMenuItem | false)[]) => items.filter((item) => item !== false);

/**
 * Adds both balances for the tag: 120.5 and 30 give '₹150.5'. Without a positive total, or without
 * a profile, the tag invites to the cashback instead.
 */
export function walletTag(profile?: UserProfile | null): string {
  // A missing or unreadable balance counts as 0. Rounding comes before the test below, so a total
  // of 0.04 becomes '0.0' and is treated as empty, not shown as ₹0.0.
  const total = ((Number(profile?.primary_wallet_balance) || 0) + (Number(profile?.promotional_wallet_balance) || 0)).toFixed(1);
  return Number(total) > 0 ? `₹${total}` : 'Get upto 5% cashback';
}

type Circumstances = { profile: UserProfile | null; statics: HomeStatics; showsGiftCards: boolean; mayNotify: boolean };

/**
 * The update entry needs a server version that is numerically greater than the app's own. If the
 * server names none, Number gives NaN, the comparison is false and the entry stays away.
 */
export const mainEntries = ({ profile, statics, showsGiftCards, mayNotify }: Circumstances) =>
  shown([
    { title: 'Tavin', subText: 'Complete milestones and tasks for exciting rewards', isTavin: true, navigation: route('LoyaltyScreen') },
    {
      title: 'Wallet',
      subText: 'Recharge your wallet, use cash back received from rewards and orders',
      tag: walletTag(profile),
      tagColor: DEEP_GREEN,
      tagBgColor: '#C8EBD8',
      icon: getWalletXml,
      navigation: route('WalletSummary'),
    },
    { title: 'Order History', subText: 'View order details', icon: getOrderHistoryXml, navigation: route('MyOrders') },
    showsGiftCards && {
      title: 'Gift Cards',
      subText: 'Send redeemable RUVO Gift Cards to your special people on special occasions.',
      icon: getGiftCardsSectionSvg,
      isGiftCard: true,
      navigation: giftCardsTarget(statics),
    },
    Number(statics.latest_app_version) > constants.versionNumber && {
      title: 'App Update',
      subText: 'Upgrade to the latest version for a smooth experience',
      icon: getAppUpdateXml,
      navigation: STORE_PAGE,
    },
    !mayNotify && {
      title: 'Enable Notifications',
      subText: 'Never miss an important update!',
      icon: getNotificationXml,
      navigation: { type: 'notifications' },
    },
    { title: 'Wishlist', subText: 'All your favorites', icon: getWishlistXml, navigation: route('NewWish') },
    { title: 'Saved Addresses', subText: 'Edit, add, delete your addresses', icon: getSavedAddressXml, navigation: { type: 'address' } },
    { title: 'Ring Sizer', subText: 'Check your ring size', icon: getRingSizerXml, navigation: route('RingChecker') },
  ]);

/** The server may choose the screen that opens, but none of the menu's own actions, such as the logout. */
function giftCardsTarget({ ruvo_profile_gift_cards_navigation: named }: HomeStatics) {
  // Copies just these two fields, so a type sent along by the server is dropped and handlePress
  // treats the result as a page. Without a server value the built-in target is used.
  const { pageToOpen, pageData } = named ?? BUILT_IN_STATICS.ruvo_profile_gift_cards_navigation;
  return { pageToOpen, pageData };
}

/**
 * Delete Account is listed on iOS alone. For the shipping terms an empty address from the server
 * falls back to the built-in one too, because of the || operator.
 */
export const otherEntries = (statics: HomeStatics, platform: 'android' | 'ios') =>
  shown([
    { title: 'Rate RUVO app on App Store', navigation: STORE_PAGE },
    { title: 'RUVO Support Center', navigation: route('Support') },
    { title: 'Privacy Policy', navigation: PRIVACY_PAGE },
    {
      title: 'Shipping and Handling ',
      navigation: webPage({ url: statics.shipping_terms || BUILT_IN_STATICS.shipping_terms, disableRedirection: true }),
    },
    { title: 'Data Safety', navigation: PRIVACY_PAGE },
    { title: 'Logout', navigation: { type: 'logout' } },
    platform === 'ios' && { title: 'Delete Account', navigation: { type: 'delete_account' } },
  ]);
