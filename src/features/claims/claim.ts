import { TRY_AGAIN } from '@/api/answers';
import { constants } from '@/config/constants';
import type { UserAddress } from '@/records';
import type { OrderDetail, OrderLineItem, OrderMini } from '@/records/orders';
import { showAlert, showNativeAlert } from '@/utils/toast';

export type ReturnMode = 'Return' | 'Exchange' | 'Replacement';
export type ClaimMode = ReturnMode | 'Warranty' | 'Replating' | 'Repair';

/** A line of an order with the shopper's reason and photos. All its fields are sent to the backend. */
export type ClaimLine = OrderLineItem & {
  selectedQuantity?: number;
  reason?: string;
  /** The addresses of the uploaded photos, and of the same photos on this device. */
  images?: string[];
  localImages?: string[];
};

export type Claim = {
  lines: ClaimLine[];
  order: OrderMini;
  /** Its shipping address gives the courier the shopper's name and number. */
  details?: OrderDetail | null;
  /** Without one the courier comes to the order's own address. */
  pickup?: UserAddress | null;
  delivery?: UserAddress | null;
  /** Sent by a one-page form, which reports the press of its button to analytics itself. */
  isFromForm?: boolean;
};

/** Shows the shopper how a request went. */
export type Toast = (message?: string, isSuccess?: boolean) => void;

/** The forms use the app's toast, the sheets the system's. A sheet needs none after a success, which its last step shows. */
export const toastFor = ({ isFromForm }: Pick<Claim, 'isFromForm'>): Toast =>
  isFromForm ? showAlert : (message, isSuccess) => void (isSuccess || showNativeAlert(message));

/** Called with the new title of the button that sends the claim. */
export type Progress = (text: string) => void;

export type ClaimResult =
  /** `lines` are what was filed, if that may differ from what was just sent: an earlier payment was found. */
  | { status: 'filed'; lines?: ClaimLine[] }
  /** The reason was shown, and the shopper may try again. `refusal` is the reason if the shop gave it. */
  | { status: 'failed'; refusal?: string }
  /** The courier can't pick up the pieces, so nothing was filed. Show the `message`. */
  | { status: 'refused'; message: string };

/** How a claim with a payment ended, when it isn't filed. */
export type PaymentOutcome =
  /** No money was taken: show `PaymentFailed`. */
  | { status: 'unpaid' }
  /** Paid but not filed. The reason was shown, and the next attempt only files the claim. */
  | { status: 'owed'; refusal?: string }
  /** The money may still arrive. */
  | { status: 'awaited' };

/** The result of a claim, or "paused": nothing was sent, and the shopper can press the button again. */
export type Outcome = ClaimResult | PaymentOutcome | { status: 'paused' };

export const FILED = { status: 'filed' } as const;
export const FAILED = { status: 'failed' } as const;

export const PLACED = 'Your request has been placed';
export const NOT_PLACED = 'Request not placed';
export const NO_ANSWER = TRY_AGAIN;
export const OPEN_PAYMENT = {
  owed: 'We have your payment, but couldn’t place your request yet. Please try again: you won’t pay twice.',
  awaited: 'We are still waiting for your payment. Please check again shortly: you won’t pay twice.',
};
export const OOPS = 'Oops! Something went wrong!';
export const CANNOT_SEND = 'Something went wrong, please try again';

/** Shows a result in a toast when the shopper has left the sheet or form. `filed` and `failed` are shown elsewhere. */
export function showLateResult(toast: Toast, result: ClaimResult | PaymentOutcome) {
  if (result.status === 'refused') toast(`${NOT_PLACED}: ${result.message}`);
  if (result.status === 'unpaid') toast(constants.failedPaymentMethod);
  if (result.status === 'owed' || result.status === 'awaited') toast(OPEN_PAYMENT[result.status]);
}
