/*
 * Opens Razorpay's checkout for one order, with the payment method filled in where `gateway` names
 * one. `openRazorPay` sets the fields that the methods share, and `methodOf` adds those of the
 * chosen method from the UPI ID, the card or the code within the option.
 */
import { razorpay, type RazorPayOptions } from '@/platform/vendors/razorpay';
import { codeOf, NO_CARD, RZP_METHODS, type CardInfo, type GatewayOption } from './options';

export type RazorPayRequest = {
  /** In paise. */
  amount: number;
  order_id: string;
  key: string;
  email: string;
  phone: string;
  /** Without one the shopper chooses the method at Razorpay. */
  gateway?: GatewayOption | null;
  upiId?: string | null;
  cardInfo?: CardInfo;
};

/**
 * The month "08" becomes 8, but the CVV stays a string, as "0123" would lose its zero as a number.
 */
const cardOf = ({ number, name, expiry_month, expiry_year, cvv }: CardInfo) => ({
  // A JavaScript number can't hold every sixteen-digit number exactly.
  number: Number.isSafeInteger(Number(number)) ? Number(number) : number,
  name,
  expiry_month: Number(expiry_month),
  expiry_year: Number(expiry_year),
  cvv,
});

function methodOf({ gateway, upiId, cardInfo = NO_CARD }: RazorPayRequest): Partial<RazorPayOptions> {
  if (gateway?.includes(RZP_METHODS.upi)) return { method: 'upi', vpa: upiId ?? '' };
  if (gateway?.includes(RZP_METHODS.card)) return { method: 'card', card: cardOf(cardInfo) };
  if (gateway?.includes(RZP_METHODS.netbanking)) return { method: 'netbanking', bank: codeOf(gateway) };
  if (gateway?.includes(RZP_METHODS.wallets)) return { method: 'wallet', wallet: codeOf(gateway) };
  if (gateway?.includes(RZP_METHODS.paylater)) return { method: 'paylater', provider: codeOf(gateway) };
  // An option without a Razorpay method, such as "gateway", adds no fields.
  return {};
}

export function openRazorPay(request: RazorPayRequest): Promise<void> {
  const { key, order_id, amount, email, phone } = request;
  return razorpay.open({
    description: 'purchase of product',
    currency: 'INR',
    key_id: key,
    order_id,
    amount,
    email,
    contact: phone,
    ...methodOf(request),
  });
}
