import type { AppliedFilters, CartItem, FaqEntry, Id, ProductMini, UserAddress } from '@/records';
import type { OrderDetail, OrderLineItem, OrderMini } from '@/records/orders';
import type { BoxCoupon, CheckoutData, LoveLetter, OrderPayload } from '@/records/purchase';
import type { ReviewedProduct, ReviewMediaItem, UnreviewedOrderItem } from '@/records/reviews';

/** The parameters of each route, in alphabetical order. A route that is missing here takes any. */
export type Declared = {
  Authenticity: { data?: { orderMini?: OrderMini; item?: Partial<OrderLineItem>; description?: string } | null } | undefined;
  BulletScreen: { data?: { title?: string; heading?: string; points?: string[] } } | undefined;
  Cart: CartParams | undefined;
  Checkout: CheckoutParams;
  CollectionPersonalisedProductPage: { data?: { displayTitle?: string } } | undefined;
  CollectionProductPage: { data: CollectionProductPageParams };
  DynamicSectionPage: { data: DynamicSectionPageParams };
  FaqCategory: FaqListParams | undefined;
  FaqDetail: { data?: FaqEntry | null } | undefined;
  FaqSubCategory: FaqListParams | undefined;
  /** After saving, the titles "Create Profile" and "Complete Your Profile", spelt exactly so, lead home; any other leads back. */
  EditProfile: { data?: { displayTitle?: string; loginType?: 'phone' | 'email'; fromZenno?: boolean } } | undefined;
  GenericWebView: { data: WebPageParams };
  GiftScreen: undefined;
  GiftCardStep1: undefined;
  GiftCardStep2: undefined;
  GiftCardStep3: { payload?: GiftCardDetails } | undefined;
  GuestLoginScreen: SignInParams | undefined;
  Login: SignInParams | undefined;
  LoyaltyScreen: undefined;
  MyOrders: { data?: MyOrdersParams | null } | undefined;
  /** `name` is the letter's id; from the cart it is the letter itself, as JSON text. */
  LoveLetterPreviw: { data?: { name?: string; isFromCart?: boolean } } | undefined;
  NewAddress: { data?: NewAddressParams } | undefined;
  NewArrivalsScreen: { data?: Pick<CollectionProductPageParams, 'id' | 'displayTitle' | 'name' | 'display_name'> } | undefined;
  NewWish: undefined;
  OrderConfirm: OrderConfirmParams;
  OrderDetails: { data: OrderMini };
  PdfViewScreen: { data: { title?: string } };
  PersonalizedPage: ProductPageParams;
  PrivacyPolicy: { displayTitle?: string } | undefined;
  ProductContainer: { data: ProductMini };
  ProductPage: ProductPageParams;
  RecentPurchased: { data: UnreviewedOrderItem[] };
  /** `shared` is the id of the reel that heads the feed. */
  Reels: { data?: { shared?: Id } } | undefined;
  RefreshForm: { data: ClaimFormParams };
  ReplaceAndExchange: { data: ClaimFormParams };
  ReplateForm: { data: ClaimFormParams };
  ReviewImageListScreen: { data: { id: Id } };
  ReviewImageScreen: { data: { images: ReviewMediaItem[]; index: number } };
  Reviews: { data: ReviewedProduct; filterImagesData?: ReviewMediaItem[]; totalImageReviews?: number };
  RuvoZenno: MembershipParams | undefined;
  /** `data` is a `RewardCard` of `features/rewards`. */
  RewardsInfoScreen: { data?: object | null } | undefined;
  SearchPage: { data?: string } | undefined;
  SezzleWebview: { data?: (GatewayPageParams & { name?: string }) | null } | undefined;
  /** `name` is the id of the shared list. */
  SharedWishList: { data?: { name?: string } } | undefined;
  StoreLocator: { data?: { location_id?: Id } | null } | undefined;
  /** `mode` 1 shows the coins, any other the cash. */
  Wallet: { data?: { mode?: number; loggedIn?: boolean } | null } | undefined;
  WalletRecharge: undefined;
  /** After a review, back leads to the orders. */
  WalletSummary: { data?: { isWriteReview?: boolean } | null } | undefined;
  WarrantySuccess: { data: { title?: string; subText?: string } };
  WarrantyWebViewScreen: { data: ClaimFormParams };
  /** With `grantReward` the review needs no words, and earns a scratch card for the order `orderMiniId`. */
  WriteReviews: { data: ReviewedProduct; grantReward?: boolean; orderMiniId?: Id };
  Zenno2: MembershipParams | undefined;
};

/** Without parameters the shopper's own cart opens. Lines in `data` are bought directly and don't change that cart. */
export type CartParams = {
  /** One line, or several with `fromDetails` or `isByob`. */
  data?: CartItem | CartItem[] | null;
  /** The lines are shown as they are: an order placed again, or lines back from the checkout. */
  fromDetails?: boolean;
  isMto?: boolean;
  /** A box of the shopper's own choice: `data` is what is ordered, `UiItems` what is shown. */
  isByob?: boolean;
  UiItems?: CartItem[];
  byobDiscountData?: BoxCoupon | null;
  byobImage?: string;
  /** A loyalty prize: no shipping charge and no referral gift. */
  is_loyalty_gift?: boolean;
  reward_usage_id?: Id;
};

