import type { PaymentTokenRequest } from '@/api/orders';
import { settings } from '@/config/settings';
import type { Gateway, PaymentDetails } from '@/features/payments/options';
import { tokenAmounts } from '@/features/payments/pay';
import type { CheckoutParams } from '@/navigation/routeParams';
import type { UserAddress, UserProfile } from '@/records';
import type { CheckoutData, EnabledGateways, OrderPayload } from '@/records/purchase';

/** An order exactly as it was sent. What the shopper changes on the screen afterwards doesn't affect it. */
export type FrozenOrder = {
  params: CheckoutParams;
  details: PaymentDetails;
  gateway: Gateway;
  shipping: UserAddress;
  billing: UserAddress;
  /** The text of the e-mail field. */
  email: string;
  isGuest: boolean;
  /** The signed-in shopper, or the account that was made for the guest. */
  customer: UserProfile | null;
  payload: OrderPayload;
};

const USUAL_SWITCHES: EnabledGateways = { cod: true, cashfree: true, razorpay: true, phonepay: true, qwickcilver: true };

export const switchesOf = (data: CheckoutData | undefined): EnabledGateways => data?.enabledGateways ?? USUAL_SWITCHES;

export function tokenRequestOf({ params: { data }, payload, customer, isGuest, shipping, billing, email }: FrozenOrder): PaymentTokenRequest {
  const guestEmail = isGuest && (shipping.email || email);
  return {
    ...tokenAmounts(Number(payload.checkoutFinalAmount), switchesOf(data).cashfree),
    transaction_type: data.mtoOrder ? 'mto' : 'order',
    customer_id: customer?.id ?? '',
    customer_name: customer?.first_name ?? '',
    customer_phone: (isGuest ? shipping.phone : customer?.phone || billing.phone) ?? '',
    customer_email: guestEmail || customer?.email || billing.email || shipping.email || email || settings.fallbackEmail,
  };
}
