/*
 * Connects the route names of both navigation stacks to functions that import their screens on
 * demand. At module load, `entries` wraps each route's loader in `lazyScreen` and yields one route
 * list per stack. `preloadScreens` looks up the same loaders by name and hands them to
 * `fetchScreen`, so a route and its early download go through one function object. A new route
 * needs a loader here, because the mapped type over `RouteName` rejects a table that lacks a name.
 */
import { LOGIN_ROUTES, MAIN_ROUTES, type RouteName, type ScreenProps } from '@/navigation/routes';
import { lazyScreen, fetchScreen, type Load, type Screen } from './lazyScreen';

/** Screens of one area that share much code are one file, which the browser loads when the first of them opens. */
const signIn = () => import('../screens/signin/screens');
const catalogue = () => import('../screens/catalogue/screens');
const product = () => import('../screens/product/screens');
const claims = () => import('../screens/claims/screens');
const pages = () => import('../screens/pages/screens');
const reels = () => import('../screens/reels/screens');
/**
 * The default export is the screen itself, so this function serves as a loader without `from`.
 * `RuvoZenno` and `Zenno2` share it, whereas the two `from` calls for `FaqCategory` and
 * `FaqSubCategory` make two separate loaders for one component.
 */
const membership = () => import('../screens/membership/Zenno2');
const loyalty = () => import('../screens/loyalty/screens');
const reviews = () => import('../screens/reviews/screens');
const support = () => import('../screens/support/screens');
const referral = () => import('../screens/referral/screens');
const wallet = () => import('../screens/wallet/screens');

/**
 * Turns a named export into the `default` shape that a loader must resolve to. The import starts
 * when the returned function is called, not while the table is built. `from(claims,
 * 'ReturnConfirmationScreen')` resolves to an object whose `default` is that screen and which has
 * no other key, so a `preload` export of an area's file isn't carried along. `keyof File` makes a
 * misspelt export a type error.
 */
const from =
  <File, Name extends keyof File>(file: () => Promise<File>, name: Name) =>
  async () => ({ default: (await file())[name] });

