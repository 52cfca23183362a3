/** The request bodies for each kind of claim. */
import type { Id, UserAddress } from '@/records';
import type { Claim, ClaimLine } from './claim';
import { withZip } from './claimAddress';

/**
 * A missing address becomes null, which JSON keeps as a field; undefined would vanish from the
 * body.
 */
const withZipOrNull = (address?: UserAddress | null) => (address ? withZip(address) : null);

/**
 * Without `details` all four fields are undefined instead of the call throwing. The contact is the
 * one of the order's shipping address, even if the claim has another pickup address.
 */
function contactOf({ details }: Claim) {
  const { first_name, last_name, email, phone } = details?.shipping_address ?? {};
  return { first_name, last_name, email, phone };
}

/**
 * `Number` also takes a price given as text, and `Math.trunc` drops the fraction: 1299.5 becomes
 * 1299.
 */
const rowOf = (claim: Claim, { sku, order_item_id, reason, images, price }: ClaimLine) => ({
  sku,
  order_item_id,
  reason,
  issueText: reason,
  images,
  price: Math.trunc(Number(price)),
  ...contactOf(claim),
});

const skuDataOf = (claim: Claim) => claim.lines.map((line) => rowOf(claim, line));

/**
 * Unlike `rowOf`, this keeps every field of the line, including the uncut price.
 */
const lineItemsOf = ({ lines }: Claim) => lines.map((line) => ({ ...line, issueText: line.reason }));

/**
 * Callers spread this first, so that their own fields win, as the `line_items` of `returnBody` do.
 */
const requestOf = (claim: Claim, reason?: string) => ({
  line_items: lineItemsOf(claim),
  id: claim.order.id,
  reasonToReturn: reason,
  reason,
  custom_address: withZipOrNull(claim.pickup),
});

export function pickupCheckBody(claim: Claim) {
  const { id, name = '' } = claim.order;
  const data = { ...contactOf(claim), order_name: name, skuData: skuDataOf(claim) };
  return { id, name, data, custom_address: withZipOrNull(claim.pickup), return_address: withZipOrNull(claim.delivery) };
}

/** The backend takes one reason for a return: the first line's, if it has one. */
export const returnBody = (claim: Claim) => ({
  ...requestOf(claim, claim.lines[0].reason),
  line_items: lineItemsOf(claim).map((line) => ({ ...line, selectedImages: line.images, quantity: line.selectedQuantity ?? line.quantity })),
});

/**
 * The comparison is exact: any other text than 'Exchange' counts as a replacement.
 */
export const exchangeType = (mode: string) => (mode === 'Exchange' ? ('exchange' as const) : ('replace' as const));

/**
 * For 'Replacement' the reason is 'Replacement REQUEST' and the type 'replace'. The shopper's own
 * reasons remain in the lines.
 */
export const exchangeBody = (claim: Claim, mode: string) => ({
  ...requestOf(claim, `${mode} REQUEST`),
  return_address: withZipOrNull(claim.delivery),
  req_type: exchangeType(mode),
});

export const warrantyPickupBody = (claim: Claim) => ({ ...requestOf(claim, 'WARRANTY REQUEST'), deliveryAddress: withZipOrNull(claim.delivery) });

/**
 * `awb` and `shiprocket_id` come from the courier's booking, which an earlier attempt may have
 * made.
 */
export const warrantyClaimBody = (claim: Claim, { awb, shiprocket_id }: { awb?: string; shiprocket_id?: Id }) => ({
  order_name: claim.order.name ?? '',
  order_id: claim.order.id,
  skuData: skuDataOf(claim),
  awb,
  shiprocket_id,
  custom_address: withZipOrNull(claim.pickup),
  deliveryAddress: withZipOrNull(claim.delivery),
});

/**
 * Leaves out the `return_address` of the shared check, and sends an empty object instead of null
 * when there is no pickup address.
 */
export function replatingCheckBody(claim: Claim) {
  const { id, name, data, custom_address } = pickupCheckBody(claim);
  return { id, name, data, custom_address: custom_address ?? {}, req_type: 'replating' as const };
}

/**
 * The pickup address is sent twice in `data`, as `custom_address` by `requestOf` and as
 * `pickup_address`.
 */
export const tempReplatingPayload = (claim: Claim, userId: Id) => ({
  data: { ...requestOf(claim, 'REPLATING REQUEST'), pickup_address: withZipOrNull(claim.pickup), return_address: withZipOrNull(claim.delivery) },
  order_id: claim.order.id,
  user_id: userId,
  order_item_ids: claim.lines.map(({ order_item_id }) => order_item_id),
});
