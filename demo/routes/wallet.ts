/*
 * Answers requests about a shopper's wallet and about gift cards. The wallet consists of two
 * ledgers, `cash` and `coins`, with separate statements but one common balance. Recharges and
 * bought gift cards first need a payment, which `buyWith` finds by its transaction id, and the
 * amounts come from that payment, not from the request. Redeeming a card works the other way
 * round: the card is charged first, then `cash` is credited.
 */
import { randomUUID } from 'node:crypto';

import { ok, refuse, type Call, type Routes } from '../http';
import { forAccount, isMember } from '../shoppers/accounts';
import { emailIn, phoneIn } from '../shoppers/contacts';
import { cardBalance, createCard, payByCard } from '../shoppers/giftCards';
import { balance, credit, expiringSoon, statement } from '../shoppers/ledger';
import { returnMembershipPrice } from '../shoppers/membership';
import { sendMessage } from '../shoppers/messages';
import { dayText } from '../shoppers/orders';
import { buyWith } from '../shoppers/payments';
import { cashback, creditCashback, creditRecharge } from '../shoppers/recharge';
import { claimCoins } from '../shoppers/rewards';
import type { Account } from '../shoppers/types';

const WRONG_CARD = 'Invalid card number or PIN';

/**
 * The app sends this request for several things: the money of a recharge, the coins on top of it, the coins of a reward,
 * and the cashback of a membership. Each is booked once, and the shop calculates the amount itself.
 */
function recharge(account: Account, { body }: Call) {
  // The order of the cases matters: a reward and the membership cashback are handled without a
  // transaction id, so they must return before the payment is looked up.
  if (body.reward_usage_id) {
    // Looked up only to give a repeated claim its own message. `claimCoins` decides about all
    // other claims. The id is compared as text, since the request may send a number.
    const isClaimed = account.grants.some(({ id, claimed }) => claimed && id === String(body.reward_usage_id));
    if (isClaimed) return refuse('You have already claimed this reward');
    return claimCoins(account, body.reward_usage_id) ? ok(null, 'Coins added to your wallet') : refuse('This reward can’t be claimed');
  }
  if (body.zennoSetup === true) {
    if (!isMember(account)) return refuse('Only members get this cashback');
    returnMembershipPrice(account);
    return ok(null, 'Cashback added to your wallet');
  }
  // The payment may be recorded for the wallet or without a stated purpose, so both are tried, the
  // wallet first.
  const payment = buyWith(account, body.transaction_id, 'wallet', 'recharge') ?? buyWith(account, body.transaction_id, 'unspecified', 'recharge');
  if (!payment) return refuse('We haven’t received this payment');
  if (body.isTuliSpecial === true) {
    creditCashback(account, payment);
    return ok(null, 'Coins added to your wallet');
  }
  creditRecharge(account, payment);
  return ok(null, `₹${payment.amount} added to your wallet`);
}

/** A paid gift card goes to its recipient, once. */
function giveCard(account: Account, { body }: Call) {
  // Checked before the payment, so that a request without a usable recipient never gets as far as
  // `buyWith`.
  const recipient = phoneIn(body.phoneNumber) || emailIn(body.email);
  if (!recipient) return refuse('Please tell us where to send the card');
  // The card is created inside the callback, with the amount that was paid. Its number and PIN go
  // only into the message to the recipient; the buyer's answer doesn't contain them.
  const payment = buyWith(account, body.transaction_id, 'unspecified', 'gift card', ({ amount }) => {
    const { number, pin } = createCard(amount);
    sendMessage(recipient, `${body.firstName}, you have a RUVO gift card of ₹${amount}: number ${number}, PIN ${pin}`);
  });
  return payment ? ok(null, 'Your gift card is on its way') : refuse('We haven’t received this payment');
}

/**
 * The balance is rounded to two decimals, because sums of fractions aren't exact: 0.1 + 0.2 would
 * otherwise show as 0.30000000000000004.
 */
export const walletRoutes: Routes = {
  'GET apps/users/getWalletBalance': forAccount((account) =>
    ok({ wallet_balance: Math.round((balance(account.cash) + balance(account.coins)) * 100) / 100 }),
  ),
  'GET apps/features/wallet/primaryWalletTransactions': forAccount((account, { query }) => ok(statement(account.cash, query.page))),
  'GET apps/features/wallet/promotionalWalletTransactions': forAccount((account, { query }) => ok(statement(account.coins, query.page))),
  'GET apps/features/wallet/aboutToExpire': forAccount((account) => {
    const soon = expiringSoon(account.coins);
    return ok(soon ? { amount: soon.amount, expiry_date: dayText(soon.at) } : {});
  }),
  'POST v2/features/wallet/walletRecharge1': forAccount(recharge),
  'GET v2/features/wallet/walletRechargeReset': forAccount((account) => {
    account.walletPayment = undefined;
    return ok();
  }),
  // Converts wallets of an earlier version, of which this shop has none.
  'GET v2/features/wallet/resetWallet': forAccount(() => ok()),
  'POST v2/features/zenno/promoCashbackCalc': ({ body }) => {
    // An unreadable amount counts as 0. When there are no coins to promise, the answer is an empty
    // list instead of a text about 0 coins.
    const coins = cashback(Number(body.amount) || 0, body.is_zenno === true);
    return ok(
      coins
        ? [
            { text: 'You get ', style: { color: '#1E1F20' } },
            { text: `${coins} RUVO Coins`, style: { color: '#0D9D60' } },
            { text: ' on top', style: { color: '#1E1F20' } },
          ]
        : [],
    );
  },

  'POST apps/features/wallet/checkGiftBalance': forAccount((_, { body }) => {
    // `null` means a wrong number or PIN, while 0 is the balance of an empty card. A plain truth
    // test would confuse the two.
    const amount = cardBalance(body.cardNumber, body.cardPin);
    return amount === null ? refuse(WRONG_CARD) : ok({ balance: amount });
  }),
  'POST apps/features/wallet/redeemGift': forAccount((account, { body }) => {
    const amount = Number(body.amount);
    if (cardBalance(body.cardNumber, body.cardPin) === null) return refuse(WRONG_CARD);
    // The card must be charged before the wallet is credited. If the charge fails, the shopper
    // gets the refusal and `cash` stays as it was.
    if (!payByCard(body.cardNumber, body.cardPin, amount)) return refuse('The card doesn’t hold that much');
    // The new random id keeps several redemptions from the same card apart in the ledger.
    credit(account.cash, amount, { id: `gift card ${randomUUID()}`, title: 'Gift card redeemed' });
    return ok(null, `₹${amount} added to your wallet`);
  }),
  'POST apps/features/wallet/createNewCard': forAccount(giveCard),
  'POST v3/tools/qwikcilver/balanceEnquiry': ({ body }) => {
    // Unlike `checkGiftBalance`, this route reports a wrong card within a successful answer, so
    // the caller has to read `ResponseMessage`. Note the capital in `CardNumber`, but not in
    // `cardPin`.
    const amount = cardBalance(body.CardNumber, body.cardPin);
    return ok(amount === null ? { ResponseMessage: WRONG_CARD, Amount: 0 } : { ResponseMessage: 'Transaction successful.', Amount: amount });
  },
};
