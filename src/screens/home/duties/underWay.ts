import { entriesOf, GUEST, payerNow } from '@/features/payments/journal';

/** Who finishes a payment, by how its key begins. The code is fetched only when the journal holds one. */
const FINISHERS: Record<string, () => Promise<() => Promise<void>>> = {
  order: () => import('@/features/checkout/ordersUnderWay').then(({ finishOrders }) => finishOrders),
  'gift card': () => import('@/features/wallet/giftCards').then(({ finishGiftCards }) => finishGiftCards),
  replating: () => import('@/features/claims/replatingPayment').then(({ finishReplatings }) => finishReplatings),
};

/** Delivers what was paid for, and tells of orders that were made, since this device last heard of them. */
export async function finishUnderWay(): Promise<void> {
  const entries = (await Promise.all([...new Set([payerNow(), GUEST])].map((payer) => entriesOf(payer)))).flat();
  for (const [kind, load] of Object.entries(FINISHERS)) {
    if (entries.some(({ key }) => key.startsWith(kind))) await (await load())();
  }
}
