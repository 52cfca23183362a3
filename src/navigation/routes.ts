import type { Declared } from './routeParams';

export type { PageTarget } from '@/config/pageTarget';

/** Never rename a route: server content, links and campaigns use these names. */
// prettier-ignore
export const MAIN_ROUTES = [
  'LoyaltyScreen', 'RewardsInfoScreen', 'Test', 'LoadingScreen', 'Home', 'GuestLoginScreen', 'RingChecker', 'HaptikWebView',
  'DynamicSectionPage', 'CollectionPersonalisedProductPage', 'SettingsNew', 'PdfViewScreen', 'Reels', 'NewWish', 'SharedWishList',
  'Zenno2', 'SearchPage', 'ProductContainer', 'OrderConfirm', 'GiftCardStep1', 'GiftCardStep2', 'GiftCardStep3', 'LoveLetterPreviw',
  'MyOrderList', 'MyOrders', 'WarrantyWebViewScreen', 'RuvoZenno', 'WalletRecharge', 'Profile', 'Checkout', 'PersonalizedPage',
  'Authenticity', 'CreateProfile', 'ProductPage', 'ReviewImageScreen', 'ReviewImageListScreen', 'Reviews', 'WriteReviews',
  'RecentPurchased', 'Cart', 'EditProfile', 'NewAddress', 'OrderDetails', 'ConfirmReturn', 'RefreshForm', 'ReplaceAndExchange',
  'ReplateForm', 'ReturnInitiated', 'CollectionProductPage', 'NewArrivalsScreen', 'ReferralPage', 'PrivacyPolicy', 'SimpleWebPage',
  'Wallet', 'WalletSummary', 'SezzleWebview', 'Support', 'SupportTicket', 'BulletScreen', 'WarrantySuccess', 'FaqCategory',
  'FaqSubCategory', 'FaqDetail', 'GenericWebView', 'ExternalWebView', 'GiftScreen', 'ReferralScreen', 'RegisterWarrantyScreen',
  'StoreLocator',
] as const;

export const LOGIN_ROUTES = ['Launcher', 'Login', 'EditProfile', 'PrivacyPolicy', 'SimpleWebPage'] as const;

export type RouteName = (typeof MAIN_ROUTES)[number] | (typeof LOGIN_ROUTES)[number];

/** By convention a route's data is in `data`. A few routes have more parameters. */
export type RouteParams = { data?: unknown; [name: string]: unknown } | undefined;

/** The parameters that the app's own code must pass to each route. */
export type RouteParamList = { [Name in RouteName]: Name extends keyof Declared ? Declared[Name] : RouteParams };

/** Links, push messages and server content can open any route, with any of its parameters missing and `data` null. */
type Received<Params> = { [Key in keyof Params]?: Key extends 'data' ? Params[Key] | null : Params[Key] };

export type ScreenProps<Name extends RouteName = RouteName> = {
  route: { key: string; name: RouteName; params?: Received<RouteParamList[Name]> };
};
