import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { accepted, isResultUnknown, isUndecided, Refusal } from '@/api/answers';
import type { ApiAnswer } from '@/api/client';
import { OrderApi, ReplatingApi, WarrantyApi } from '@/api/orders';
import * as bodies from './bodies';
import { afterRefusal, bookingFor, keepBooking, type Booking } from './bookedCourier';
import { CANNOT_SEND, FILED, NO_ANSWER, OOPS, toastFor, type Claim, type ClaimResult, type Progress, type Toast } from './claim';
import { EARLIER_PLACED, fileOnce } from './fileOnce';
import { showsInOrder, wasClaimedSince } from './unfiled';

const SOMETHING_WRONG = 'Something went wrong';

export const reportClaim = (name: string, values: Record<string, unknown>) => void sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], name, values);

const reportPress = (kind: string, { order, isFromForm }: Claim) =>
  isFromForm || reportClaim(`${kind}_CLAIM_BUTTON`, { order_id: order.id, order_name: order.name });

/** Shows the shop's reason for a refusal, or `otherwise` for any other error. */
export function showFailure(toast: Toast, error: unknown, otherwise: string) {
  const refusal = error instanceof Refusal ? error.message || SOMETHING_WRONG : undefined;
  toast(refusal ?? otherwise);
  return { status: 'failed' as const, refusal };
}

/** Undefined when the courier can come. */
const pickupObstacle = (claim: Claim, check: Promise<ApiAnswer<unknown>>, unanswered = NO_ANSWER): Promise<ClaimResult | undefined> =>
  accepted(check).then(
    () => undefined,
    (error: unknown) =>
      error instanceof Refusal ? { status: 'refused', message: error.message || SOMETHING_WRONG } : showFailure(toastFor(claim), error, unanswered),
  );

/** Rejects unless the shop accepts the request. Shows the message of its answer, or `otherwise`. */
export async function send<Data>(toast: Toast, request: Promise<ApiAnswer<Data>>, otherwise?: string) {
  const { message, data } = await accepted(request);
  if (message || otherwise) toast(message || otherwise, true);
  return data;
}

async function returnOrder(claim: Claim): Promise<ClaimResult> {
  reportPress('RETURN', claim);
  const request = () =>
    OrderApi.initiateReturn(bodies.returnBody(claim)).then((answer) => {
      reportClaim('return_order', { order_id: claim.order.id });
      return answer;
    });
  return fileOnce(claim, 'Return', () => send(toastFor(claim), request(), 'Your return request has been processed successfully')).then(
    () => FILED,
    (error: unknown) => showFailure(toastFor(claim), error, NO_ANSWER),
  );
}

async function exchangeOrReplaceOrder(claim: Claim, progress?: Progress, mode: 'Exchange' | 'Replacement' = 'Exchange'): Promise<ClaimResult> {
  reportPress(mode, claim);
  progress?.('1/3 - Checking Pincode Availability');
  const check = { ...bodies.pickupCheckBody(claim), req_type: bodies.exchangeType(mode) };
  const obstacle = await pickupObstacle(claim, ReplatingApi.checkPickupAvailabilityNew(check), OOPS);
  if (obstacle) return obstacle;
  try {
    progress?.('2/3 - Creating a return request');
    await fileOnce(claim, mode, () => send(toastFor(claim), ReplatingApi.initiateExchangeAndReplacementReturn(bodies.exchangeBody(claim, mode))));
    reportClaim(mode === 'Exchange' ? 'ExchangeRequest' : 'ReplaceRequest', { orderName: claim.order.name });
    progress?.(`3/3 - Creating ${mode} request`);
    return FILED;
  } catch (error) {
    return showFailure(toastFor(claim), error, OOPS);
  }
}

async function bookCourier(claim: Claim, progress?: Progress): Promise<Booking> {
  progress?.('2/3 - Creating a return request');
  const shipment = await send(toastFor(claim), WarrantyApi.initiateReturn(bodies.warrantyPickupBody(claim)));
  reportClaim('WarrantyClaimed', { orderName: claim.order.name });
  return { awb: shipment?.awb, shiprocket_id: shipment?.shiprocket_id, at: Date.now() };
}

/**
 * After a lost answer, the status of the order's lines tells whether the claim was filed. After a plain refusal they aren't read, as the
 * courier's booking may have changed their status too.
 */
async function createWarrantyReq(claim: Claim, booking: Booking) {
  await keepBooking(claim, { ...booking, mayBeFiled: true });
  try {
    await send(toastFor(claim), WarrantyApi.createWarrantyRequest(bodies.warrantyClaimBody(claim, booking)));
  } catch (error) {
    const mayBeFiled = booking.mayBeFiled || isResultUnknown(error);
    if (!isResultUnknown(error)) await keepBooking(claim, isUndecided(error) ? booking : afterRefusal(booking));
    // Without the status that she has seen, as the courier's booking may have changed it.
    const lines = claim.lines.map(({ order_item_id }) => ({ order_item_id }));
    if (!mayBeFiled || !(await showsInOrder(claim.order.id, lines, /warranty/i))) throw error;
  }
  await keepBooking(claim);
}

/** Also for a repair. */
async function initiateWarranty(claim: Claim, progress?: Progress): Promise<ClaimResult> {
  reportPress('WARRANTY', claim);
  const earlier = await bookingFor(claim);
  const obstacle = !earlier && (await pickupObstacle(claim, WarrantyApi.checkPincodeAvailability(bodies.pickupCheckBody(claim))));
  if (obstacle) return obstacle;
  try {
    const booking = earlier ?? (await bookCourier(claim, progress));
    progress?.('3/3 - Creating warranty request');
    await createWarrantyReq(claim, booking);
    return FILED;
  } catch (error) {
    return showFailure(toastFor(claim), error, OOPS);
  }
}

/** Only checks the pickup, and that no piece was claimed meanwhile. After `possible` the caller continues with `payForReplating`. */
async function initiateReplating(claim: Claim, progress?: Progress): Promise<ClaimResult | { status: 'possible' }> {
  reportPress('REPLATING', claim);
  const obstacle = await pickupObstacle(claim, ReplatingApi.checkPickupAvailabilityNew(bodies.replatingCheckBody(claim)));
  if (obstacle) return obstacle;
  try {
    // The shop refuses a second request only after its payment.
    if (await wasClaimedSince(claim.order.id, claim.lines, /replat/i)) throw new Refusal(EARLIER_PLACED);
  } catch (error) {
    return showFailure(toastFor(claim), error, NO_ANSWER);
  }
  progress?.('2/4 - Creating payment request');
  return { status: 'possible' };
}

/** Refuses a claim without lines. */
const needingLines =
  <Rest extends unknown[], Result>(operation: (claim: Claim, ...rest: Rest) => Promise<Result>) =>
  async (claim: Claim, ...rest: Rest) =>
    claim.lines.length ? operation(claim, ...rest) : showFailure(toastFor(claim), null, CANNOT_SEND);

/** Each function sends its requests one after another, shows a failure and never rejects. */
export const claimRequestService = {
  returnOrder: needingLines(returnOrder),
  exchangeOrReplaceOrder: needingLines(exchangeOrReplaceOrder),
  initiateWarranty: needingLines(initiateWarranty),
  initiateReplating: needingLines(initiateReplating),
};
