import type { PaymentTokenRequest, TempOrder } from '@/api/orders';
import type { Id, UserAddress } from '@/records';
import type { OnlineGateway, PaymentDetails } from './options';

export type Payment = {
  gateway: OnlineGateway;
  /** Its three amounts come from `tokenAmounts`, except for a re-plating, whose price can have paise. What only one gateway needs is added later. */
  request: PaymentTokenRequest;
  /** Without them the shopper chooses the method on the gateway's page, or in the app's own sheet where the gateway offers no choice. */
  details?: PaymentDetails;
  /** The order to make when the payment has succeeded. Only for the checkout. */
  orderData?: Record<string, unknown>;
  /** Only Simpl needs them. */
  addresses?: { shipping: UserAddress; billing: UserAddress };
  /** Writes the payment into the journal. Called when the pending order exists. The gateway opens only after this has resolved. */
  onStarted: (id: Id) => void | Promise<void>;
};

export type PaymentResult =
  /** The backend has the money. A made-to-order piece paid by a UPI app may have no order name yet. */
  | { status: 'paid'; id: Id; order: TempOrder }
  /** The payment failed, and its pending order is cancelled: show `PaymentFailed`. */
  | { status: 'failed'; id: Id }
  /** The shopper cancelled, so she needs no message. `isOpen`: the pending order wasn't cancelled, and its money may still arrive. */
  | { status: 'cancelled'; id: Id; isOpen?: boolean }
  /** It is unknown whether the payment succeeded. Its money may still arrive, so don't offer to pay again. */
  | { status: 'undecided'; id: Id }
  /**
   * No gateway opened: show the `message`. `isError`: a request failed. Otherwise the shop refused, the details are invalid or the
   * shopper went back.
   */
  | { status: 'notStarted'; message: string; isError: boolean };

/** Whether the money of a payment may still arrive. Its journal entry stays then, or the next press would take a second payment unasked. */
export function isOpen(result: PaymentResult): boolean {
  switch (result.status) {
    case 'undecided':
      return true;
    case 'cancelled':
      return result.isOpen === true;
    case 'paid':
    case 'failed':
    case 'notStarted':
      return false;
  }
}
