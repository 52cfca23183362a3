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
export type RouteParamList = Record<RouteName, RouteParams>;

/** A screen as server data names it. "Webview" stands for the web page at `pageData.url`. */
export type PageTarget = { pageToOpen: string; pageData?: unknown };
