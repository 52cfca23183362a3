/*
 * Turns taps on loyalty tasks, reward cards and coupon details into analytics events. Each
 * exported function picks the values from its record and hands them to one shared sender. Missing
 * coupon codes and dates are sent as "NA".
 */
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { getClaimText, ownTarget } from '@/features/rewards/claim';
import type { RewardCard } from '@/features/rewards/rewardCard';
import type { LoyaltyTask, RewardTarget } from '@/records/rewards';
import { getOneYearFromCreationDate, reportedTime } from './rules';

/**
 * Passes both event targets in one call, so they get the same name and values.
 */
const report = (name: string, values: Record<string, unknown>) => sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], name, values);

/**
 * The cast is needed to read an id from page data, and a null target or null page data gives
 * undefined instead of throwing.
 */
const dataId = (target?: RewardTarget | null) => (target?.pageData as { id?: unknown } | null | undefined)?.id;

export const reportTask = ({ id, description, logic }: LoyaltyTask) =>
  report('LoyaltyTaskClick', {
    reward_id: id,
    task_cta_title: logic?.action_title,
    task_title: description,
    page_to_open: logic?.initial_navigation?.pageToOpen,
    page_data_id: dataId(logic?.initial_navigation) || null,
  });

/**
 * Only an explicit true in locked makes the card unclaimable, so a missing flag counts as
 * claimable. Equal claim and creation times are reported as "Instant", different ones as "Later".
 */
export const reportCard = ({ userReward: own, ...card }: RewardCard) =>
  report('LoyaltyCardClick', {
    transaction_id: own?.id,
    reward_id: own?.reward_id,
    is_scratched: own?.scratched === true ? 'yes' : 'no',
    is_claimable: own?.locked === true ? 'no' : 'yes',
    card_cta_title: card.claim_text,
    card_display_title: card.offer_text,
    reward_type: card.reward_domain,
    task_title: card.task_title,
    redemption_type: own?.claim_timestamp === own?.created_at ? 'Instant' : 'Later',
    task_complete_date: reportedTime(own?.created_at),
    task_active_date: reportedTime(own?.claim_timestamp),
    offer_type: card.claim_reward_type,
    coupon_code: own?.coupon_code || 'NA',
  });

/**
 * Shared by the copy and claim events, so both describe a coupon alike. The code comes from the
 * card's navigation data here, not from the granted reward as in reportCard.
 */
const couponValues = (card: RewardCard) => ({
  coupon_code: card.navigation?.pageData?.coupon_code || 'NA',
  coupon_expiry_date: getOneYearFromCreationDate(card.userReward?.created_at),
  info_title: card.offer_text,
});

export const reportCopy = (card: RewardCard) => report('LoyaltyInfoCouponCopy', couponValues(card));

export const reportClaim = (card: RewardCard) =>
  report('LoyaltyInfoCtaClick', {
    ...couponValues(card),
    cta_title: getClaimText(card),
    page_to_open: ownTarget(card)?.pageToOpen,
    page_data_id: dataId(ownTarget(card)) ?? 'NA',
  });
