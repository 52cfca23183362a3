import { TRY_AGAIN } from '@/api/answers';
import { constants } from '@/config/constants';
import type { UserAddress } from '@/records';
import type { OrderDetail, OrderLineItem, OrderMini } from '@/records/orders';
import { showAlert, showNativeAlert } from '@/utils/toast';

export type ReturnMode = 'Return' | 'Exchange' | 'Replacement';
export type ClaimMode = ReturnMode | 'Warranty' | 'Replating' | 'Repair';

/** A line of an order with what the shopper has said about it. It is sent with all its fields. */
export type ClaimLine = OrderLineItem & {
  selectedQuantity?: number;
  reason?: string;
  /** The uploaded photos' addresses, and the same photos on this device. */
  images?: string[];
  localImages?: string[];
};

/** All that a claim is made of. */
export type Claim = {
  lines: ClaimLine[];
  order: OrderMini;
  /** Its shipping address names whom the courier asks for. */
  details?: OrderDetail | null;
  /** Without one the courier comes to the order's own address. */
  pickup?: UserAddress | null;
  delivery?: UserAddress | null;
  /** A one-page form reports its button itself, also when a check stops it. */
  isFromForm?: boolean;
};

/** Tells the shopper how a request went. */
export type Say = (message?: string, isSuccess?: boolean) => void;

/** The forms speak in the app's toast, the sheets in the system's. That would cover a sheet's last step, which tells of success itself. */
export const voiceOf = ({ isFromForm }: Pick<Claim, 'isFromForm'>): Say =>
  isFromForm ? showAlert : (message, isSuccess) => void (isSuccess || showNativeAlert(message));

/** Told the title of the button that sends the claim. */
export type Progress = (text: string) => void;

export type ClaimResult =
  | { status: 'filed' }
  /** The shopper has been told why, and may try again. */
  | { status: 'failed' }
  /** The pieces can't be picked up. Nothing was filed and nothing said: show the `message`. */
  | { status: 'refused'; message: string };

/** Of a claim that costs money. */
export type PaymentOutcome =
  /** No money was taken: show `PaymentFailed`. */
  | { status: 'unpaid' }
  /** Paid and not filed; the shopper has been told why. The next try only files it. */
  | { status: 'owed' }
  /** The money may still arrive. */
  | { status: 'awaited' };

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

/** For a shopper who has left the sheet or form that would show it. Whatever else may come of a claim has been told. */
export function tellLate(say: Say, result: ClaimResult | PaymentOutcome) {
  if (result.status === 'refused') say(`${NOT_PLACED}: ${result.message}`);
  if (result.status === 'unpaid') say(constants.failedPaymentMethod);
  if (result.status === 'owed' || result.status === 'awaited') say(OPEN_PAYMENT[result.status]);
}
