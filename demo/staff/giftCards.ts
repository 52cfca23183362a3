/*
 * Lists the gift cards with their balances and lets staff create one. The table asks listCards
 * anew each time it is built, so no copy is kept here.
 */
import { ok, refuse } from '../http';
import { createCard, listCards } from '../shoppers/giftCards';
import { rupees } from '../wording';
import type { Panel } from './panel';

export const giftCardsPanel: Panel = {
  title: 'Gift cards',
  note: 'The first nine digits say what a card pays for: 100709001 silver, 100709002 also diamonds, 100709009 silver and no coupon beside it.',
  table: { columns: ['Number', 'PIN', 'Balance'], rows: () => listCards().map(([number, { pin, balance }]) => [number, pin, rupees(balance)]) },
  actions: {
    issue: {
      button: 'Issue a card',
      fields: [{ name: 'amount', label: 'Rupees' }],
      run({ amount }) {
        // Admits 1 to 999999 without sign, decimals or leading zero, so Number below can't give
        // NaN or 0: "007" and "1000000" are refused.
        if (!/^[1-9]\d{0,5}$/.test(amount)) return refuse('The amount is a whole number of rupees');
        const card = createCard(Number(amount));
        return ok(card, `Card ${card.number} is ready`);
      },
    },
  },
};
