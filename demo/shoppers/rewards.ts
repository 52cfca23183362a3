/*
 * Defines the rewards for tasks, order counts and money spent, grants them to accounts and turns
 * grants into coins, coupons or gifts. The three tables are flattened into REWARDS. A grant stores
 * only the reward's id, and its prize is looked up there each time it is needed. Coins are paid
 * out here, which sets the grant's claimed flag. Coupons and gifts are returned together with
 * their grant, since nothing here sets the flag for them.
 */
import { randomBytes, randomUUID } from 'node:crypto';

import type { LoyaltyReward, UserReward } from '../../src/records/rewards';
import type { Product } from '../catalogue';
import { collection } from '../catalogue/collections';
import { ordinal, rupees } from '../wording';
import { validOrders } from './accounts';
import { BOX_COUPON, COUPONS, type Coupon } from './coupons';
import { credit, rounded } from './ledger';
import { JACKPOT_GIFT } from './offers';
import { PROFILE_FIELDS, type Account, type Grant } from './types';

const DAY = 24 * 60 * 60 * 1000;
const COINS_LIVE = 180 * DAY;
const STAGE_WAIT = 30 * DAY;

/**
 * The key that is present tells the kinds apart, so a prize must have exactly one of them.
 */
type Prize = { coins: number } | { coupon: Omit<Coupon, 'name'> } | { gift: Product };

const offerOf = (prize: Prize) => {
  // The en-IN format groups digits the Indian way, so 1500 reads 1,500. The non-breaking spaces
  // keep the amount and its unit on one line.
  if ('coins' in prize) return `You won <b> ${prize.coins.toLocaleString('en-IN')}\u00A0RUVO\u00A0Coins </b>`;
  return 'gift' in prize ? `A free ${prize.gift.title}` : `<b> ${prize.coupon.headline} </b> your\u00A0next\u00A0order`;
};

type Reward = { id: string; type: 'task' | 'reward' | 'jackpot'; description: string; prize: Prize };

type Task = { category: string; reward: Reward; logic: Record<string, unknown> };

const task = (id: string, category: string, description: string, prize: Prize, logic: Record<string, unknown>): Task => ({
  category,
  logic,
  reward: { id, type: 'task', description, prize },
});

const open = (action_title: string, pageToOpen: string, pageData: object | null = null) => ({
  action_title,
  initial_navigation: { pageToOpen, pageData },
});

const RINGS = collection('rings');
const BESTSELLERS = { id: collection('bestsellers').id, displayTitle: collection('bestsellers').name };

/**
 * Accounts keep these ids in their grants, so changing one cuts existing grants off from their
 * prize and lets the task be granted again. The categories 'profile_completion' and
 * 'wallet_recharge' are also compared by name in grantTask.
 */
const TASKS: Task[] = [
  task('101', 'profile_completion', 'Complete your profile', { coins: 100 }, open('Complete', 'EditProfile')),
  task('102', 'third_app_open', 'Visit us three days in a row', { coins: 25 }, open('Explore', 'Home')),
  task('103', 'share_products', 'Share five pieces that you love', { coins: 30 }, open('Share', 'CollectionProductPage', BESTSELLERS)),
  task(
    '104',
    'browse_dynamic_page',
    'Have a look at today’s offers',
    { coins: 20 },
    { ...open('Browse', 'DynamicSectionPage', { pageName: 'offers', displayTitle: 'Offers' }), dynamic_page_name: 'offers' },
  ),
  task(
    '105',
    'wallet_recharge',
    'Add ₹999 or more to your wallet',
    { coupon: { headline: '₹150 off', description: 'On orders of ₹999 and more', amount: 150, minimum: 999 } },
    { ...open('Recharge', 'WalletSummary'), min_wallet_recharge: 999 },
  ),
  task('106', 'review', 'Review a piece that you bought', { coins: 50 }, open('Review', 'MyOrders')),
  task(
    '108',
    'browse_collection',
    'Look through our rings',
    { coins: 20 },
    { ...open('Browse', 'CollectionProductPage', { id: RINGS.id, displayTitle: RINGS.name }), browsing_collection_id: RINGS.id },
  ),
  task('107', 'photo_review', 'Review a piece with a photo', { coins: 75 }, open('Review', 'MyOrders')),
];

const jackpot = (id: string, milestone: number, title: string, prize: Prize) => ({
  milestone,
  title,
  reward: { id, type: 'jackpot' as const, description: `Orders worth ${rupees(milestone)}`, prize },
});
/**
 * A milestone is compared with the sum of all valid orders, not with a single one.
 */
const JACKPOTS = [
  jackpot('201', 10000, '₹500', { coins: 500 }),
  jackpot('202', 25000, '₹1500', { coins: 1500 }),
  jackpot('203', 50000, 'A gift', { gift: JACKPOT_GIFT }),
  jackpot('204', 100000, '₹5000', { coins: 5000 }),
];

/**
 * `as const` keeps the type a literal, without which the entries wouldn't fit into Reward[].
 */
