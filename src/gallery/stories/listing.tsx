/*
 * Supplies the showcase entries for the product listing's filters, sorting and footer, and for
 * reward coupons and scratch cards. Sheets and modals go through opened, which hands its callback
 * a close function; that function is wired to the dismiss handlers and, on scratch cards, to
 * claiming as well. The chips and the filter sheet read the same groups. Rewards are run through
 * parseRewardObject instead of being written out in their parsed shape, so a change in the parser
 * shows up here too.
 */
import { CouponCodeComponent } from '@/features/rewards/CouponCodeComponent';
import { LoyaltyScratchCardModal } from '@/features/rewards/LoyaltyScratchCardModal';
import { parseRewardObject } from '@/features/rewards/rewardCard';
import { AllInButton } from '@/screens/catalogue/AllInButton';
import { AppliedChips } from '@/screens/catalogue/AppliedChips';
import { CollectionSort } from '@/screens/catalogue/CollectionSort';
import { CollectionFilterNew } from '@/screens/catalogue/filterModal';
import type { FilterGroup } from '@/screens/catalogue/filters';
import { FlatListFooter } from '@/screens/catalogue/FlatListFooter';
import { QuickFilterRow } from '@/screens/catalogue/QuickFilterRow';
import { QUICK_FILTERS, type QuickFilterKey } from '@/screens/catalogue/quickFilters';
import { PINK } from '@/utils/colors';
import { Stateful, opened, type Stories } from '../story';

/**
 * Stands in for handlers whose result isn't kept. Pressing a chip therefore leaves the groups as
 * they are.
 */
const nothing = () => undefined;

/**
 * Covers both shapes of group: a list of values with flags, and a price range with two pairs. The
 * index test leaves Silver unapplied and applies both golds. The applied 500 to 4999 lies strictly
 * inside 199 to 25000, so both ends of the price count as narrowed.
 */
const groups: FilterGroup[] = [
  { title: 'metal', filters: ['Silver', '14K Gold', '18K Gold'].map((value, index) => ({ value, applied: index > 0 })) },
  { title: 'Price', value: [199, 25000], applied: [500, 4999] },
  { title: 'sub_category', filters: [{ value: 'Stackable rings with a long name', applied: true }] },
];

/**
 * Leaving out the last argument gives a claim time of 1, whereas an explicit null stays null,
 * because defaults replace only undefined. A coupon code is set just for the 'coupon' type, so
 * 'promo_coins' carries null.
 */
const reward = (type: string, reward_type: string, offer_title: string, claim_timestamp: number | null = 1) =>
  parseRewardObject({
    type,
    reward_type,
    offer_title,
    congrats_title: 'Congratulations!',
    congrats_subtitle: 'You have won a reward',
    userReward: { id: 1, reward_id: 1, created_at: 1, claim_timestamp, coupon_code: reward_type === 'coupon' ? 'my4f2c' : null },
  });

/**
 * Claiming merely closes the card here, so the same story can be opened again and again.
 */
const scratchCard = (card: ReturnType<typeof reward>) =>
  opened('Scratch it', (close) => <LoyaltyScratchCardModal visible data={card} hideModal={close} onClaim={close} onClose={close} />);

/**
 * At most one quick filter is active: pressing top_rated while it is active sets null, and
 * pressing another key replaces it. The keys come from QUICK_FILTERS itself, so a filter added
 * there appears without a change here; the cast is needed because Object.keys is typed as
 * returning plain strings.
 */
export const listing: Stories = {
  QuickFilterRow: {
    'one active': (
      <Stateful<QuickFilterKey | null> initial="top_rated">
        {(active, activate) => (
          <QuickFilterRow
            keys={Object.keys(QUICK_FILTERS) as QuickFilterKey[]}
            active={active}
            onPress={(key) => activate(key === active ? null : key)}
          />
        )}
      </Stateful>
    ),
  },
  AppliedChips: { 'values and both prices': <AppliedChips groups={groups} onPriceChange={nothing} onRemoveValue={nothing} /> },
  FlatListFooter: {
    'nothing chosen': <FlatListFooter />,
    'filters and a sort': <FlatListFooter filterCount={12} sortTitle="Price, low to high" />,
  },
  CollectionFilterNew: {
    'over the screen': opened('Filter', (close) => <CollectionFilterNew visible filterData={groups} onClose={close} />),
  },
  CollectionSort: {
    'over the screen': opened('Sort', (close) => (
      <CollectionSort modalVisible sortTitle="Discount" selectSort={nothing} close={close} setFilterVisible={close} />
    )),
  },
  AllInButton: {
    'at rest': <AllInButton title="View More" color={PINK} borderColor={PINK} borderWidth={1} paddingVertical={12} marginHorizontal={16} />,
    loading: <AllInButton title="View More" color={PINK} borderColor={PINK} borderWidth={1} paddingVertical={12} marginHorizontal={16} loading />,
  },
  CouponCodeComponent: {
    'with a heading': <CouponCodeComponent couponCode="my4f2c" />,
    'small, copied': <CouponCodeComponent couponCode="my4f2c" instant couponCopied />,
  },
  LoyaltyScratchCardModal: {
    coins: scratchCard(reward('task', 'promo_coins', '<b> 20 </b> RUVO Coins')),
    'a coupon': scratchCard(reward('jackpot', 'coupon', '₹150 off your next order')),
    'not yet to be claimed': scratchCard(reward('reward', 'coupon', 'A free chain', null)),
  },
};