/** One line for each route of both stacks, in alphabetical order. */
const loaders: { [Name in RouteName]: Load<ScreenProps<Name>> } = {
  Authenticity: () => import('../screens/orders/Authenticity'),
  BulletScreen: from(claims, 'BulletScreen'),
  Cart: () => import('../screens/cart/CartPageNew'),
  Checkout: () => import('../screens/checkout/Checkout'),
  CollectionPersonalisedProductPage: from(catalogue, 'CollectionPersonalisedProductPage'),
  CollectionProductPage: from(catalogue, 'CollectionProductPage'),
  ConfirmReturn: from(claims, 'ReturnConfirmationScreen'),
  CreateProfile: () => import('../screens/account/CreateProfile'),
  DynamicSectionPage: from(pages, 'DynamicSectionPage'),
  EditProfile: () => import('../screens/account/edit/EditProfile'),
  ExternalWebView: () => import('./web/ExternalWebView'),
  FaqCategory: from(support, 'FaqList'),
  FaqDetail: from(support, 'FaqDetail'),
  FaqSubCategory: from(support, 'FaqList'),
  GenericWebView: () => import('./web/GenericWebView'),
  GiftCardStep1: from(wallet, 'GiftCardStep1'),
  GiftCardStep2: from(wallet, 'GiftCardStep2'),
  GiftCardStep3: from(wallet, 'GiftCardStep3'),
  GiftScreen: from(pages, 'GiftsScreen'),
  GuestLoginScreen: from(signIn, 'GuestLoginScreen'),
  HaptikWebView: from(support, 'HaptikWebView'),
  Home: () => import('../screens/home/TempHome'),
  Launcher: from(signIn, 'Launcher'),
  LoadingScreen: () => import('../screens/home/LoadingScreen'),
  Login: from(signIn, 'LoginScreenNew'),
  LoveLetterPreviw: () => import('../screens/wishlist/LoveLetterPreviewScreen'),
  LoyaltyScreen: from(loyalty, 'LoyaltyScreen'),
  MyOrderList: () => import('../screens/orders/MyOrderList'),
  MyOrders: () => import('../screens/orders/history/MyOrders'),
  NewAddress: () => import('../screens/account/address/NewAddress'),
  NewArrivalsScreen: from(catalogue, 'NewArrivalsScreen'),
  NewWish: () => import('../screens/wishlist/NewWish'),
  OrderConfirm: () => import('../screens/confirmation/OrderConfirm'),
  OrderDetails: () => import('../screens/orders/details/OrderDetailsNew'),
  PdfViewScreen: () => import('./web/PdfViewScreen'),
  PersonalizedPage: from(product, 'PersonalisedPage'),
  PrivacyPolicy: () => import('./web/PrivacyPolicy'),
  ProductContainer: from(reels, 'ProductContainerScreen'),
  ProductPage: from(product, 'ProductPage'),
  Profile: () => import('../screens/account/overview/ProfilePage'),
  RecentPurchased: from(reviews, 'RecentPurchasedProducts'),
  Reels: from(reels, 'ReelsNew'),
  ReferralPage: from(referral, 'ReferralPage'),
  ReferralScreen: from(referral, 'ReferralScreen'),
  RefreshForm: from(claims, 'RefreshFormScreen'),
  RegisterWarrantyScreen: from(claims, 'RegisterWarrantyScreen'),
  ReplaceAndExchange: from(claims, 'ReplaceAndExchangeScreen'),
  ReplateForm: from(claims, 'ReplateFormScreen'),
  ReturnInitiated: from(claims, 'ReturnInitiated'),
  ReviewImageListScreen: from(reviews, 'ReviewImageListScreen'),
  ReviewImageScreen: from(reviews, 'ReviewImageScreen'),
  Reviews: from(reviews, 'CustomerReviews'),
  RewardsInfoScreen: from(loyalty, 'RewardsInfoScreen'),
  RingChecker: () => import('../screens/product/ringSize/RingChecker'),
  RuvoZenno: membership,
  SearchPage: from(catalogue, 'NewSearchPage'),
  SettingsNew: () => import('../screens/account/settings/SettingsNew'),
  SezzleWebview: () => import('./web/SezzleWebview'),
  SharedWishList: () => import('../screens/wishlist/SharedWishList'),
  SimpleWebPage: () => import('./web/SimpleWebPage'),
  StoreLocator: () => import('../screens/stores/StoreLocatorNew'),
  Support: from(support, 'Support'),
  SupportTicket: from(support, 'SupportTicket'),
  Test: () => import('./web/Test'),
  Wallet: from(wallet, 'Wallet'),
  WalletRecharge: from(wallet, 'WalletRecharge'),
  WalletSummary: from(wallet, 'WalletSummary'),
  WarrantySuccess: from(claims, 'WarrantySuccess'),
  WarrantyWebViewScreen: from(claims, 'WarrantyWebViewScreen'),
  WriteReviews: from(reviews, 'WriteReviewsNew'),
  Zenno2: membership,
};

/**
 * Going back by a swipe is turned off for these routes. The names are checked against `RouteName`,
 * so the spelling of `LoveLetterPreviw` can't be changed here alone.
 */
const NO_BACK_SWIPE: RouteName[] = ['Checkout', 'RingChecker', 'LoveLetterPreviw'];

type RouteEntry<Name extends RouteName> = { name: Name; component: Screen; options?: { gestureEnabled: false } };

/**
 * Spreading null adds nothing, so `options` is absent unless the swipe is off: `Checkout` gets `{
 * gestureEnabled: false }`, while `Cart` has just its name and component.
 */
const entries = <Name extends RouteName>(names: readonly Name[]): RouteEntry<Name>[] =>
  names.map((name) => ({
    name,
    component: lazyScreen(loaders[name]),
    ...(NO_BACK_SWIPE.includes(name) ? { options: { gestureEnabled: false as const } } : null),
  }));

/**
 * Built once at module load, so a route keeps the same component between renders; a new wrapper
 * made during a render would have React remount the screen. `loaders` and `NO_BACK_SWIPE` must be
 * initialised before this line runs.
 */
export const mainRoutes = entries(MAIN_ROUTES);
export const loginRoutes = entries(LOGIN_ROUTES);

/**
 * If the fetch fails, this rejects before any data is requested. The result of the file's own
 * `preload` isn't awaited, so resolving means that the code has arrived, not the data.
 */
async function preload(load: Load, isNext: boolean): Promise<void> {
  const file = await fetchScreen(load);
  if (isNext) file.preload?.();
}

/** Loads the code of screens that are likely to open soon. With `areNext` they also request their first data. Never rejects. */
export async function preloadScreens(names: RouteName[], areNext = false): Promise<void> {
  // The downloads start together, and `allSettled` keeps one failure from hiding or stopping the
  // others. An empty list resolves without loading anything.
  await Promise.allSettled(names.map((name) => preload(loaders[name], areNext)));
}
