/*
 * Serves the loyalty screens: the shopper's summary, rewards, tasks and scratch cards, and the
 * membership with its picture questions. The handlers read and change the account they are given
 * directly, so scratching a card or clearing a pending membership payment takes effect on the
 * account itself. Pictures for the questions are looked up in the catalogue on each request,
 * because their addresses depend on the origin of the call.
 */
import { productMini, products } from '../catalogue';
import { ok, refuse, type Routes } from '../http';
import { forAccount, isMember, validOrders } from '../shoppers/accounts';
import { coinTasks } from '../shoppers/coinTasks';
import { JACKPOT_GIFT } from '../shoppers/offers';
import { activateMembership } from '../shoppers/payments';
import { grantTask, grantView, loyaltySummary, rewardCatalogue } from '../shoppers/rewards';
import { PROFILE_FIELDS } from '../shoppers/types';

/** A question that is answered by choosing a picture. Each answer has the word by which its picture is found. */
const question = (id: number, q: string, answers: Record<string, string>) => ({ id, q, answers });
/**
 * The words on the right are matched with their capitals against product types and titles, so
 * "Rose Gold" must stay as it is although the label says "Rose gold".
 */
const QUESTIONS = [
  question(1, 'What do you love to wear?', { Rings: 'Ring', Earrings: 'Earring', Necklaces: 'Necklace', Bracelets: 'Bracelet' }),
  question(2, 'Which metal suits you?', { Silver: 'Silver', Gold: 'Golden', 'Rose gold': 'Rose Gold', Oxidised: 'Oxidised' }),
  question(3, 'Who do you shop for?', { Myself: 'Pendant', 'My partner': 'Ring', 'My family': 'Anklet' }),
];

const pictureOf = (word: string, origin: string) => {
  // The first match in catalogue order wins. Capitals matter: "Ring" doesn't match "Earring",
  // which contains only a small "ring". Without a match the first product lends its picture, so
  // the catalogue must not be empty.
  const product = products.find(({ title, productType }) => `${productType} ${title}`.includes(word)) ?? products[0];
  return productMini(product, origin).image_url;
};

export const loyaltyRoutes: Routes = {
  'GET v2/features/loyalty/userLoyaltySummary': forAccount((account) => ok(loyaltySummary(account))),
  // Every account takes part from its first day.
  'GET v2/features/loyalty/activateLoyalty': forAccount(() => ok()),
  'GET v2/features/loyalty/userProperty': forAccount((account) => {
    // Fetched once, so that the total and the counts below cover the same orders.
    const orders = validOrders(account);
    // Counts orders, not pieces: two gold lines in one order add 1, and an order with gold and
    // personalised lines counts for both kinds.
    const holding = (kind: string) => orders.filter(({ lines }) => lines.some((line) => line.jewellery_type === kind)).length;
    // The recharge flag needs a single recharge above 999. Two of 600 don't set it, and neither
    // does one of exactly 999.
    return ok({
      combined_ltv: orders.reduce((sum, order) => sum + order.total_amount, 0),
      order_count: orders.length,
      pos_order_count: 0,
      gold_order_count: holding('gold'),
      px_order_count: holding('personalised'),
      profile_completed: PROFILE_FIELDS.every((field) => account.profile[field]),
      wallet_recharge_above_999: account.cash.some(({ id, amount }) => id.startsWith('recharge ') && amount > 999),
    });
  }),
  'GET v2/features/loyalty/activeRewards': forAccount((_, { origin }) => ok(rewardCatalogue(origin))),
  'GET v2/features/loyalty/userActiveRewards': forAccount((account) =>
    ok(account.grants.filter(({ claimed }) => !claimed).map((grant) => grantView(account, grant))),
  ),
  'GET v2/features/loyalty/activeProduct': forAccount(() => ok(JACKPOT_GIFT.id)),
  'POST v2/features/loyalty/assignTaskReward': forAccount((account, { body }) => {
    const grant = grantTask(account, body.reward_id);
    // If no task was granted, the empty result is itself the answer, without a refusal.
    return ok(grant && grantView(account, grant));
  }),
  'POST v2/features/loyalty/scratchCard': forAccount((account, { body }) => {
    // The app may send the id as a number, hence the conversion. Searching only this account's
    // grants keeps the cards of other shoppers out of reach.
    const grant = account.grants.find(({ id }) => id === String(body.id));
    if (!grant) return refuse('This card is not yours');
    grant.scratched = true;
    return ok();
  }),
  'GET v3/rewards/tasks': forAccount((account) => ok(coinTasks(account))),

  'POST apps/features/tuli/activateTuli': forAccount((account, { body }) =>
    activateMembership(account, body.transaction_id) ? ok(null, 'Welcome to RUVO Ostra') : refuse('We haven’t received this payment'),
  ),
  'GET apps/features/tuli/resetZennoPending': forAccount((account) => {
    // The secondary profile reports this value as last_zenno_initiated, which is null from here
    // on.
    account.membershipPaymentAt = undefined;
    return ok();
  }),
  'GET apps/features/tuli/zennoQuestions': forAccount((_, { origin }) =>
    ok(
      QUESTIONS.map(({ id, q, answers }) => ({
        id,
        q,
        options: Object.entries(answers).map(([name, word]) => ({ name, imageUrl: pictureOf(word, origin) })),
      })),
    ),
  ),
  'POST apps/features/tuli/recordZennoResponse': forAccount((account, { body }) =>
    isMember(account) && body.question ? ok() : refuse('Only members answer these questions'),
  ),
};
