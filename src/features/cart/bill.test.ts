/*
 * Pins down the money rules of the cart with worked figures. The tests go from the parts to the
 * whole: first the coupon, the coin limit and the gift card limit on their own, then the bill that
 * combines them, then the order built from the same input. Most cases are table rows that state
 * just what differs from a small shared cart, so a change to a shared value shifts many expected
 * sums.
 */
import { BUILT_IN_STATICS } from '@/config/builtInStatics';
import type { BillData, DiscountData } from '@/records/purchase';
import { calulateBill, shippingInfoOf, type BillInput } from './bill';
import { buildCheckoutData } from './checkoutData';
import { calculateDisount, calculateMaxPromoApplicabe } from './discount';
import { calculateMaxRedeemable } from './giftCardRules';
import { line } from './testLines';

/**
 * The built-in settings decide which number prefixes are known and what they can pay for, so the
 * gift card results below depend on them.
 */
const giftCardConfig = BUILT_IN_STATICS.gift_card_config;
/**
 * With undefined, the built-in shipping terms apply. The cases below expect ₹99, and free shipping
 * from ₹450 on.
 */
const usual = { shippingInfo: shippingInfoOf(undefined), giftCardConfig };
/**
 * The code begins with 100709001, the silver card of the table below, which doesn't pay for
 * diamonds. A different end makes a second card with its own code.
 */
const card = (amount: number, end = '1') => ({ code: `100709001000000${end}`, pin: '123456', amount });
const percent = (value: number, more?: DiscountData): DiscountData => ({ name: 'SAVE', value_type: 'percentage', value, ...more });
const only = (...included_skus: string[]) => ({ inclusion_type: 'include_selected', included_skus });

describe('a coupon', () => {
  // Two units at 1000 and one at 500 make 2500, the total that is passed to calculateDisount
  // below.
  const lines = [line('A', 1000, 2), line('B', 500)];
  // Takes 50% off the making charges and a fixed 100 off the diamond price. For A that is 200 +
  // 100 = 300. B has no diamond price, so the 100 falls away and half of 101, rounded up, leaves
  // 51.
  const complex: DiscountData = {
    value_type: 'complex',
    custom_logic: {
      data: [
        { type: 'percentage', making_charges: 50 },
        { type: 'fixed', diamond_price: 100 },
      ],
    },
    price_variable_data: [
      { product_id: 'p-A', variant_id: 'v-A', price_variables: { makingCharges: 400, diamondPrice: 900 } },
      { product_id: 'p-B', variant_id: 'v-B', price_variables: { makingCharges: 101, diamondPrice: 0 } },
    ],
  };

  // The columns are the coupon, the whole discount, the share of each line and the price of one
  // unit afterwards. At 0.5% the discount is 12.5, rounded up to 13. A's line gets 10 of it, so a
  // unit costs 1000 - 10 / 2 = 995; B gets 3 and costs 497. In these rows the shares add up to the
  // discount. A max_discount of 0 means no cap, as the row with 300.75 shows.
  test.each<[string, DiscountData, number, number[], number[]]>([
    ['percent', percent(10), 250, [200, 50], [900, 450]],
    ['percent, rounded up', { value_type: 'mixed', value: '0.5' }, 13, [10, 3], [995, 497]],
    ['percent, not rounded up because of a floating-point error', percent(1.12), 28, [22, 6], [989, 494]],
    ['on one piece', percent(15, only('B')), 75, [0, 75], [1000, 425]],
    ['on no piece of the cart', percent(15, only('C')), 0, [0, 0], [1000, 500]],
    ['capped', { value: 300, max_discount: 200 }, 200, [160, 40], [920, 460]],
    ['fixed, in whole rupees', { value: '300.75', max_discount: 0 }, 300, [240, 60], [880, 440]],
    ['worth more than the cart', { value: 3000 }, 2500, [2000, 500], [0, 0]],
    ['complex, once for two units', { ...complex, ...only('A') }, 300, [300, 0], [850, 500]],
    ['complex, without diamonds', { ...complex, ...only('B') }, 51, [0, 51], [1000, 449]],
    ['complex, naming no piece', complex, 0, [0, 0], [1000, 500]],
  ])('%s', (_, coupon, amount, shares, unitPrices) => {
    // A coupon that matches no piece still has to give a result with zeros. The assertion would
    // hide a missing result until this line fails.
    const { discountAmount, itemWiseDiscounts } = calculateDisount(coupon, lines, 2500)!;
    expect(discountAmount).toBe(amount);
    expect(itemWiseDiscounts.map((entry) => entry.discountAmount)).toEqual(shares);
    expect(itemWiseDiscounts.map((entry) => entry.finalPrice)).toEqual(unitPrices);
  });

  // B has price variables too, but the coupon includes A alone, so v-A is the single key. Its
  // total of 300 is for the line, not for each of the two units.
  test('a complex one lists its parts for each variant', () => {
    const parts = { makingChargesDiscount: 200, diamondPriceDiscount: 100 };
    expect(calculateDisount({ ...complex, ...only('A') }, lines, 2500)?.customLogic).toEqual({
      ...complex.custom_logic,
      ...parts,
      discountPerVariants: { 'v-A': { ...parts, totalDiscount: 300 } },
    });
  });

  test('no coins can be used when a line is excluded', () => {
    // With nothing excluded, the last argument limits the result: 80 stays 80, and a negative one
    // gives 0.
    expect([calculateMaxPromoApplicabe([], 20, lines, 80), calculateMaxPromoApplicabe([], 20, lines, -5)]).toEqual([80, 0]);
    // One excluded variant is enough to bring the whole cart to 0, although A could be paid with
    // coins.
    expect(calculateMaxPromoApplicabe(['v-B'], 20, lines, 80)).toBe(0);
  });
});

