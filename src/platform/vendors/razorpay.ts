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
  /** Without one the shopper chooses at Razorpay, unless it `needsMethod`. */
  method?: 'upi' | 'card' | 'netbanking' | 'wallet' | 'paylater';
  vpa?: string;
  card?: { number: number | string; name: string; expiry_month: number; expiry_year: number; cvv: string };
  bank?: string;
  wallet?: string;
  provider?: string;
};

/** Every second digit from the right counts double, by the sum of its digits. */
const checkSum = (digits: string) =>
  [...digits].reverse().reduce((sum, digit, place) => sum + Number(place % 2 ? '0246813579'[Number(digit)] : digit), 0);

/** Razorpay's custom checkout: card, UPI id, net banking, wallet and pay later. */
const razorpayStandIn = {
  /** The real checkout has no list of methods to choose from. */
  needsMethod: false,

  initRazorpay: (_keyId: string): void => record('razorpay', 'init'),

  /** Both checks reject when they can't tell. */
  isValidVpa: async (vpa: string): Promise<{ success?: boolean }> => ({ success: /^[\w.-]{2,}@[a-z]{2,}$/i.test(vpa) }),
  isValidCardNumber: async (number: string): Promise<{ data?: boolean }> => ({ data: checkSum(number) % 10 === 0 }),

  /** Resolves when the payment may have been made, which proves nothing, and rejects when it was not completed. */
  async open({ order_id, amount, method, bank, wallet, provider }: RazorPayOptions): Promise<void> {
    // Field by field: neither a card nor a UPI id may ever reach the record.
    record('razorpay', 'open', { order_id, amount, method, bank, wallet, provider });
    if (!(await gatewayStandIn.checkout('Razorpay', order_id))) throw new Error('The payment was cancelled');
  },
};

export type Razorpay = typeof razorpayStandIn;

export const razorpay: Razorpay =
  process.env.EXPO_OS !== 'web' && process.env.EXPO_PUBLIC_RAZORPAY_KEY ? require('./razorpay.real').razorpay : razorpayStandIn;
