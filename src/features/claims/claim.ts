import { TRY_AGAIN } from '@/api/answers';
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

/** The sheets speak in the system's toast, the one-page forms in the app's. */
export const voiceOf = ({ isFromForm }: Pick<Claim, 'isFromForm'>): Say => (isFromForm ? showAlert : (message) => showNativeAlert(message));

/** Told the title of the button that sends the claim. */
export type Progress = (text: string) => void;

export type ClaimResult =
  | { status: 'filed' }
  /** The shopper has been told why, and may try again. */
  | { status: 'failed' }
  /** The pieces can't be picked up. Nothing was filed and nothing said: show the `message`. */
  | { status: 'refused'; message: string };

export const FILED = { status: 'filed' } as const;
export const FAILED = { status: 'failed' } as const;

export const NOT_PLACED = 'Request not placed';
export const NO_ANSWER = TRY_AGAIN;
export const OOPS = 'Oops! Something went wrong!';
export const CANNOT_SEND = 'Something went wrong, please try again';
