/** Takes the payment for a re-plating and files the request. The payment journal keeps the request until the shop has it. */
import { accepted, isResultUnknown, Refusal } from '@/api/answers';
import { ReplatingApi, type PaymentTokenRequest } from '@/api/orders';
import { settings } from '@/config/settings';
import type { Id, UserProfile } from '@/records';
import { ensureProfile } from '@/shopper/account';
import { isAmong, isSameId } from '@/utils/ids';
import { changedOrder } from '../orders/changedOrder';
import { entriesOf, finishPurchase, payerNow, payOnce, payPendingOrder, resumePurchase, type PaymentDetails, type PurchaseResult } from '../payments';
import { tempReplatingPayload } from './bodies';
import {
  CANNOT_SEND,
  FAILED,
  OOPS,
  PLACED,
  toastFor,
  type Claim,
  type ClaimLine,
  type ClaimResult,
  type PaymentOutcome,
  type Progress,
  type Toast,
} from './claim';
import { reportClaim, showFailure } from './claimRequestService';
import { showsInOrder } from './unfiled';

/** `failed`: no payment was started, and the reason was shown. */
export type ReplatingResult = Exclude<ClaimResult, { status: 'refused' }> | PaymentOutcome;

type Request = { orderName?: string; body: ReturnType<typeof tempReplatingPayload> };
type Payer = UserProfile & { id: Id };
type Result = PurchaseResult<{ message?: string; lines: ClaimLine[] }>;

type ClaimRef = Pick<Claim, 'order' | 'lines' | 'isFromForm'>;

const PREFIX = 'replating ';

type Pieces = { orderId: Id; itemIds: Id[] };

const piecesOf = ({ order, lines }: ClaimRef): Pieces => ({ orderId: order.id, itemIds: lines.map(({ order_item_id }) => order_item_id) });

const shareOne = (one: Pieces, other: Pieces) => isSameId(one.orderId, other.orderId) && one.itemIds.some((id) => isAmong(id, other.itemIds));

/** Files the request. Returns the shop's message and what was filed. */
const file = (progress?: Progress) => async (_payment: Id, isRepeat: boolean, request?: Request) => {
  if (!request) throw new Refusal();
  const { orderName, body } = request;
  const lines = body.data.line_items;
  progress?.('3/4 - Creating pickup request');
  const { message } = await accepted(ReplatingApi.createTempReplating(body)).catch(async (error: unknown) => {
    const mayBeFiled = isRepeat || isResultUnknown(error);
    if (!mayBeFiled || !(await showsInOrder(body.order_id, lines, /replat/i))) throw error;
    return { message: undefined };
  });
  reportClaim('NewReplatingRequest', { orderName });
  progress?.('4/4 - Creating Replating Request');
  return { message, lines };
};

function outcomeOf(result: Result, toast: Toast): ReplatingResult {
  switch (result.status) {
    case 'delivered':
      toast(result.receipt.message || PLACED, true);
      return { status: 'filed', lines: result.receipt.lines };
    case 'owed':
      return { ...showFailure(toast, result.error, OOPS), status: 'owed' };
    case 'undecided':
    case 'underWay':
      return { status: 'awaited' };
    case 'failed':
      return { status: 'unpaid' };
    case 'notStarted':
      return result.isError ? { status: 'unpaid' } : showFailure(toast, null, result.message);
    case 'cancelled':
      return FAILED;
  }
}

type Run = { payer: Id; pieces: Pieces; result: Promise<ReplatingResult | undefined> };

const running = new Set<Run>();

/** One run at a time for each piece: a second call that shares a piece gets the result of the first. Undefined without an account. */
async function runOnce(claim: ClaimRef, toast: Toast, run: (payer: Payer) => Promise<Result | undefined>): Promise<ReplatingResult | undefined> {
  const profile = await ensureProfile();
  if (!profile?.id) return undefined;
  const payer = { ...profile, id: profile.id };
  const pieces = piecesOf(claim);
  const earlier = [...running].find((other) => isSameId(other.payer, payer.id) && shareOne(other.pieces, pieces));
  if (earlier) return earlier.result;
  const result = run(payer).then((end) => end && outcomeOf(end, toast));
  const own = { payer: payer.id, pieces, result };
  running.add(own);
  return result.finally(() => running.delete(own));
}