export type CheckoutParams = {
  data: CheckoutData;
  /** A loyalty prize is being ordered. */
  isLoyalty?: boolean | null;
  reward_usage_id?: Id | null;
};

export type ClaimFormParams = {
  /** "Return", "Exchange", "Replacement", "Warranty" or "Replating". */
  mode?: string;
  /** The lines that are claimed. */
  orderItems?: OrderLineItem[];
  orderMini?: OrderMini;
  orderDetails?: OrderDetail;
  /** The pickup address. If missing, it is the address they were delivered to. */
  custom_address?: UserAddress | null;
  /** For re-plating only: the price of all its pieces in rupees, and its policy. */
  price?: number;
  info?: { title?: string; points?: string[] };
};

export type CollectionProductPageParams = {
  id?: Id;
  displayTitle?: string;
  name?: string;
  display_name?: string;
  filter?: AppliedFilters | null;
  /** Opened from the search. */
  isSearchPage?: boolean;
};

type MembershipParams = { data?: { openQuestions?: boolean } | null };
export type DynamicSectionPageParams = {
  /** The server's name for the page. */
  pageName?: string;
  displayTitle?: string;
  /** "yes" shows the top bar with the search in place of the plain header. It has a back button only with `show_back`. */
  show_search?: 'yes' | 'no';
  show_back?: 'yes' | 'no';
  show_tab?: boolean;
  /** The highlighted tab. */
  tab_name?: string | null;
};

type FaqListParams = {
  /** The entries to show; in the mode "Detail" the one category whose articles are fetched. */
  data?: FaqEntry[] | FaqEntry | null;
  mode?: 'Sub' | 'Detail';
  /** The title, when `data` has no name. */
  name?: string;
};

export type GatewayPageParams = {
  url?: string;
  /** The page is a payment gateway's checkout, which ends at one of the addresses of `result`. */
  sezzleCheckout?: boolean;
  result?: { checkout_complete_url?: string; checkout_cancel_url?: string };
};

export type GiftCardDetails = {
  /** In rupees, as it was chosen or typed. */
  amount: number | string;
  title: string;
  message: string;
  recipientsName: string;
  recipientsPhoneNumber: string;
  recipientsEmail: string;
};

export type MyOrdersParams = {
  /** Opens the newest order once the list has loaded. */
  openDetails?: boolean;
  /** A guest's payment is still pending. She has no order history to check, so a message tells her what happens next. */
  isGuestPaying?: boolean;
};

export type NewAddressParams = {
  isEdit?: boolean;
  /** The saved address; read only with `isEdit`. */
  address?: UserAddress;
  /** The checkout's layout, with one field for the name. */
  isCheckOutAdd?: boolean;
  /** Signs the guest up before saving. */
  isGuest?: boolean;
  onAddressAdded?: (address: UserAddress) => void;
  onAddressEdited?: (address: UserAddress) => void;
  /** The back arrow of the checkout's layout was pressed. */
  onBackHandle?: () => void;
};

export type OrderConfirmParams = {
  /** The order's name, with its "#". */
  orderTitle?: string;
  /** The lines that were ordered: only they leave the cart. */
  cartItems?: CartItem[];
  cartIdsToDelete?: Id[];
  isBuyNow?: boolean;
  isMtoOrder?: boolean;
  /** The order took an after-sell offer, so it gets no other. */
  afterSellOrder?: boolean;
  pincode?: string | null;
  checkoutObj?: OrderPayload;
  membershipAdded?: boolean;
  isLoveLetter?: LoveLetter;
};

export type ProductPageParams = {
  /** The product's summary or, from a shared link, only its `handle`, which is not URL-encoded. */
  data: (ProductMini | { id?: undefined; handle: string }) & {
    attributionToken?: string | null;
    /** Opens the made-to-order chooser on arrival. */
    isChooseMto?: boolean;
  };
  /** From the same piece in another finish: what the shopper had chosen there, and is kept as far as this piece has it. */
  chosen?: { variantTitle: string; names: string[] };
  /** From a film: back returns to it, in the section `refId` of the route `navigationPage`. */
  fromModal?: boolean;
  videoData?: object;
  refId?: string | null;
  navigationPage?: string;
  fromViewAll?: boolean;
  /** The listing that it was opened from, for the analytics of the wishlist. */
  collectionTitle?: string;
  collectionId?: Id;
};

type WebPageParams = {
  url: string;
  /** False hides the close button. */
  showBack?: boolean;
  /** Blocks links to any other page. */
  disableRedirection?: boolean;
};

/** The sign-in has kept the code of `referralLink` since that link came, and doesn't read it here. */
type SignInParams = { referralLink?: string; navigateToLoyalty?: boolean };
