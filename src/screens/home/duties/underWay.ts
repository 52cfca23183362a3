import { entriesOf, GUEST, payerNow } from '@/features/payments/journal';
import { showAlert } from '@/utils/toast';

/** Who finishes a payment, by how its key begins, and gives what to tell the shopper. The code is fetched only when the journal holds one. */
const FINISHERS: Record<string, () => Promise<() => Promise<string[] | void>>> = {
  order: () => import('@/features/checkout/ordersUnderWay').then(({ finishOrders }) => finishOrders),
  'gift card': () => import('@/features/wallet/giftCards').then(({ finishGiftCards }) => finishGiftCards),
  replating: () => import('@/features/claims/replatingPayment').then(({ finishReplatings }) => finishReplatings),
  recharge: () => import('@/features/wallet/recharges').then(({ finishRecharges }) => finishRecharges),
  membership: () => import('@/features/membership/purchase').then(({ finishMembership }) => finishMembership),
};

/** Delivers what was paid for, and tells of orders that were made, since this device last heard of them. */
export async function finishUnderWay(): Promise<void> {
  const entries = (await Promise.all([...new Set([payerNow(), GUEST])].map((payer) => entriesOf(payer)))).flat();
  const news: string[] = [];
  for (const [kind, load] of Object.entries(FINISHERS)) {
    if (entries.some(({ key }) => key.startsWith(kind))) news.push(...((await (await load())()) ?? []));
  }
  // In one message: a second would take the first one's place.
  if (news.length) showAlert(news.join('\n'), true);
}
