/*
 * Turns the server's raw list of sections into the ordered list that one shopper sees.
 * visibleSections sorts the list, passes each section through withRemoteValues and then keeps
 * those that isMeantFor accepts. The positions given to withRemoteValues are taken after the sort
 * but before that filter, so they also count sections this shopper won't see. Conditions are
 * looked up by name in TESTS, whose entries read an Audience that the caller has gathered. The
 * current time is passed in too, so one call judges its whole list at the same moment.
 */
import type { RemoteConfig } from '@/config/remoteConfig';
import type { CartItem, Id, OrderTotals, ProductMini, UserProfile } from '@/records';
import { isSameId } from '@/utils/ids';
import { withRemoteValues } from './remoteValues';
import { optionsOf, records } from './sectionStyles';
import type { AudienceTerm, DynamicSection, LoyaltyRule } from './types';

/** What decides which sections a shopper sees. */
export type Audience = {
  profile: UserProfile | null;
  cartItems: CartItem[];
  wishlistItems: ProductMini[];
  loyaltySummary: OrderTotals | null;
  mensProducts: ProductMini[];
  activeRewards: ActiveReward[];
  /** Next-day delivery reaches the shopper's pincode. */
  fastDelivery: boolean;
};

export type ActiveReward = { reward_id?: Id; claim_timestamp?: number | string | null; scratched?: boolean };

type Test = (audience: Audience, now: number) => boolean;

const DAY_MS = 86_400_000;

/** Whether a day of the year, given as "DD-MM-YYYY", is today or one of the six days after it. Doesn't look into the next year. */
export function dateIsLessThan7Days(date: unknown, now: number): boolean {
  // The year must be there but isn't captured, so a date of birth works as a yearly occasion. Null
  // becomes the text "null", which doesn't match and leaves day and month undefined for the next
  // line to reject.
  const [, day, month] = /^(\d{1,2})-(\d{1,2})-\d{4}$/.exec(String(date).trim())?.map(Number) ?? [];
  if (!day || !month || day > 31 || month > 12) return false;
  const today = new Date(now);
  const midnight = new Date(today.getFullYear(), today.getMonth(), today.getDate());
  // Date counts months from zero, hence the minus one. A day that the month lacks rolls over:
  // 31-04 becomes 1 May.
  const occasion = new Date(today.getFullYear(), month - 1, day);
  // Rounded, as a clock change makes a day an hour longer or shorter.
  const ahead = Math.round((occasion.getTime() - midnight.getTime()) / DAY_MS);
  // On 10 March, 16-03 is 6 days ahead and passes, 17-03 is 7 ahead and fails, and 09-03 gives -1
  // and fails.
  return ahead >= 0 && ahead < 7;
}

const tagged =
  (tag: string): Test =>
  ({ profile }) => {
    const tags = profile?.tags;
    // On an array includes looks for a whole entry, on a text for a part of it. Other values, such
    // as null, fail before the call.
    return (typeof tags === 'string' || Array.isArray(tags)) && tags.includes(tag);
  };

type List = 'cartItems' | 'wishlistItems';

const hasKind =
  (list: List, type: string): Test =>
  (audience) =>
    audience[list].some(({ jewellery_type }) => jewellery_type === type);

const hasForMen =
  (list: List): Test =>
  (audience) => {
    // Ids are compared as text, so 12 and "12" are the same piece.
    const ids = new Set(audience.mensProducts.map(({ id }) => String(id)));
    return audience[list].some(({ id }) => ids.has(String(id)));
  };

/**
 * The count must match exactly: a third order ends order_count_2. Without a summary the number is
 * NaN, which equals nothing.
 */
const orders =
  (count: number): Test =>
  ({ loyaltySummary }) =>
    Number(loyaltySummary?.total_valid_orders) === count;

/**
 * Both limits belong to the range, so 10,000 still passes ltv_8k. A missing amount is NaN and
 * fails both comparisons.
 */
const spent =
  (from: number, to: number): Test =>
  ({ loyaltySummary }) => {
    const amount = Number(loyaltySummary?.total_order_amounts);
    return amount >= from && amount <= to;
  };

