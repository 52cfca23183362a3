import { platform } from '@/platform/device';
import { pageHost } from '@/platform/pageHost';

const demoShop = 'http://localhost:4100/';
const baseUrl = process.env.EXPO_PUBLIC_BASE_URL ?? demoShop;
const supportUrl = process.env.EXPO_PUBLIC_SUPPORT_URL ?? `${baseUrl}support/`;
const shopHost = process.env.EXPO_PUBLIC_SHOP_HOST ?? pageHost ?? 'localhost:8081';
/** Phones open the app only from https links. The demo shop has no certificate, so it uses http. */
const shopAddress = `${process.env.EXPO_PUBLIC_SHOP_HOST ? 'https' : 'http'}://${shopHost}`;

/**
 * The settings of a deployment. Every value comes from the environment at build time and defaults to the demo shop.
 * Write each `process.env.EXPO_PUBLIC_…` in full, as the bundler replaces it by its value.
 */
export const settings = {
  /** Ends in "/": paths are appended as they are. */
  baseUrl,
  /** The scripts that start the demo shop set its address. A backend at any other address is a real one. */
  isDemoShop: baseUrl === (process.env.EXPO_PUBLIC_DEMO_SHOP_URL ?? demoShop),
  baseUrlSecondary: process.env.EXPO_PUBLIC_SECONDARY_BASE_URL ?? `${demoShop}secondary/`,
  /** Without a trailing "/": upload paths begin with one. */
  uploadBaseUrl: process.env.EXPO_PUBLIC_UPLOAD_BASE_URL ?? `${demoShop}upload`,
  recommendationUrl: process.env.EXPO_PUBLIC_RECOMMENDATION_URL ?? `${demoShop}recommendations`,
  /** The shop's account at the recommendation service. */
  recommendationClientId: process.env.EXPO_PUBLIC_RECOMMENDATION_CLIENT_ID ?? 'ru01',
  recommendationToken: process.env.EXPO_PUBLIC_RECOMMENDATION_TOKEN ?? '00000000-0000-4000-8000-000000000000',
  recommendationChannelId: process.env.EXPO_PUBLIC_RECOMMENDATION_CHANNEL_ID ?? 'ap01',
  remoteConfigUrl: process.env.EXPO_PUBLIC_REMOTE_CONFIG_URL ?? `${demoShop}remote-config.json`,
  /** Pictures and animations that the app itself names; ends in "/". */
  mediaUrl: process.env.EXPO_PUBLIC_MEDIA_URL ?? `${baseUrl}pictures/app/`,
  /** The letters of pieces with initials, named like "Gold_A.png"; ends in "/". */
  initialsUrl: process.env.EXPO_PUBLIC_INITIALS_URL ?? `${baseUrl}pictures/initials/`,
  /** The web-font service of the server's HTML, which answers "css2?family=…"; ends in "/". */
  webFontsUrl: process.env.EXPO_PUBLIC_WEB_FONTS_URL ?? `${baseUrl}fonts/`,
  /** The brand's support web site with its policy pages; ends in "/". */
  supportUrl,
  /** The site that presents the membership, as "ostra-one" and to members as "ostra-two"; ends in "/". */
  membershipUrl: process.env.EXPO_PUBLIC_MEMBERSHIP_URL ?? `${baseUrl}pages/`,
  /** The brand's information site; without a trailing "/". */
  brandInfoUrl: process.env.EXPO_PUBLIC_BRAND_INFO_URL ?? `${baseUrl}pages`,
  /** The web store's page that shows the invoice in its query's `url`. */
  invoiceViewerUrl: process.env.EXPO_PUBLIC_INVOICE_VIEWER_URL ?? `${baseUrl}view-invoice`,
  /** The shop's own web host; links to it open the app's screens. */
  shopHost,
  /** The shop's web address, as shared links spell it; without a trailing "/". */
  shopUrl: process.env.EXPO_PUBLIC_SHOP_URL ?? shopAddress,
  /** The attribution service's template for links to wishlists and letters. Without that service it is the shop's own address. */
  shareLinkTemplate: process.env.EXPO_PUBLIC_SHARE_LINK_TEMPLATE ?? `${shopAddress}/shared`,
  shortLinkDomain: process.env.EXPO_PUBLIC_SHORT_LINK_DOMAIN ?? 'go.ruvo.example',
  /** Leads to the app's page in the phone's app store. */
  downloadLink: process.env.EXPO_PUBLIC_DOWNLOAD_LINK ?? 'https://go.ruvo.example/app',
  storePage:
    platform === 'ios'
      ? (process.env.EXPO_PUBLIC_APP_STORE_PAGE ?? 'https://apps.apple.com/app/id0000000000')
      : (process.env.EXPO_PUBLIC_PLAY_STORE_PAGE ?? 'https://play.google.com/store/apps/details?id=in.ruvo.app'),
  appStoreId: process.env.EXPO_PUBLIC_APP_STORE_ID ?? '0000000000',
  /** Three digits that go with every request. */
  authorization: process.env.EXPO_PUBLIC_AUTHORIZATION ?? '482',

  razorpayKey: process.env.EXPO_PUBLIC_RAZORPAY_KEY ?? 'rzp_live_RuvoDemoShop00',
  cashfreeAppId: process.env.EXPO_PUBLIC_CASHFREE_APP_ID ?? 'c0ffee000000000000000000000000',
  /** "PRODUCTION" or "SANDBOX". */
  cashfreeEnvironment: process.env.EXPO_PUBLIC_CASHFREE_ENVIRONMENT ?? 'PRODUCTION',
  /** Given to a gateway for a shopper without an e-mail address. */
  fallbackEmail: process.env.EXPO_PUBLIC_FALLBACK_EMAIL ?? 'orders@ruvo.example',
  /** Likewise for one without a phone number. */
  fallbackPhone: process.env.EXPO_PUBLIC_FALLBACK_PHONE ?? '9000000000',
  simplLogoUrl: process.env.EXPO_PUBLIC_SIMPL_LOGO_URL ?? `${baseUrl}logos/simpl.svg`,
  /** The payee in the links that ask iOS which UPI apps are installed. The links are never opened. */
  upiProbePayee: process.env.EXPO_PUBLIC_UPI_PROBE_PAYEE ?? 'test@ruvo',
  moengageAppId: process.env.EXPO_PUBLIC_MOENGAGE_APP_ID ?? 'RUVODEMOSHOP000000000000',
  attributionKey: process.env.EXPO_PUBLIC_ATTRIBUTION_KEY ?? 'RuvoDemoShop0000000000',
  /** Where retail user events are collected; ends in "/". */
  retailEventsUrl: process.env.EXPO_PUBLIC_RETAIL_EVENTS_URL ?? `${baseUrl}retail-events/`,
  retailKey: process.env.EXPO_PUBLIC_RETAIL_KEY ?? 'demo-shop',
  retailProject: process.env.EXPO_PUBLIC_RETAIL_PROJECT ?? '100000000001',

  /** The support desk's interface for tickets and FAQ articles; without a trailing "/". */
  kaptureBaseUrl: process.env.EXPO_PUBLIC_KAPTURE_BASE_URL ?? `${baseUrl}desk`,
  /** Base64, for HTTP Basic. Whoever has the app can read it, so it must open the articles and nothing else. */
  kaptureFaqAuth: process.env.EXPO_PUBLIC_KAPTURE_FAQ_AUTH ?? 'ZGVtby1zaG9wLWZhcS1yZWFkZXI6b3BlbnMtb25seS10aGUtZGVtby1zaG9wLWRlc2s',
  kaptureFaqEmployeeId: process.env.EXPO_PUBLIC_KAPTURE_FAQ_EMPLOYEE_ID ?? 'faq-reader',
  /** The help desk's web site; without a trailing "/". */
  helpDeskUrl: process.env.EXPO_PUBLIC_HELP_DESK_URL ?? `${baseUrl}desk`,
  helpCentreUrl: process.env.EXPO_PUBLIC_HELP_CENTRE_URL ?? `${baseUrl}desk/help-centre`,
  haptikChatUrl: process.env.EXPO_PUBLIC_HAPTIK_CHAT_URL ?? `${supportUrl}pages/haptik-bit.html`,

  /** The last line of the two messages that share a referral code: the app's short link in one, the brand's film in the other. */
  referralShortLink: process.env.EXPO_PUBLIC_REFERRAL_SHORT_LINK ?? 'https://go.ruvo.example/refer',
  brandVideoLink: process.env.EXPO_PUBLIC_BRAND_VIDEO_LINK ?? 'https://go.ruvo.example/film',
  referralBackground: process.env.EXPO_PUBLIC_REFERRAL_BACKGROUND ?? `${baseUrl}pictures/banners/bg-refferal.webp`,

  supportPhone: process.env.EXPO_PUBLIC_SUPPORT_PHONE ?? '9000000001',
  supportEmail: process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? 'care@ruvo.example',
  /** With the country code. */
  supportWhatsapp: process.env.EXPO_PUBLIC_SUPPORT_WHATSAPP ?? '+919000000002',
  membersPhone: process.env.EXPO_PUBLIC_MEMBERS_PHONE ?? '9000000003',
  marketplacePhone: process.env.EXPO_PUBLIC_MARKETPLACE_PHONE ?? '9000000004',
  storesPhone: process.env.EXPO_PUBLIC_STORES_PHONE ?? '9000000005',

  founderName: process.env.EXPO_PUBLIC_FOUNDER_NAME ?? 'Aarohi',
  founderEmail: process.env.EXPO_PUBLIC_FOUNDER_EMAIL ?? 'founder@ruvo.example',
  companyName: process.env.EXPO_PUBLIC_COMPANY_NAME ?? 'RUVO Jewellery (Demo) Private Limited',
  companyAddress: process.env.EXPO_PUBLIC_COMPANY_ADDRESS ?? '1 Example Road, Bengaluru, Karnataka 560001, India',
};
