import { OrderApi } from '@/api/orders';
import type { AppliedGiftCard } from '@/records/purchase';

const RETRIES = 3;

/** The local time, as 2025-01-31T09:05:00. */
export const localTime = (now = new Date()): string => new Date(now.getTime() - now.getTimezoneOffset() * 60_000).toISOString().slice(0, 19);

async function redeem({ code, pin, amount }: AppliedGiftCard, BillAmount: number, orderName: string): Promise<void> {
  const charge = { Amount: amount, BillAmount, InvoiceNumber: orderName, order_name: orderName };
  const Notes = JSON.stringify({ VldType: 'GCRDM', ...charge });
  const body = { TransactionId: 1000, CardNumber: code, cardPin: pin, DateAtClient: localTime(), ...charge, Notes } as const;
  // Tries again only after a clear refusal: a request whose answer was lost may have charged the card.
  for (let retries = RETRIES; retries >= 0; retries--) {
    if ((await OrderApi.redeemQwickcilver(body)).data.success === true) return;
  }
}

/** Charges the gift cards of an order that exists. Never rejects. */
export const redeemGiftBalance = (cards: AppliedGiftCard[], billAmount: number, orderName: string) =>
  Promise.allSettled(cards.map((card) => redeem(card, billAmount, orderName)));