const TESTS: Record<string, Test> = {
  next_day_delivery: ({ fastDelivery }) => fastDelivery,
  mens: ({ profile }) => profile?.gender === 'male',
  purchased_silver: tagged('purchased_silver'),
  purchased_gold: tagged('purchased_gold'),
  personalised_bought: tagged('personalised_bought'),
  mens_product_bought: tagged('mens_product_bought'),
  aftersell_bought: tagged('aftersell_bought'),
  ruvo_games_coupon: tagged('ruvo_games_coupon'),
  gold_in_cart: hasKind('cartItems', 'gold'),
  gold_in_wish: hasKind('wishlistItems', 'gold'),
  personalised_in_cart: hasKind('cartItems', 'personalised'),
  personalised_in_wishlist: hasKind('wishlistItems', 'personalised'),
  mens_product_in_cart: hasForMen('cartItems'),
  mens_product_in_wishlist: hasForMen('wishlistItems'),
  // A missing balance counts as zero, as NaN would spoil the sum. Balances of 50 and 25 fail, 50
  // and 26 pass.
  wallet: ({ profile }) => (Number(profile?.primary_wallet_balance) || 0) + (Number(profile?.promotional_wallet_balance) || 0) > 75,
  power_user: ({ profile }) => Number(profile?.order_count) > 5,
  birthday_occasion: ({ profile }, now) => dateIsLessThan7Days(profile?.dob, now),
  anniversary_occasion: ({ profile }, now) => dateIsLessThan7Days(profile?.anniversary_date, now),
  order_count_2: orders(2),
  order_count_4: orders(4),
  order_count_9: orders(9),
  order_count_14: orders(14),
  order_count_19: orders(19),
  ltv_8k: spent(8_000, 10_000),
  ltv_20k: spent(20_000, 25_000),
  ltv_40k: spent(40_000, 50_000),
  ltv_80k: spent(80_000, 100_000),
};

/**
 * A type that isn't an own key of TESTS counts as failed. Without hasOwn, a name such as
 * "toString" would find an inherited function.
 */
const passes = ({ type = '' }: AudienceTerm, audience: Audience, now: number): boolean => Object.hasOwn(TESTS, type) && TESTS[type](audience, now);

/** Strictly from left to right: A, B with "AND", C with "OR" reads (A and B) or C. */
const chainPasses = ([first, ...rest]: AudienceTerm[], audience: Audience, now: number): boolean =>
  rest.reduce(
    (result, term) => (term.condition === 'AND' ? result && passes(term, audience, now) : result || passes(term, audience, now)),
    passes(first, audience, now),
  );

/**
 * A single reward has to meet every demand by itself. The two flags restrict only when they are
 * "yes", and a missing claim time doesn't hold a reward back, since NaN isn't later than now.
 */
const rewardPasses = ({ reward_id, ready_to_claim, is_scratched }: LoyaltyRule, rewards: ActiveReward[], now: number): boolean =>
  rewards.some(
    (reward) =>
      isSameId(reward.reward_id, reward_id) &&
      (ready_to_claim !== 'yes' || !(Number(reward.claim_timestamp) > now)) &&
      (is_scratched !== 'yes' || reward.scratched === true),
  );

/** Only the most specific rule counts: one about a reward, else the chain of conditions, else the membership. */
function isMeantFor(section: DynamicSection, audience: Audience, now: number): boolean {
  const { loyaltyPersonalisation: rule, newPersonalisedSectionType } = optionsOf(section);
  // A rule with any key settles the matter even when it fails. An empty object counts as no rule.
  if (rule && typeof rule === 'object' && Object.keys(rule).length > 0) return rewardPasses(rule, audience.activeRewards, now);
  const chain = records<AudienceTerm>(newPersonalisedSectionType);
  if (chain.length > 0) return chainPasses(chain, audience, now);
  return section.ostra_only !== true || audience.profile?.is_tuli_member === true;
}

/**
 * A missing or unreadable index counts as 0, which keeps NaN out of the sort. Equal indexes keep
 * the server's order.
 */
const indexOf = ({ index }: DynamicSection) => Number(index) || 0;

/** The sections of a page that this shopper sees, sorted. `sections` is the server's list, unchecked. */
export const visibleSections = (sections: unknown, config: RemoteConfig, audience: Audience, now: number): DynamicSection[] =>
  records<DynamicSection>(sections)
    .sort((a, b) => indexOf(a) - indexOf(b))
    .map((section, position) => withRemoteValues(section, position, config))
    .filter((section) => isMeantFor(section, audience, now));
