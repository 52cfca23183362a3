/*
 * Tests which sections `visibleSections` keeps for a given audience, in what order, and how remote
 * configuration alters them. The helpers build on one another: `guest` is the audience without any
 * traits, `shopper` adds a profile to it, `chain` builds a list of conditions, and `isShown` runs
 * a single section through `titles`. The time is passed in, so the date rules don't depend on the
 * clock.
 */
import { REMOTE_CONFIG_DEFAULTS, type RemoteConfig } from '@/config/remoteConfig';
import type { CartItem, UserProfile } from '@/records';
import { visibleSections, type Audience } from './audience';
import type { AudienceTerm, DynamicSection } from './types';

/**
 * 28 December 2026 at 15:00 local time, as months count from 0. The birthday and anniversary rows
 * below depend on this day.
 */
const NOW = new Date(2026, 11, 28, 15).getTime();
const CONFIG = REMOTE_CONFIG_DEFAULTS as RemoteConfig;

/**
 * The product id 7 is matched by `ring` below.
 */
const guest: Audience = {
  profile: null,
  cartItems: [],
  wishlistItems: [],
  loyaltySummary: null,
  mensProducts: [{ id: 7 }],
  activeRewards: [],
  fastDelivery: false,
};
const shopper = (profile: UserProfile, more: Partial<Audience> = {}): Audience => ({ ...guest, profile, ...more });

/**
 * Titles default to the position in the list, and a section's own fields override them.
 */
const page = (...sections: object[]) => sections.map((section, index) => ({ type: 'heading', title: String(index), ...section }));
const titles = (sections: unknown, audience = guest, config = CONFIG) => visibleSections(sections, config, audience, NOW).map(({ title }) => title);

const isShown = (section: object, audience: Audience) => titles([{ ...section, title: 'it' }], audience).length === 1;
/**
 * A plain text is short for a term without a `condition`.
 */
const chain = (...terms: (string | AudienceTerm)[]) => ({
  additional_data: { newPersonalisedSectionType: terms.map((term) => (typeof term === 'string' ? { type: term } : term)) },
});

test('sections are sorted by their index, and anything else in the list is ignored', () => {
  // A section without an index comes before index 1, and `b` and `b2`, which share an index, keep
  // the order in which they were sent.
  expect(titles([{ index: 3, title: 'c' }, null, { title: 'a' }, 'text', [], { index: 1, title: 'b' }, { index: 1, title: 'b2' }])).toEqual([
    'a',
    'b',
    'b2',
    'c',
  ]);
  // Something other than a list gives an empty result instead of an error.
  expect(titles({ not: 'a list' })).toEqual([]);
});

/**
 * Its id is a text while the product's is a number, so the cart test also covers matching across
 * the two types.
 */
const ring = { id: '7', quantity: 1, jewellery_type: 'gold' } as CartItem;

// Each row has an audience that matches the term and one that narrowly doesn't. For `wallet`, "70"
// and 6 add up to 76 and pass, while exactly 75 fails. The anniversary on 2 January fails although
// it is only five days away, because it falls in the next year.
test.each<[what: string, term: string, yes: Audience, no: Audience]>([
  ['tags in a list', 'purchased_gold', shopper({ tags: ['purchased_gold'] }), shopper({ tags: ['purchased_silver'] })],
  ['tags in one text', 'purchased_gold', shopper({ tags: 'purchased_gold, app' }), shopper({ tags: null })],
  ['gold in the cart', 'gold_in_cart', { ...guest, cartItems: [ring] }, { ...guest, wishlistItems: [ring] }],
  ['a man’s piece in the cart', 'mens_product_in_cart', { ...guest, cartItems: [ring] }, { ...guest, cartItems: [{ ...ring, id: 8 }] }],
  [
    'more than ₹75 in both purses',
    'wallet',
    shopper({ primary_wallet_balance: '70', promotional_wallet_balance: 6 }),
    shopper({ primary_wallet_balance: 75 }),
  ],
  ['the sixth order', 'power_user', shopper({ order_count: 6 }), shopper({ order_count: 5 })],
  [
    'spent up to the border',
    'ltv_20k',
    { ...guest, loyaltySummary: { total_order_amounts: 25000 } },
    { ...guest, loyaltySummary: { total_order_amounts: 25000.5 } },
  ],
  [
    'exactly four orders',
    'order_count_4',
    { ...guest, loyaltySummary: { total_valid_orders: 4 } },
    { ...guest, loyaltySummary: { total_valid_orders: 5 } },
  ],
  ['a birthday today', 'birthday_occasion', shopper({ dob: '28-12-1990' }), shopper({ dob: '27-12-1990' })],
  [
    'an anniversary within this year',
    'anniversary_occasion',
    shopper({ anniversary_date: '31-12-2015' }),
    shopper({ anniversary_date: '02-01-2015' }),
  ],
  ['a man', 'mens', shopper({ gender: 'male' }), shopper({ gender: 'female' })],
])('%s', (_, term, yes, no) => {
  // The guest is the third audience for each term, so missing data has to hide the section rather
  // than show it.
  expect([yes, no, guest].map((audience) => isShown(chain(term), audience))).toEqual([true, false, false]);
});

