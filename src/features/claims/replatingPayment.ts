/**
 * From the price of a re-plating to its filed request. The request is kept on the device from the moment a gateway opens
 * until the shop has it, so that money once taken leads to the claim, whatever is closed or fails in between.
 */
import { dataOf, isResultUnknown } from '@/api/answers';
import { OrderApi, ReplatingApi, type PaymentTokenRequest } from '@/api/orders';
import { settings } from '@/config/settings';
import { replatingKey } from '@/config/storageKeys';
import { ensureProfile } from '@/shopper/account';
import type { Id, UserProfile } from '@/records';
import { payPendingOrder, type PaymentDetails } from '../payments';
import { tempReplatingPayload } from './bodies';
import { CANNOT_SEND, FAILED, FILED, NO_ANSWER, OOPS, voiceOf, type Claim, type Progress, type Say } from './claim';
import { reportClaim, send, toldFailure } from './claimRequestService';
import { keep, keptUnder, showsInOrder } from './unfiled';

export type ReplatingResult =
  | { status: 'filed' }
  /** No payment began, and the shopper has been told why. */
  | { status: 'failed' }
  /** No money was taken: show `PaymentFailed`. */
  | { status: 'unpaid' }
  /** Paid, or perhaps paid, and not filed; the shopper has been told. `resumeReplating` tries again. */
  | { status: 'owed' };

type Kept = {
  /** The pending order. */
  id: Id;
  orderName?: string;
  body: ReturnType<typeof tempReplatingPayload>;
  isPaid?: boolean;
  /** The gateway has reported the payment, and until then its money may still arrive. */
  awaitedUntil?: number;
};

const OWED = { status: 'owed' } as const;
const PATIENCE_MS = 30 * 60 * 1000;
const AWAITED = 'We are still waiting for your payment. Please check again shortly: you won’t pay twice.';

const underWay = new Map<string, Promise<ReplatingResult | undefined>>();

type Payer = UserProfile & { id: Id };

async function payerNow(): Promise<Payer | undefined> {
  const profile = await ensureProfile();
  return profile?.id ? { ...profile, id: profile.id } : undefined;
}

async function file(key: string, kept: Kept, say: Say, progress?: Progress): Promise<ReplatingResult> {
  progress?.('3/4 - Creating pickup request');
  await keep(key, { ...kept, isPaid: true });
  try {
    await send(say, ReplatingApi.createTempReplating(kept.body));
  } catch (error) {
    if (!(await showsInOrder(kept.body.order_id, kept.body.order_item_ids, /replat/i))) return { ...toldFailure(say, error, OOPS), ...OWED };
  }
  await keep(key, null);
  reportClaim('NewReplatingRequest', { orderName: kept.orderName });
  progress?.('4/4 - Creating Replating Request');
  return FILED;
}

function stillOwed(say: Say, message: string) {
  say(message);
  return OWED;
}

async function settleKept(key: string, say: Say, progress?: Progress): Promise<ReplatingResult | undefined> {
  const kept = await keptUnder<Kept>(key);
  if (!kept) return undefined;
  if (kept.isPaid) return file(key, kept, say, progress);
  const status = await dataOf(OrderApi.getTempOrder(kept.id)).then(
    ({ payment_status }) => payment_status,
    (error: unknown) => (isResultUnknown(error) ? 'unread' : 'failed'),
  );
  if (status === 'processing') return file(key, kept, say, progress);
  if (status === 'unread') return stillOwed(say, NO_ANSWER);
  if (status !== 'failed' && status !== 'cancelled') {
    if (Date.now() < (kept.awaitedUntil ?? 0)) return stillOwed(say, AWAITED);
    OrderApi.cancelTempOrder(kept.id).catch(() => undefined);
  }
  await keep(key, null);
  return undefined;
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

async function pay(key: string, profile: Payer, { claim, price, gateway, details, progress }: ReplatingPayment): Promise<ReplatingResult> {
  const say = voiceOf(claim);
  if (!claim.lines.length || !(Number(price) > 0)) return toldFailure(say, null, CANNOT_SEND);
  const request = { orderName: claim.order.name, body: tempReplatingPayload(claim, profile.id) };
  const result = await payPendingOrder({
    gateway: `${gateway}_app`,
    request: tokenRequest(Number(price), gateway, profile, claim.isFromForm ? '' : settings.fallbackEmail),
    details,
    onStarted(id) {
      keep(key, { ...request, id });
      progress?.('2/4 - Verifying payment');
    },
  });
  if (result.status === 'paid') return file(key, { ...request, id: result.id }, say, progress);
  if (result.status === 'notStarted') return toldFailure(say, null, result.message);
  // A failed payment stays kept too: its pending order is read once more before the next is begun.
  if (result.status !== 'undecided') return { status: 'unpaid' };
  await keep(key, { ...request, id: result.id, awaitedUntil: Date.now() + PATIENCE_MS });
  return stillOwed(say, AWAITED);
}

/** One run for an order at a time: who asks meanwhile gets that run's result. */
function once(key: string, run: () => Promise<ReplatingResult | undefined>) {
  if (!underWay.has(key)) underWay.set(key, run().finally(() => underWay.delete(key)));
  return underWay.get(key)!;
}

/** Files what was paid for earlier. Ask at each opening and before the pickup check; nothing means that nothing is owed. */
export async function resumeReplating(claim: Pick<Claim, 'order' | 'isFromForm'>, progress?: Progress): Promise<ReplatingResult | undefined> {
  const profile = await payerNow();
  if (!profile) return undefined;
  const key = replatingKey(profile.id, claim.order.id);
  return once(key, () => settleKept(key, voiceOf(claim), progress));
}

/** Takes the payment and files the request. It never charges while an earlier payment for the order is open, and never rejects. */
export async function payForReplating(payment: ReplatingPayment): Promise<ReplatingResult> {
  const profile = await payerNow();
  if (!profile) return toldFailure(voiceOf(payment.claim), null, CANNOT_SEND);
  const key = replatingKey(profile.id, payment.claim.order.id);
  const earlier = await resumeReplating(payment.claim, payment.progress);
  return earlier ?? (await once(key, () => pay(key, profile, payment))) ?? FAILED;
}
