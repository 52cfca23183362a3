import { useState } from 'react';
import { holder, useHeld } from '@/utils/holder';
import { NO_CARD, RZP_METHODS, type CardInfo, type GatewayOption, type PaymentDetails } from './options';

/** What is chosen and typed in a payment list. It is kept outside React's state, so that a keystroke renders only its own field. */
export function createPaymentChoice(option: GatewayOption | null = null) {
  const { get, set, subscribe } = holder<PaymentDetails>({ option, upiId: '', cardInfo: NO_CARD });
  const select = (next: GatewayOption | null) => set({ option: next, upiId: null, cardInfo: NO_CARD });
  return {
    get,
    subscribe,
    /** Also clears what was typed. */
    select,
    setUpiId: (upiId: string) => set({ option: RZP_METHODS.upi, upiId, cardInfo: NO_CARD }),
    setCardInfo: (typed: Partial<CardInfo>) => set({ option: RZP_METHODS.card, upiId: null, cardInfo: { ...get().cardInfo, ...typed } }),
    /** Called when a block of the list opens. Deselects the rows below the blocks. */
    onOtherItemSelect() {
      if (get().option === 'cod' || get().option === 'gateway') select(null);
    },
  };
}

export type PaymentChoice = ReturnType<typeof createPaymentChoice>;

/** The choice of one payment list. A change doesn't render the caller again, and its handlers read `choice.get()`. */
export function usePaymentChoice(initial: GatewayOption | null = null): PaymentChoice {
  const [choice] = useState(() => createPaymentChoice(initial));
  return choice;
}

export const useChosenOption = (choice: PaymentChoice) => useHeld(choice, ({ option }) => option);