// The columns are the start of the card's number, the lines, the cap and the most that the card
// can pay. In the first row one unit of each line counts, cut to whole rupees: 999 + 1500 = 2499,
// though the cart holds five units. The same GDLR1 piece is left out for 100709001 but paid for by
// 100709002, so the prefix decides. An unknown prefix pays 0 and doesn't throw.
test.each([
  ['one unit of each line', '100709001', [line('PD1', 999.9, 3), line('ER1', 1500, 2)], 5000, 2499],
  ['up to the cap', '100709001', [line('PD1', 999.9), line('ER1', 1500)], 1000, 1000],
  ['no diamonds with a silver card', '100709001', [line('GDLR1', 900), line('ER1', 100)], 5000, 100],
  ['diamonds with their card', '100709002', [line('GDLR1', 900), line('ER1', 100)], 5000, 1000],
  ['nothing for banned pieces', '100709005', [line('GDTEST1', 900)], 5000, 0],
  ['nothing with an unknown number', '100020003', [line('PD1', 900)], 5000, 0],
])('a gift card pays %s', (_, code, lines, cap, most) => {
  expect(calculateMaxRedeemable(code, lines, cap, giftCardConfig)).toBe(most);
});

describe('the bill', () => {
  // Wrapping costs 50 a unit in these cases, so 800 with a wrapped referral gift comes to 850.
  const wrapped = { gift_card: true };
  // The default cart. At 800 it is above the free shipping limit, so rows that don't test shipping
  // have no 99 in their totals.
  const pendant = [line('PD1', 800)];

  // The rows fix the order of the deductions. Shipping looks at goods less coupon: 480 - 50 = 430
  // is below 450, so 99 is added and 529 is due. A coin percentage of the whole bill works on what
  // the coupon leaves: 999 + 50 - 100 = 949, of which 15% is 142.35, cut to 142.3. Gift cards come
  // before coins, and coins before the wallet: of 800, coins pay 90 and the wallet 710. The wallet
  // leaves shipping alone, so 300 of goods with 900 in it still leaves 99 to pay.
  test.each<[string, Partial<BillInput>, Partial<BillData>]>([
    ['rounds each line down to whole rupees', { lines: [line('A', 99.99), line('B', 99.99)] }, { normalPrice: 198, shipping: 99, totalAmount: 297 }],
    [
      'leaves out what is not selected',
      { lines: [line('A', 500), line('B', 70, 2, { isSelected: false, ...wrapped })] },
      { items: 1, totalAmount: 500 },
    ],
    ['ships for free from ₹450 on', { lines: [line('A', 450)] }, { shipping: 0, totalAmount: 450 }],
    ['doesn’t count the gift wrap towards free shipping', { lines: [line('A', 430, 1, wrapped)] }, { initialTotalAmount: 480, totalAmount: 579 }],
    ['deducts the coupon before it decides on free shipping', { lines: [line('A', 480)], discountData: { value: 50 } }, { totalAmount: 529 }],
    ['ships a prize for free', { lines: [line('A', 0)], isLoyalty: true }, { totalAmount: 0 }],
    ['charges the wrap of a row from the server', { lines: [line('A', 500, 2, { gift_wrap: true })] }, { giftTotal: 100 }],
    ['but not once it is unticked', { lines: [line('A', 500, 2, { gift_wrap: true, gift_card: false })] }, { giftTotal: 0 }],
    ['charges only the wrap of the referral gift', { referralGift: line('G', 0, 1, wrapped) }, { items: 1, totalAmount: 850 }],
    ['ignores a coupon without a value', { discountData: { value: 'much' } }, { discounts: undefined, totalAmount: 800 }],
    ['uses no coins while their balance is unknown', {}, { usedPromoBalance: undefined, promo_used_per_sku: { PD1: 160 } }],
    [
      'lets coins pay a given percentage of the whole bill, gift wrap included',
      { lines: [line('A', 999, 1, wrapped)], discountData: { value: 100 }, billCoinPercent: 15, coinBalance: 500 },
      { usedPromoBalance: 142.3, totalAmount: 806.7, promo_used_per_sku: undefined },
    ],
    ['but none if a line is excluded', { billCoinPercent: 15, coinBalance: 500, promoExcluded: ['v-PD1'] }, { totalAmount: 800 }],
    ['and none at a percentage of 0', { billCoinPercent: 0, coinBalance: 500 }, { totalAmount: 800 }],
    ['lets any gift card pay for any piece', { lines: [line('GDLR1', 400, 2)], takesAnyCard: true, giftCards: [card(700)] }, { totalAmount: 100 }],
    ['but no more than is due', { takesAnyCard: true, giftCards: [card(500), card(301, '2')] }, { giftCardAmount: 800, totalAmount: 0 }],
    ['reads balances sent as text', { coinBalance: '90', walletBalance: '1000.00' }, { usedPromoBalance: 90, usedWalletAmount: 710, totalAmount: 0 }],
    [
      'takes from the wallet what the coins leave',
      { coinBalance: 90, walletBalance: 1000 },
      { usedPromoBalance: 90, usedWalletAmount: 710, totalAmount: 0 },
    ],
    ['takes no shipping from the wallet', { lines: [line('A', 300)], walletBalance: 900 }, { usedWalletAmount: 300, totalAmount: 99 }],
    ['takes neither coins nor cash for an excluded piece', { promoExcluded: ['v-PD1'], coinBalance: 90, walletBalance: 90 }, { totalAmount: 800 }],
    [
      'uses no coins when a gift card has paid everything',
      { giftCards: [card(800)], coinBalance: 500, walletBalance: 500 },
      { giftCardAmount: 800, usedPromoBalance: 0, usedWalletAmount: 0, totalAmount: 0 },
    ],
    [
      'lets a gift card pay next to a large coupon on many units',
      { lines: [line('PD1', 1000, 5), line('PD2', 500)], discountData: { value: 2000 }, giftCards: [card(900)] },
      { giftCardAmount: 900, totalAmount: 2600 },
    ],
    [
      'charges the gift cards less when a coupon lowers the bill',
      { giftCards: [card(500), card(300, '2')], discountData: percent(10) },
      { giftCardAmount: 720, totalAmount: 0 },
    ],
  ])('%s', (_, input, expected) => {
    // The row is spread last, so it can replace the pendant as well as the usual settings.
    const bill = calulateBill({ ...usual, lines: pendant, ...input });
    // Compares just the fields that the row names. They are picked from the bill by key, so an
    // expected undefined really checks that the bill has no value there.
    expect(Object.fromEntries(Object.keys(expected).map((key) => [key, bill[key as keyof BillData]]))).toEqual(expected);
  });
});

