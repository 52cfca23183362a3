/** Takes the payment for a re-plating and files the request. The payment journal keeps the request until the shop has it. */
import { accepted, isResultUnknown, Refusal } from '@/api/answers';
import { ReplatingApi, type PaymentTokenRequest } from '@/api/orders';
import { settings } from '@/config/settings';
import type { Id, UserProfile } from '@/records';
import { ensureProfile } from '@/shopper/account';
import { entriesOf, finishPurchase, payerNow, payOnce, payPendingOrder, resumePurchase, type PaymentDetails, type PurchaseResult } from '../payments';
import { tempReplatingPayload } from './bodies';
import { CANNOT_SEND, FAILED, FILED, OOPS, PLACED, toastFor, type Claim, type PaymentOutcome, type Progress, type Toast } from './claim';
import { reportClaim, showFailure } from './claimRequestService';
import { showsInOrder } from './unfiled';

/** `failed`: no payment was started, and the reason was shown. */
export type ReplatingResult = { status: 'filed' | 'failed' } | PaymentOutcome;

type Request = { orderName?: string; body: ReturnType<typeof tempReplatingPayload> };
type Payer = UserProfile & { id: Id };
type Result = PurchaseResult<string | undefined>;

const PREFIX = 'replating ';

const keyOf = (orderId: Id) => `${PREFIX}${orderId}`;

/** Files the request and returns the shop's message. */
const file = (progress?: Progress) => async (_payment: Id, isRepeat: boolean, request?: Request) => {
  if (!request) throw new Refusal();
  const { orderName, body } = request;
  progress?.('3/4 - Creating pickup request');
  const { message } = await accepted(ReplatingApi.createTempReplating(body)).catch(async (error: unknown) => {
    const mayBeFiled = isRepeat || isResultUnknown(error);
    if (!mayBeFiled || !(await showsInOrder(body.order_id, body.order_item_ids, /replat/i))) throw error;
    return { message: undefined };
  });
  reportClaim('NewReplatingRequest', { orderName });
  progress?.('4/4 - Creating Replating Request');
  return message;
};

function outcomeOf(result: Result, toast: Toast): ReplatingResult {
  switch (result.status) {
    case 'delivered':
      toast(result.receipt || PLACED, true);
      return FILED;
    case 'owed':
      showFailure(toast, result.error, OOPS);
      return { status: 'owed' };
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

const running = new Map<string, Promise<ReplatingResult | undefined>>();

/** One run per order at a time: a second call gets the result of the first. Undefined without an account. */
async function runOnce(
  orderId: Id,
  toast: Toast,
  run: (key: string, payer: Payer) => Promise<Result | undefined>,
): Promise<ReplatingResult | undefined> {
  const profile = await ensureProfile();
  if (!profile?.id) return undefined;
  const [key, payer] = [keyOf(orderId), { ...profile, id: profile.id }];
  const name = `${payer.id} ${key}`;
  if (!running.has(name)) {
    const result = run(key, payer).then((end) => end && outcomeOf(end, toast));
    running.set(
      name,
      result.finally(() => running.delete(name)),
    );
  }
  return running.get(name);
}

type ClaimRef = Pick<Claim, 'order' | 'isFromForm'>;

/** Call this whenever a sheet or form opens. It files what was paid for earlier and cancels no payment. Undefined when there is none. */
export const finishReplating = (claim: ClaimRef, progress?: Progress) =>
  runOnce(claim.order.id, toastFor(claim), (key) => finishPurchase(key, file(progress)));

/** The same before the pickup check of a new request: if an earlier payment is still open, the shopper may cancel it. */
export const resumeReplating = (claim: ClaimRef, progress?: Progress) =>
  runOnce(claim.order.id, toastFor(claim), (key) => resumePurchase(key, file(progress)));

/** Files all requests that are paid for, and returns the messages to show. One that fails is tried again next time. */
export async function finishReplatings(): Promise<string[]> {
  const messages: string[] = [];
  for (const { key, thing } of await entriesOf<Request>(payerNow())) {
    if (!key.startsWith(PREFIX) || !thing) continue;
    const collect: Toast = (_message, isFiled) =>
      void (isFiled && messages.push(`Your replating request for order ${thing.orderName ?? ''} has been placed.`.replace('  ', ' ')));
    await runOnce(thing.body.order_id, collect, () => finishPurchase(key, file()));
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

/** Takes the payment and files the request. It never charges while an earlier payment for the order is open, and never rejects. */
export async function payForReplating({ claim, price, gateway, details, progress }: ReplatingPayment): Promise<ReplatingResult> {
  const toast = toastFor(claim);
  if (!claim.lines.length || !(Number(price) > 0)) return showFailure(toast, null, CANNOT_SEND);
  const result = await runOnce(claim.order.id, toast, (key, payer) => {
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
    return payOnce(key, pay, file(progress), { orderName: claim.order.name, body: tempReplatingPayload(claim, payer.id) });
  });
  return result ?? showFailure(toast, null, CANNOT_SEND);
}
