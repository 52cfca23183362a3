/** From the price of a re-plating to its filed request. The journal of payments keeps the request until the shop has it. */
import { accepted, isResultUnknown, Refusal } from '@/api/answers';
import { OrderApi, ReplatingApi, type PaymentTokenRequest } from '@/api/orders';
import { settings } from '@/config/settings';
import { ensureProfile } from '@/shopper/account';
import type { Id, UserProfile } from '@/records';
import { entriesOf, finishPurchase, payerNow, payOnce, payPendingOrder, resumePurchase, type PaymentDetails, type PurchaseResult } from '../payments';
import { tempReplatingPayload } from './bodies';
import { CANNOT_SEND, FAILED, FILED, OOPS, PLACED, voiceOf, type Claim, type PaymentOutcome, type Progress, type Say } from './claim';
import { reportClaim, toldFailure } from './claimRequestService';
import { showsInOrder } from './unfiled';

/** "failed": no payment began, and the shopper has been told why. */
export type ReplatingResult = { status: 'filed' | 'failed' } | PaymentOutcome;

type Request = { orderName?: string; body: ReturnType<typeof tempReplatingPayload> };
type Payer = UserProfile & { id: Id };
type Result = PurchaseResult<string | undefined>;

const PREFIX = 'replating ';

const keyOf = (orderId: Id) => `${PREFIX}${orderId}`;

/** Gives the shop's words. */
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

function outcomeOf(result: Result, say: Say): ReplatingResult {
  switch (result.status) {
    case 'delivered':
      say(result.receipt || PLACED, true);
      return FILED;
    case 'owed':
      toldFailure(say, result.error, OOPS);
      return { status: 'owed' };
    case 'undecided':
    case 'underWay':
      return { status: 'awaited' };
    case 'failed':
      return { status: 'unpaid' };
    case 'notStarted':
      return result.isError ? { status: 'unpaid' } : toldFailure(say, null, result.message);
    case 'cancelled':
      return FAILED;
  }
}

const running = new Map<string, Promise<ReplatingResult | undefined>>();

/** One run for an order at a time: who asks meanwhile gets that run's result. Nothing without an account. */
async function once(orderId: Id, say: Say, run: (key: string, payer: Payer) => Promise<Result | undefined>): Promise<ReplatingResult | undefined> {
  const profile = await ensureProfile();
  if (!profile?.id) return undefined;
  const [key, payer] = [keyOf(orderId), { ...profile, id: profile.id }];
  const name = `${payer.id} ${key}`;
  if (!running.has(name)) {
    const result = run(key, payer).then((end) => end && outcomeOf(end, say));
    running.set(name, result.finally(() => running.delete(name)));
  }
  return running.get(name);
}

type Asked = Pick<Claim, 'order' | 'isFromForm'>;

/** Ask at each opening: it files what was paid for earlier, and calls nothing off. Nothing means that no payment is open. */
export const finishReplating = (claim: Asked, progress?: Progress) => once(claim.order.id, voiceOf(claim), (key) => finishPurchase(key, file(progress)));

/** The same before the pickup check of a new one: the shopper may call off a payment that is still open. */
export const resumeReplating = (claim: Asked, progress?: Progress) => once(claim.order.id, voiceOf(claim), (key) => resumePurchase(key, file(progress)));

/** Files all that is paid for, and gives what to tell the shopper. One that fails again waits for the next time. */
export async function finishReplatings(): Promise<string[]> {
  const news: string[] = [];
  for (const { key, thing } of await entriesOf<Request>(payerNow())) {
    if (!key.startsWith(PREFIX) || !thing) continue;
    const tell: Say = (_words, isFiled) => void (isFiled && news.push(`Your replating request for order ${thing.orderName ?? ''} has been placed.`.replace('  ', ' ')));
    await once(thing.body.order_id, tell, () => finishPurchase(key, file()));
  }
  return news;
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
  const say = voiceOf(claim);
  if (!claim.lines.length || !(Number(price) > 0)) return toldFailure(say, null, CANNOT_SEND);
  const result = await once(claim.order.id, say, (key, payer) => {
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
  return result ?? toldFailure(say, null, CANNOT_SEND);
}