test('a birthday counts from six days before it', () => {
  // Late in the evening, to show that whole days count: on 20 June at 23:00 the birthday still
  // holds. The 14th is six days before it and passes; the 13th is seven days before and doesn't.
  const onDay = (day: number) =>
    visibleSections([chain('birthday_occasion')], CONFIG, shopper({ dob: '20-06-1990' }), new Date(2026, 5, day, 23).getTime()).length;
  expect([13, 14, 20, 21].map(onDay)).toEqual([0, 1, 1, 0]);
});

test('a chain of conditions is evaluated from left to right, whatever the first `condition` is', () => {
  // Read as (`mens` and `wallet`) or `power_user`. The first shopper meets just the last term and
  // passes, which would fail if the `OR` were evaluated before the `AND`.
  const terms = chain({ type: 'mens', condition: 'AND' }, { type: 'wallet', condition: 'AND' }, { type: 'power_user', condition: 'OR' });
  expect(isShown(terms, shopper({ gender: 'female', order_count: 6 }))).toBe(true);
  expect(isShown(terms, shopper({ gender: 'male', order_count: 1 }))).toBe(false);
  expect(isShown(terms, shopper({ gender: 'male', primary_wallet_balance: 100 }))).toBe(true);
  // Plain objects inherit a property named `constructor`, so this checks that an unknown type
  // isn't mistaken for a known rule.
  expect(isShown(chain('constructor'), shopper({}))).toBe(false);
});

test('a chain of conditions replaces the membership rule, and a reward rule replaces both', () => {
  const member = shopper({ is_tuli_member: true });
  expect([guest, shopper({}), member].map((audience) => isShown({ ostra_only: true }, audience))).toEqual([false, false, true]);
  const forMen = { ostra_only: true, ...chain('mens') };
  // The member has no gender and is hidden despite the membership; the man is shown without being
  // a member.
  expect([member, shopper({ gender: 'male' })].map((audience) => isShown(forMen, audience))).toEqual([false, true]);

  const rule = { additional_data: { loyaltyPersonalisation: { reward_id: 5, ready_to_claim: 'yes', is_scratched: 'yes' } } };
  // The id is a text here and a number in the rule, and the two must still match. The claim time
  // equals `NOW`, the last moment that passes; one unit later the section is hidden.
  const granted = (reward: object) => ({ ...member, activeRewards: [{ reward_id: '5', claim_timestamp: NOW, scratched: true, ...reward }] });
  expect(
    [member, granted({}), granted({ claim_timestamp: NOW + 1 }), granted({ scratched: false }), granted({ reward_id: 6 })].map((audience) =>
      isShown(rule, audience),
    ),
  ).toEqual([false, true, false, false, false]);
});

test('remote configuration changes one page’s announcements and one picture, and its positions include hidden sections', () => {
  const config = {
    ...CONFIG,
    changeable_text_page_name: 'home_page',
    changeable_texts: 'One, two',
    changeable_text_switch_time: '',
    dynamic_banner_page_name: 'home_page',
    dynamic_banner_section_index: '2',
    dynamic_banner_item_index: '1',
    dynamic_banner_image_url: 'new',
  };
  // Used three times in `sent`: at position 0, hidden from guests, and at 2 and 3. Position 2 is
  // the one to change; counting visible sections alone would change the last one instead.
  const pictures = { items: [{ url: 'a' }, { url: 'b' }], page_name: 'home_page' };
  const sent = page({ ...pictures, ostra_only: true }, { type: 'changable_text', page_name: 'home_page', items: [] }, pictures, pictures);
  const [texts, changed, last] = visibleSections(sent, config, guest, NOW);
  // An empty switch time becomes 3000, and the space after the comma stays in the second title.
  expect(texts.items).toMatchObject([{ title: 'One', switch_time: 3000 }, { title: ' two' }]);
  expect(changed.items).toEqual([{ url: 'a' }, { url: 'new' }]);
  expect(last.items).toEqual(pictures.items);

  // After the page has grown, the earlier sections are the same objects, so they aren't rendered again.
  const grown: DynamicSection[] = visibleSections([...sent, ...page({})], config, guest, NOW);
  expect([texts, changed, last].map((section, index) => section === grown[index])).toEqual([true, true, true]);
  expect(titles(page({ type: 'changable_text', page_name: '', items: [{ title: 'kept' }] }))).toEqual(['0']);
});
