import { gatewayStandIn } from './gatewayStandIn';
import { record } from './record';

export type RazorPayOptions = {
  description: string;
  currency: string;
  key_id: string;
  order_id: string;
  /** In paise. */
  amount: number;
  email: string;
  contact: string;
  /** Without a method, the shopper chooses one in Razorpay's checkout. Required if `needsMethod` is true. */
  method?: 'upi' | 'card' | 'netbanking' | 'wallet' | 'paylater';
  vpa?: string;
  card?: { number: number | string; name: string; expiry_month: number; expiry_year: number; cvv: string };
  bank?: string;
  wallet?: string;
  provider?: string;
};

/** The Luhn check of card numbers: every second digit from the right is doubled, and the digits of the results are added up. */
const checkSum = (digits: string) =>
  [...digits].reverse().reduce((sum, digit, place) => sum + Number(place % 2 ? '0246813579'[Number(digit)] : digit), 0);

/** Razorpay's custom checkout: card, UPI id, net banking, wallet and pay later. */
const razorpayStandIn = {
  /** True for the real checkout, which has no list of methods to choose from. */
  needsMethod: false,

  initRazorpay: (_keyId: string): void => record('razorpay', 'init'),

  /** This check and the next one reject if they get no answer. */
  isValidVpa: async (vpa: string): Promise<{ success?: boolean }> => ({ success: /^[\w.-]{2,}@[a-z]{2,}$/i.test(vpa) }),
  isValidCardNumber: async (number: string): Promise<{ data?: boolean }> => ({ data: checkSum(number) % 10 === 0 }),

  /** Resolves if the payment may have been made, which only the backend can confirm. Rejects if it wasn't completed. */
  async open({ order_id, amount, method, bank, wallet, provider }: RazorPayOptions): Promise<void> {
    // Only these fields, as neither a card nor a UPI id may ever be recorded.
    record('razorpay', 'open', { order_id, amount, method, bank, wallet, provider });
    if (!(await gatewayStandIn.checkout('Razorpay', order_id))) throw new Error('The payment was cancelled');
  },
};

export type Razorpay = typeof razorpayStandIn;

export const razorpay: Razorpay =
  process.env.EXPO_OS !== 'web' && process.env.EXPO_PUBLIC_RAZORPAY_KEY ? require('./razorpay.real').razorpay : razorpayStandIn;