describe('the order', () => {
  // Combines the deductions in one cart, so that a change in their order or rounding shows up even
  // if the single cases still pass.
  test('with everything at once', () => {
    const order = buildCheckoutData(
      {
        lines: [line('PD0001', 499.5, 2, { gift_card: true }, 999), line('ER0002', 299.99, 1, {}, 599.99), line('GDLR03', 350, 1, {}, 500)],
        shippingInfo: shippingInfoOf({ min_amount: '2000', shipping_charges: '99', international_shipping_charges: '400' }),
        membershipPrice: 50,
        zennoPercentage: 0.05,
        zennoCashbackPercentage: 0.05,
        discountData: percent(10, { max_discount: 150 }),
        giftCards: [card(300)],
        giftCardConfig,
        coinPercentages: [
          { sku: 'PD0001', percentage: '10' },
          { sku: 'ER0002', percentage: 0 },
        ],
        coinBalance: 500,
        walletBalance: 200.4,
      },
      { isZennoMember: true },
    );
    // Rounding is by line, not by unit: two at 499.5 make 999, and 999 + 299 + 350 = 1648.
    // Membership and wrapping bring it to 1798. The coupon's 10% is capped at 150 and shipping
    // adds 99, which gives 1747. Then the gift card takes 300, coins 209.5 and the wallet 200.4,
    // leaving 1037.1. The coins are the sum of the three amounts per sku; ER0002 has a share
    // although its percentage is 0.
    expect(order.billData).toEqual({
      items: 4,
      mrp: 3097,
      normalPrice: 1648,
      zennoPrice: 1648,
      discountMrp: -1449,
      zennoClubDiscount: 0,
      cashbackPrice: expect.closeTo(78.327, 3),
      membershipTotal: 50,
      giftTotal: 100,
      initialTotalAmount: 1798,
      discounts: 150,
      discount_code: 'SAVE',
      complexDiscountLogic: null,
      cashbackAmount: 82,
      giftCardAmount: 300,
      promo_used_per_sku: { PD0001: 91.1, ER0002: 54.6, GDLR03: 63.8 },
      usedPromoBalance: 209.5,
      usedWalletAmount: 200.4,
      shipping: 99,
      totalWithoutTransactions: 1747,
      totalAmount: 1037.1,
    });
    // A member's order lowers each unit price by 5% and cuts it to whole rupees: 499.5 becomes
    // 474.525, then 474. The zennoDiscount below adds up the differences: 2 × 25.5 + 15.99 + 18 =
    // 84.99.
    expect(order.cartItems.map(({ variant }) => variant?.price)).toEqual([474, 284, 332]);
    // The amount in discountCodes is the coupon's own value as text, the 10 of 10%, and not the
    // 150 that it takes off.
    expect(order).toMatchObject({ zennoDiscount: 84.99, totalPrice: 854.1, membershipAdded: true, discountCodes: { code: 'SAVE', amount: '10' } });
    // No line here is given a row id, and then the property has to be absent, not an empty list.
    expect(order).not.toHaveProperty('cartIdsToDelete');
  });

  test('lists each gift card with the amount that it pays', () => {
    // The 10% coupon applies to each call, so the cards have less to pay than the lines cost.
    const after = (lines: BillInput['lines'], giftCards: BillInput['giftCards']) =>
      buildCheckoutData({ ...usual, lines, giftCards, discountData: percent(10) }).appliedGiftCards;
    // Of 800, 720 is due after the coupon, so the card is listed with 720 and not with its full
    // balance.
    expect(after([line('PD1', 800)], [card(800)])).toEqual([card(720)]);
    // The cards pay in their given order: 500 from the first, the remaining 220 from the second.
    // Nothing is left for the third, so it is not listed.
    expect(after([line('PD1', 800)], [card(500), card(300, '2'), card(90, '3')])).toEqual([card(500), card(220, '2')]);
    // Such a card can pay for only one unit of each line.
    expect(after([line('PD1', 500, 4)], [card(500), card(500, '2')])).toEqual([card(450), card(450, '2')]);
  });

  test('contains nothing of the lines that aren’t selected', () => {
    const gift = line('G', 0);
    const noted = line('A', 500, 1, { row_id: 7, gift_wrap: true, gift_note_starter: 'Ma', gift_note_body: 'Love', gift_note_end: '-' });
    // Carries the marks that would make an order personalised or made to order. Because it isn't
    // selected, none of them may reach the order's flags.
    const staying = line('PX1', 900, 1, { row_id: 8, isSelected: false, isPersonalised: true, type: 'name', isMto: true });
    const order = buildCheckoutData({ ...usual, lines: [noted, line('B', 100), staying], referralGift: gift });
    // Row 8 stays in the cart, and B has no row id, so 7 is the one id to delete. The referral
    // gift has its own flag and is not counted in totalItems.
    expect(order).toMatchObject({ cartIdsToDelete: [7], isPer: false, disableCod: false, mtoOrder: false, referral_gift_added: true, totalItems: 2 });
    // The gift comes last, after the selected lines. A gift_wrap from the server turns into
    // gift_card, and the three note fields become one JSON text in which the "-" ending is an
    // empty sender.
    expect(order.cartItems).toMatchObject([{ gift_card: true, gift_message: '{"to":"Ma","body":"Love","from":""}' }, { gift_card: false }, gift]);
  });

  test('includes the free gift, a coupon for orders abroad, and the letter only if it is complete', () => {
    // The coupon takes nothing off, but its name and product_id link it to the free gift.
    const input = { ...usual, lines: [line('A', 500)], discountData: { name: 'GIFT', value: 0, product_id: 9, international_order: true } };
    const letter = { to: 'Ma', body: 'Love', from: 'Me', phone: '9876543210' };
    // The letter goes in as JSON text and comes out as an object.
    expect(buildCheckoutData(input, { freeGiftCode: 'GIFT', loveLetter: JSON.stringify(letter) })).toMatchObject({
      free_gift_code: 'GIFT',
      freeGiftProductId: 9,
      internationalDiscountApplied: true,
      love_letter_config: letter,
    });
    // Two changes at once: the code no longer equals the coupon's name, and one field of the
    // letter is empty. Each leaves its own part out of the order without an error.
    const other = buildCheckoutData(input, { freeGiftCode: 'OTHER', loveLetter: JSON.stringify({ ...letter, phone: '' }) });
    expect([other.free_gift_code, other.love_letter_config]).toEqual([undefined, undefined]);
  });
});