const stage = (id: string, count: number, prize: Prize) => ({
  count,
  reward: { id, type: 'reward' as const, description: `Your ${ordinal(count)} order`, prize },
});
const STAGES = [
  stage('301', 1, { coins: 50 }),
  stage('302', 5, { coupon: { headline: '15% off', description: 'Up to ₹600, on orders of ₹1,499 and more', percent: 15, cap: 600, minimum: 1499 } }),
  stage('303', 10, { coins: 250 }),
  stage('304', 15, { coins: 400 }),
  stage('305', 20, { coins: 600 }),
];

/**
 * Ids must be unique across all three tables, as lookups here take the first match.
 */
const REWARDS: Reward[] = [...TASKS, ...STAGES, ...JACKPOTS].map(({ reward }) => reward);

function termsOf(prize: Prize) {
  if ('coins' in prize) {
    const steps = ['Add the coins to your wallet.', 'They pay up to 20% of your next order.'];
    // The 180 days are written out here, so this text has to change together with COINS_LIVE.
    return { type: 'promo_coins', logic: { promo_amount: prize.coins }, steps, term: 'The coins last 180 days from the day you claim them.' };
  }
  if ('gift' in prize) {
    const steps = ['Claim the gift.', 'Tell us where to send it.', 'Place the order: there is nothing to pay.'];
    return { type: 'free_gift', logic: { dynamic_collection_id: collection('all').id }, steps, term: 'The gift is sent only within India.' };
  }
  const navigation = { pageToOpen: 'CollectionProductPage', pageData: BESTSELLERS };
  return { type: 'coupon', logic: { navigation }, steps: ['Copy the code.', 'Apply it in your cart.'], term: `${prize.coupon.description}.` };
}

export const rewardCatalogue = (origin: string): LoyaltyReward[] =>
  REWARDS.map(({ id, type, description, prize }) => {
    // Takes the texts out and leaves the type and logic in `kind`.
    const { steps, term, ...kind } = termsOf(prize);
    const wait = type === 'reward' ? [`It can be claimed ${STAGE_WAIT / DAY} days after the order has reached you.`] : [];
    return {
      id,
      type,
      reward_type: kind.type,
      description,
      congrats_title: 'Congratulations!',
      // On the rewards screen it also stands above the open card.
      congrats_subtitle: 'You have won a scratch card',
      offer_title: offerOf(prize),
      img_url: type === 'jackpot' ? `${origin}/pictures/prizes/${'gift' in prize ? `${prize.gift.handle}.webp` : 'coins.svg'}` : '',
      logic: kind.logic,
      info_data: {
        rewards_condition_data: [
          { title: 'How you won it', numbered: false, detailsPoints: [description, ...wait] },
          { title: 'How to use it', numbered: true, detailsPoints: steps },
          { title: 'Terms and conditions', numbered: false, detailsPoints: [term, 'A reward is given once and can’t be exchanged for money.'] },
        ],
      },
    };
  });

/** When a reward can first be claimed. Null for the reward of an order that isn't delivered yet. */
function claimTime(account: Account, { reward_id, claim_timestamp }: Grant): number | null {
  // Only stages have a count. Tasks and jackpots fall through to the time stored when they were
  // granted.
  const count = STAGES.find(({ reward }) => reward.id === reward_id)?.count;
  if (!count) return claim_timestamp;
  // Counts from the end of the list, so validOrders must run from the newest to the oldest: with
  // seven orders, at(-5) is index 2, the fifth one placed. The result is worked out anew on each
  // call and shifts if an earlier order drops out of the list.
  const deliveredOn = validOrders(account).at(-count)?.lines[0].delivered_on;
  return deliveredOn ? deliveredOn + STAGE_WAIT : null;
}

/**
 * A claim time of null becomes Infinity, which keeps the grant closed whatever `now` is.
 */
const isOpen = (account: Account, earned: Grant, now = Date.now()) => !earned.claimed && (claimTime(account, earned) ?? Infinity) <= now;

/** A grant in the form that the app gets. */
export function grantView(account: Account, earned: Grant): UserReward {
  // Drops the internal claimed flag and replaces the stored time, which for a stage is only the
  // moment of granting.
  const { claimed, ...view } = earned;
  return { ...view, claim_timestamp: claimTime(account, earned) };
}

const spent = (account: Account) => validOrders(account).reduce((sum, order) => sum + order.total_amount, 0);

/**
 * Null means that the account has this reward already, which makes repeated calls harmless.
 */
function grant(account: Account, reward: Reward, now: number): Grant | null {
  if (account.grants.some(({ reward_id }) => reward_id === reward.id)) return null;
  const earned: Grant = {
    id: randomUUID(),
    reward_id: reward.id,
    scratched: false,
    created_at: now,
    claim_timestamp: now,
    coupon_code: 'coupon' in reward.prize ? `MY${randomBytes(3).toString('hex').toUpperCase()}` : null,
    product_sku: null,
    claimed: false,
  };
  account.grants.push(earned);
  return earned;
}

