import { randomInt } from 'node:crypto';

import { rounded } from './ledger';

type Card = { pin: string; balance: number };

/** Gift cards by number; the first ones are for trying. The app knows a card's kind by its first nine digits. */
const cards = new Map<string, Card>([
  ['1007090010001000', { pin: '123456', balance: 1000 }],
  ['1007090020005000', { pin: '123456', balance: 5000 }],
  ['1007090090000250', { pin: '123456', balance: 250 }],
  ['1007090010000000', { pin: '123456', balance: 0 }],
]);

export const listCards = () => [...cards];

export function createCard(amount: number) {
  const number = `100709002${1e6 + randomInt(9e6)}`;
  const pin = String(randomInt(1e6)).padStart(6, '0');
  cards.set(number, { pin, balance: amount });
  return { number, pin };
}

/** The balance of a card. Null for a wrong number or PIN. */
export function cardBalance(number: unknown, pin: unknown): number | null {
  const card = cards.get(String(number));
  return card && card.pin === String(pin) ? card.balance : null;
}

/** Takes an amount from a card. If the balance is too low, it takes nothing and returns false. */
export function payByCard(number: unknown, pin: unknown, amount: number): boolean {
  if (!(amount > 0) || (cardBalance(number, pin) ?? 0) < amount) return false;
  const card = cards.get(String(number))!;
  card.balance = rounded(card.balance - amount);
  return true;
}

export function refundCard(number: string, amount: number) {
  const card = cards.get(number);
  if (card) card.balance = rounded(card.balance + amount);
}
