import { GREEN, LIGHT_PINK, PAPER, RED } from '@/utils/colors';
import { settings } from './settings';
import { versionNumber } from './version.json';

/** The long legal texts are in `legalTexts`, so that they load only with their screen. */
export const constants = {
  RAZOR_PAY_KEY: settings.razorpayKey,
  MOE_APP_ID: settings.moengageAppId,
  BaseUrl: settings.baseUrl,
  BaseUrlSecondary: settings.baseUrlSecondary,
  UploadBaseUrl: settings.uploadBaseUrl,
  themeColor: LIGHT_PINK,
  greyBackground: PAPER,
  errorRed: RED,
  supportBlue: '#A2D2FF',
  statusGreen: GREEN,
  cashFreeAppId: settings.cashfreeAppId,
  cashFreeEnv: 'PROD',
  supportWhatsappNumber: settings.supportWhatsapp,
  failedPaymentMethod:
    'Your payment failed for the last transaction. If any amount was deducted from your account, it will be automatically refunded in 7 working days.',
  versionNumber,
  /** The product's link is added at the end. */
  productShareMsg: 'Hey! I think you will like this product I found on RUVO!\n\n',
  /** The shopper's code is added at the end. */
  referAppMsg: `Ready for silver jewellery that's both gorgeous and affordable? Don't believe me?! 😱\n\nThen download the RUVO app - ${settings.downloadLink}. Use my code `,
} as const;
