import { useState } from 'react';
import { Keyboard } from 'react-native';
import { TRY_AGAIN } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { useAction } from '@/components/async';
import { useStatics } from '@/config/homeStatics';
import type { CartItem } from '@/records';
import type { AppliedGiftCard } from '@/records/purchase';
import { showNativeAlert } from '@/utils/toast';
import { calculateMaxRedeemable, categoryOf } from './giftCardRules';

export const NUMBER_LENGTH = 16;
export const PIN_LENGTH = 6;

export type GiftCardCart = {
  appliedCards: AppliedGiftCard[];
  /** The selected lines. */
  cart: CartItem[];
  /** What is still to be paid, without the shipping. */
  maxRedeemable: number;
  onApply: (card: AppliedGiftCard) => void;
};

/** What is wrong with the typed card. All in one message, as a second toast would replace the first. */
export function faultOf(code: string, pin: string, applied: AppliedGiftCard[]): string {
  if (applied.some((card) => card.code === code)) return 'Code Already Applied';
  const faults = [
    pin.length !== PIN_LENGTH && 'Please enter valid Gift Card Pin',
    code.length !== NUMBER_LENGTH && 'Please enter valid Gift Card Number',
  ];
  return faults.filter(Boolean).join('\n');
}

const utcTime = () => new Date().toISOString().slice(0, 19);

/** The card's balance, or a message saying why it is unknown. */
export async function fetchBalance(
  CardNumber: string,
  cardPin: string,
  DateAtClient = utcTime(),
  unknown = 'Invalid Gift Card. Please try again',
): Promise<number | string> {
  const { data: answer } = await OrderApi.checkQwickcilverBalance({ TransactionId: 1001, CardNumber, cardPin, DateAtClient });
  const { ResponseMessage, Amount } = answer.data ?? {};
  if (ResponseMessage !== 'Transaction successful.') return ResponseMessage || unknown;
  return typeof Amount === 'number' ? Amount : 'Something went wrong. Please try again';
}

/** Applies a gift card: the shopper types its number and PIN, and then how much of its balance to use. */
export function useGiftCardEntry({ appliedCards, cart, maxRedeemable, onApply }: GiftCardCart) {
  const config = useStatics().gift_card_config;
  const [code, setCode] = useState('');
  const [pin, setPin] = useState('');
  const [wantsAnother, setWantsAnother] = useState(false);
  /** The card whose balance was loaded. What is typed afterwards doesn't change it. */
  const [pending, setPending] = useState<AppliedGiftCard>({ code: '', pin: '', amount: 0 });
  const [isAskingAmount, setAskingAmount] = useState(false);

  const checkGiftBalance = useAction(
    async () => {
      const balance = faultOf(code, pin, appliedCards) || (await fetchBalance(code, pin));
      if (typeof balance === 'string') return showNativeAlert(balance);
      if (!categoryOf(code, config)) showNativeAlert('Invalid Gift Card!');
      Keyboard.dismiss();
      setPending({ code, pin, amount: balance });
      setAskingAmount(true);
    },
    () => showNativeAlert(TRY_AGAIN),
  );

  const onRedeem = (amount: number) => {
    setAskingAmount(false);
    setCode('');
    setPin('');
    setWantsAnother(false);
    onApply({ ...pending, amount });
  };

  return {
    code,
    pin,
    setCode,
    setPin,
    checkGiftBalance,
    showsForm: wantsAnother || !appliedCards.length,
    showForm: () => setWantsAnother(true),
    amountSheet: {
      visible: isAskingAmount,
      onClose: () => setAskingAmount(false),
      onRedeem,
      amount: pending.amount,
      maxAmount: calculateMaxRedeemable(pending.code, cart, maxRedeemable, config),
      initialMaxAmount: maxRedeemable,
    },
  };
}