/** Goes through the earlier payments for any of these pieces, and ends at one that was paid, which it files, or is still open. */
async function settle(claim: ClaimRef, by: typeof finishPurchase, progress?: Progress): Promise<Result | undefined> {
  const keys = (await entriesOf<Request>(payerNow())).flatMap(({ key, thing }) => {
    if (!key.startsWith(PREFIX) || !thing) return [];
    const { order_id: orderId, order_item_ids: itemIds } = thing.body;
    return shareOne({ orderId, itemIds }, piecesOf(claim)) ? key : [];
  });
  for (const key of new Set(keys)) {
    const result = await by(key, file(progress));
    if (result) return result;
  }
  return undefined;
}

/** Call this whenever a sheet or form opens. It files what was paid for earlier and cancels no payment. Undefined when there is none. */
export const finishReplating = (claim: ClaimRef, progress?: Progress) =>
  runOnce(claim, toastFor(claim), () => settle(claim, finishPurchase, progress));

/** Like `finishReplating`, before the pickup check of a new request: if an earlier payment is still open, the shopper may cancel it. */
export const resumeReplating = (claim: ClaimRef, progress?: Progress) =>
  runOnce(claim, toastFor(claim), () => settle(claim, resumePurchase, progress));

/** Files all requests that are paid for, and returns the messages to show. One that fails is tried again next time. */
export async function finishReplatings(): Promise<string[]> {
  const messages: string[] = [];
  for (const { key, thing } of await entriesOf<Request>(payerNow())) {
    if (!key.startsWith(PREFIX) || !thing) continue;
    const { order_id: id, data } = thing.body;
    const collect: Toast = (_message, isFiled) => {
      if (!isFiled) return;
      messages.push(`Your replating request for order ${thing.orderName ?? ''} has been placed.`.replace('  ', ' '));
      changedOrder.set({ id });
    };
    const claim = { order: { id }, lines: data.line_items };
    await runOnce(claim, collect, () => finishPurchase(key, file()));
  }
  return messages;
}

export type ReplatingPayment = {
  claim: Claim;
  /** In rupees, for the whole request. */
  price?: number;
  gateway: 'cashfree' | 'razorpay';
  /** Without them the shopper chooses how to pay at the gateway. */
  details?: PaymentDetails;
  progress?: Progress;
};

function tokenRequest(price: number, gateway: ReplatingPayment['gateway'], profile: Payer, noEmail: string): PaymentTokenRequest {
  const amount = gateway === 'cashfree' ? price.toFixed(2) : Math.trunc(price) * 100;
  return {
    amount,
    order_amount: amount,
    amount_in_cents: Math.round(price * 100),
    transaction_type: 'replating',
    customer_id: profile.id,
    customer_name: profile.first_name ?? '',
    customer_phone: profile.phone ?? '',
    customer_email: profile.email ?? noEmail,
  };
}

/** Takes the payment and files the request. It never charges while an earlier payment for one of the pieces is open, and never rejects. */
export async function payForReplating({ claim, price, gateway, details, progress }: ReplatingPayment): Promise<ReplatingResult> {
  const toast = toastFor(claim);
  if (!claim.lines.length || !(Number(price) > 0)) return showFailure(toast, null, CANNOT_SEND);
  const result = await runOnce(claim, toast, async (payer) => {
    const earlier = await settle(claim, resumePurchase, progress);
    if (earlier) return earlier;
    const pay = (onStarted: (id: Id) => Promise<void>) =>
      payPendingOrder({
        gateway: `${gateway}_app`,
        request: tokenRequest(Number(price), gateway, payer, claim.isFromForm ? '' : settings.fallbackEmail),
        details,
        onStarted(id) {
          progress?.('2/4 - Verifying payment');
          return onStarted(id);
        },
      });
    const { orderId, itemIds } = piecesOf(claim);
    const key = `${PREFIX}${orderId} ${itemIds.join()}`;
    return payOnce(key, pay, file(progress), { orderName: claim.order.name, body: tempReplatingPayload(claim, payer.id) });
  });
  return result ?? showFailure(toast, null, CANNOT_SEND);
}
