export { GiftCardStep1 } from './giftCard/GiftCardStep1';
export { GiftCardStep2 } from './giftCard/GiftCardStep2';
export { GiftCardStep3 } from './giftCard/GiftCardStep3';
export { WalletRecharge } from './redeem/WalletRecharge';
export { Wallet } from './Wallet';
export { WalletSummary } from './WalletSummary';
