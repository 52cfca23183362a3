import type { Declared } from './handOffs';

export type { PageTarget } from '@/config/pageTarget';

/** The main stack's routes in declaration order. Server content, links and campaigns name them: the spelling is fixed. */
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

/** By convention a route's data travels under `data`; a few routes read more beside it. */
export type RouteParams = { data?: unknown; [name: string]: unknown } | undefined;

/** What the app's own code must hand to each route. */
export type RouteParamList = { [Name in RouteName]: Name extends keyof Declared ? Declared[Name] : RouteParams };

/** Links, pushes and server content can open any route, with any part of its hand-off missing and `data` null. */
type Arrived<Params> = { [Key in keyof Params]?: Key extends 'data' ? Params[Key] | null : Params[Key] };

export type ScreenProps<Name extends RouteName = RouteName> = {
  route: { key: string; name: RouteName; params?: Arrived<RouteParamList[Name]> };
};
