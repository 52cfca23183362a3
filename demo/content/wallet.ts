import { CASHBACK_PERCENT } from '../shoppers/recharge';

const words = (text: string, fontFamily = 'reg', color = '#1E1F20') => ({ text, color, fontFamily });

/** The offer above the amounts of a wallet recharge: its headline, who gets it, and how much. */
export const WALLET_CASHBACK_TEXTS = [
  [words('Get '), words(`up to ${CASHBACK_PERCENT.member}% back`, 'bold', '#E9718B'), words(' in RUVO Coins')],
  [words('Every recharge', 'demi'), words('Ostra members', 'demi')],
  [words(`${CASHBACK_PERCENT.anyone}%`), words(`${CASHBACK_PERCENT.member}%`)],
];
