import { entriesOf, GUEST, payerNow } from '@/features/payments/journal';
import { ensureProfile } from '@/shopper/account';
import { showAlert } from '@/utils/toast';

/** The functions that finish a payment, by how its key in the journal begins. They return messages for the shopper. Their code is loaded only when needed. */
const FINISHERS: Record<string, () => Promise<() => Promise<string[] | void>>> = {
  order: () => import('@/features/checkout/finishOrders').then(({ finishOrders }) => finishOrders),
  'gift card': () => import('@/features/wallet/giftCards').then(({ finishGiftCards }) => finishGiftCards),
  replating: () => import('@/features/claims/replatingPayment').then(({ finishReplatings }) => finishReplatings),
  recharge: () => import('@/features/wallet/recharges').then(({ finishRecharges }) => finishRecharges),
  membership: () => import('@/features/membership/purchase').then(({ finishMembership }) => finishMembership),
};

/** Finishes the payments whose end this device doesn't know: what was paid for is delivered, and the shopper learns of orders that were placed. */
export async function finishUnderWay(): Promise<void> {
  // Until her profile is there, her entries can't be told from a guest's.
  await ensureProfile();
  const entries = (await Promise.all([...new Set([payerNow(), GUEST])].map((payer) => entriesOf(payer)))).flat();
  const messages: string[] = [];
  for (const [kind, load] of Object.entries(FINISHERS)) {
    if (entries.some(({ key }) => key.startsWith(kind))) messages.push(...((await (await load())()) ?? []));
  }
  // All in one toast, as a second one would replace the first.
  if (messages.length) showAlert(messages.join('\n'), true);
}
