import type { PaymentTokenRequest, TempOrder } from '@/api/orders';
import type { Id, UserAddress } from '@/records';
import type { OnlineGateway, PaymentDetails } from './options';

export type Payment = {
  gateway: OnlineGateway;
  /** Its three amounts come from `tokenAmounts`; what only one gateway needs is added for you. */
  request: PaymentTokenRequest;
  /** Without them the shopper chooses the method at the gateway, or in our sheet where that has no list. */
  details?: PaymentDetails;
  /** What a checkout's pending order is to become. */
  orderData?: Record<string, unknown>;
  /** Simpl wants to know them. */
  addresses?: { shipping: UserAddress; billing: UserAddress };
  /** The pending order exists. Its gateway opens when this has resolved. */
  onStarted?: (id: Id) => void | Promise<void>;
};

export type PaymentResult =
  /** The backend has the money. A made-to-order piece paid by a UPI app may have no order name yet. */
  | { status: 'paid'; id: Id; order: TempOrder }
  /** The pending order is cancelled: show `PaymentFailed`. */
  | { status: 'failed'; id: Id }
  /** By the shopper, who knows: there is nothing to say. `isOpen` while the pending order wasn't called off: its money may still arrive. */
  | { status: 'cancelled'; id: Id; isOpen?: boolean }
  /** The money may still arrive, so offer no second try. */
  | { status: 'undecided'; id: Id }
  /** No gateway opened: tell the `message`. `isError` when a request failed, rather than somebody saying no. */
  | { status: 'notStarted'; message: string; isError: boolean };