const profileComplete = ({ profile }: Account) => [...PROFILE_FIELDS, 'phone' as const].every((field) => profile[field]);
/**
 * One recharge has to reach the amount by itself: 500 and 499 don't add up to 999. The original
 * amount counts, even if the money has been spent since.
 */
const rechargedWith = (account: Account, least: number) => account.cash.some((entry) => entry.id.startsWith('recharge ') && entry.amount >= least);

/** Grants the reward of a task, once. Null if the shop knows that the task isn't done. */
export function grantTask(account: Account, rewardId: unknown, now = Date.now()): Grant | null {
  // Looks only among tasks, so the id of a stage or jackpot gives null. String() lets a numeric
  // 103 match too.
  const done = TASKS.find(({ reward }) => reward.id === String(rewardId));
  if (!done) return null;
  if (done.category === 'profile_completion' && !profileComplete(account)) return null;
  if (done.category === 'wallet_recharge' && !rechargedWith(account, Number(done.logic.min_wallet_recharge))) return null;
  return grant(account, done.reward, now);
}

/** Grants the rewards of all milestones and stages that the shopper's orders have reached. */
export function grantForOrders(account: Account, now = Date.now()) {
  // With five valid orders worth 26,000 in total this grants 301, 302, 201 and 202, leaving out
  // those that are there already.
  const stages = STAGES.filter(({ count }) => validOrders(account).length >= count);
  const jackpots = JACKPOTS.filter(({ milestone }) => spent(account) >= milestone);
  [...stages, ...jackpots].forEach(({ reward }) => grant(account, reward, now));
}

/** Pays out a reward in coins, once. The card needn't be scratched, as the app shows a jackpot without that. */
export function claimCoins(account: Account, grantId: unknown, now = Date.now()): boolean {
  const earned = account.grants.find(({ id }) => id === String(grantId));
  const reward = REWARDS.find(({ id }) => id === earned?.reward_id);
  if (!earned || !isOpen(account, earned, now) || !reward || !('coins' in reward.prize)) return false;
  // loyaltySummary recognises claimed coins by the "reward " prefix.
  const reason = { id: `reward ${earned.id}`, title: 'Reward', subtitle: reward.description, expiresAt: now + COINS_LIVE };
  // Closes the grant, so a second call stops at isOpen above.
  earned.claimed = true;
  return credit(account.coins, reward.prize.coins, reason, now);
}

type WonCoupon = Coupon & { grant: Grant };

/** The coupons that the shopper has won, once their cards are scratched. */
export const wonCoupons = (account: Account): WonCoupon[] =>
  account.grants.flatMap((earned) => {
    const prize = REWARDS.find(({ id }) => id === earned.reward_id)?.prize;
    // Unlike coins, a coupon needs its card scratched. The one for the fifth order also waits for
    // delivery and 30 days more.
    return earned.coupon_code && earned.scratched && isOpen(account, earned) && prize && 'coupon' in prize
      ? [{ ...prize.coupon, name: earned.coupon_code, grant: earned }]
      : [];
  });

/** The piece that the shopper has won with this grant, if she hasn't ordered it yet. */
export function wonGift(account: Account, grantId: unknown) {
  // Asks for neither a scratched card nor a claim time: the one gift is a jackpot, which has no
  // wait.
  const earned = account.grants.find(({ id, claimed }) => id === String(grantId) && !claimed);
  const prize = REWARDS.find(({ id }) => id === earned?.reward_id)?.prize;
  return earned && prize && 'gift' in prize ? { product: prize.gift, grant: earned } : undefined;
}

/** A coupon of the shop, or one that this shopper has won. */
export function findCoupon(code: unknown, account?: Account): (Coupon & { grant?: Grant }) | undefined {
  const name = String(code).toUpperCase();
  // The shop's own coupons come first and win if a name occurs twice. Without an account only
  // those are searched.
  return [...COUPONS, BOX_COUPON, ...(account ? wonCoupons(account) : [])].find((coupon) => coupon.name === name);
}

export function loyaltySummary(account: Account) {
  const orders = validOrders(account).length;
  // Adds up the amounts as credited, so coins that were spent or have expired still count. Coupons
  // and gifts don't appear in it.
  const claimed = account.coins.filter(({ id }) => id.startsWith('reward ')).reduce((sum, { amount }) => sum + amount, 0);
  return {
    claimed_reward_amount: rounded(claimed),
    total_order_amounts: rounded(spent(account)),
    total_valid_orders: orders,
    jackpot_timeline: JACKPOTS.map(({ reward, milestone, title }) => ({
      id: reward.id,
      title,
      sub_title: rupees(milestone),
      milestone,
    })),
    order_stages: STAGES.map(({ count }) => ({ title: ordinal(count), locked: orders < count })),
    tasks: TASKS.filter(({ reward }) => !account.grants.some(({ reward_id }) => reward_id === reward.id)).map(({ reward, category, logic }) => ({
      id: reward.id,
      category,
      description: reward.description,
      logic,
    })),
  };
}
