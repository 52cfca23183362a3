import { useState } from 'react';
import { holder, useHeld } from '@/utils/holder';
import { NO_CARD, RZP_METHODS, type CardInfo, type GatewayOption, type PaymentDetails } from './options';

/** What is chosen and typed in a payment list. It stands outside React's state, so that a key stroke redraws its field alone. */
export function createPaymentChoice(option: GatewayOption | null = null) {
  const { get, set, subscribe } = holder<PaymentDetails>({ option, upiId: '', cardInfo: NO_CARD });
  const select = (next: GatewayOption | null) => set({ option: next, upiId: null, cardInfo: NO_CARD });
  return {
    get,
    subscribe,
    /** Also forgets what was typed. */
    select,
    setUpiId: (upiId: string) => set({ option: RZP_METHODS.upi, upiId, cardInfo: NO_CARD }),
    setCardInfo: (typed: Partial<CardInfo>) => set({ option: RZP_METHODS.card, upiId: null, cardInfo: { ...get().cardInfo, ...typed } }),
    /** A block of the list was opened: the rows below the blocks lose their mark. */
    onOtherItemSelect() {
      if (get().option === 'cod' || get().option === 'gateway') select(null);
    },
  };
}

export type PaymentChoice = ReturnType<typeof createPaymentChoice>;

/** A host's own choice, which redraws nobody. A handler reads `choice.get()`. */
export function usePaymentChoice(initial: GatewayOption | null = null): PaymentChoice {
  const [choice] = useState(() => createPaymentChoice(initial));
  return choice;
}

export const useChosenOption = (choice: PaymentChoice) => useHeld(choice, ({ option }) => option);
