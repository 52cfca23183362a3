import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { accepted, Refusal } from '@/api/answers';
import type { ApiAnswer } from '@/api/client';
import { OrderApi, ReplatingApi, WarrantyApi } from '@/api/orders';
import type { Id } from '@/store/models';
import { showNativeAlert } from '@/utils/toast';
import * as bodies from './bodies';
import { CANNOT_SEND, FAILED, FILED, NO_ANSWER, OOPS, type Claim, type ClaimResult, type Progress } from './claim';

const SOMETHING_WRONG = 'Something went wrong';

export const reportClaim = (name: string, values: Record<string, unknown>) => void sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], name, values);

const reportPress = (kind: string, { order, isFromForm }: Claim) =>
  isFromForm || reportClaim(`${kind}_CLAIM_BUTTON`, { order_id: order.id, order_name: order.name });

/** Tells the shop's words, or `otherwise` when it had none. */
export function toldFailure(error: unknown, otherwise: string) {
  showNativeAlert(error instanceof Refusal ? error.message || SOMETHING_WRONG : otherwise);
  return FAILED;
}

/** Nothing when the courier can come. */
const pickupObstacle = (check: Promise<ApiAnswer<unknown>>, unanswered = NO_ANSWER): Promise<ClaimResult | undefined> =>
  accepted(check).then(
    () => undefined,
    (error: unknown) => (error instanceof Refusal ? { status: 'refused', message: error.message || SOMETHING_WRONG } : toldFailure(error, unanswered)),
  );

/** Rejects unless the shop takes the request; what it says on taking it is shown. */
export async function send<Data>(request: Promise<ApiAnswer<Data>>, otherwise?: string) {
  const { message, data } = await accepted(request);
  if (message || otherwise) showNativeAlert(message || otherwise);
  return data;
}

async function returnOrder(claim: Claim): Promise<ClaimResult> {
  reportPress('RETURN', claim);
  const request = OrderApi.initiateReturn(bodies.returnBody(claim)).then((answer) => {
    reportClaim('return_order', { order_id: claim.order.id });
    return answer;
  });
  return send(request, 'Your return request has been processed successfully').then(
    () => FILED,
    (error: unknown) => toldFailure(error, NO_ANSWER),
  );
}

async function exchangeOrReplaceOrder(claim: Claim, progress?: Progress, mode: 'Exchange' | 'Replacement' = 'Exchange'): Promise<ClaimResult> {
  reportPress(mode, claim);
  progress?.('1/3 - Checking Pincode Availability');
  const check = { ...bodies.pickupCheckBody(claim), req_type: bodies.exchangeType(mode) };
  const obstacle = await pickupObstacle(ReplatingApi.checkPickupAvailabilityNew(check), OOPS);
  if (obstacle) return obstacle;
  try {
    progress?.('2/3 - Creating a return request');
    await send(ReplatingApi.initiateExchangeAndReplacementReturn(bodies.exchangeBody(claim, mode)));
    reportClaim(mode === 'Exchange' ? 'ExchangeRequest' : 'ReplaceRequest', { orderName: claim.order.name });
    progress?.(`3/3 - Creating ${mode} request`);
    return FILED;
  } catch (error) {
    return toldFailure(error, OOPS);
  }
}

/** Couriers that are booked for a warranty claim not yet filed: another try must not book a second. */
const booked = new Map<string, { awb?: string; shiprocket_id?: Id }>();

const parcelOf = ({ order, lines, pickup, delivery }: Claim) =>
  JSON.stringify([order.id, lines.map(({ order_item_id }) => order_item_id), pickup?.id ?? pickup, delivery?.id ?? delivery]);

/** Also files a repair. */
async function initiateWarranty(claim: Claim, progress?: Progress): Promise<ClaimResult> {
  reportPress('WARRANTY', claim);
  const parcel = parcelOf(claim);
  const obstacle = !booked.has(parcel) && (await pickupObstacle(WarrantyApi.checkPincodeAvailability(bodies.pickupCheckBody(claim))));
  if (obstacle) return obstacle;
  try {
    if (!booked.has(parcel)) {
      progress?.('2/3 - Creating a return request');
      booked.set(parcel, (await send(WarrantyApi.initiateReturn(bodies.warrantyPickupBody(claim)))) ?? {});
      reportClaim('WarrantyClaimed', { orderName: claim.order.name });
    }
    progress?.('3/3 - Creating warranty request');
    await send(WarrantyApi.createWarrantyRequest(bodies.warrantyClaimBody(claim, booked.get(parcel) ?? {})));
    booked.delete(parcel);
    return FILED;
  } catch (error) {
    return toldFailure(error, OOPS);
  }
}

/** Only the pickup check: `payForReplating` goes on from "possible". */
async function initiateReplating(claim: Claim, progress?: Progress): Promise<ClaimResult | { status: 'possible' }> {
  reportPress('REPLATING', claim);
  const obstacle = await pickupObstacle(ReplatingApi.checkPickupAvailabilityNew(bodies.replatingCheckBody(claim)));
  if (!obstacle) progress?.('2/4 - Creating payment request');
  return obstacle ?? { status: 'possible' };
}

/** A claim on nothing is never sent. */
const needingLines =
  <Rest extends unknown[], Result>(operation: (claim: Claim, ...rest: Rest) => Promise<Result>) =>
  async (claim: Claim, ...rest: Rest) =>
    claim.lines.length ? operation(claim, ...rest) : toldFailure(null, CANNOT_SEND);

/** Each operation sends its requests one after another, tells the shopper of a failure and never rejects. */
export const claimRequestService = {
  returnOrder: needingLines(returnOrder),
  exchangeOrReplaceOrder: needingLines(exchangeOrReplaceOrder),
  initiateWarranty: needingLines(initiateWarranty),
  initiateReplating: needingLines(initiateReplating),
};
