/*
 * Checks the pure rules behind the product blocks: discount badge, coin offer, "Get It For"
 * prices, cart note and breakup cells. Most cases are rows of inputs with the expected result
 * last, so a new edge case is usually one more row.
 */
import { getCleanTextAndTooltip, piecesOfCell } from './breakup/markup';
import { badgePercent } from './card/priceRules';
import { coinOffer } from './offers/offerRules';
import { bestDeal, cartNote, rechargeDeal } from './wallet/walletRules';

describe('the discount badge', () => {
  // Both switches are on here, so a result of 0 in the table comes from the prices.
  const on = { show_gold_percent_off: 'yes', show_silver_percent_off: 'yes' };
  // From 2999 to 1499 is a cut of 50.02%, shown as 50, and from 1000 to 999 is 0.1%, shown as 0. A
  // price above the MRP or a value that is no number also gives 0.
  it.each([
    [2999, 1499, 50],
    ['100', '71', 29],
    [1000, 999, 0],
    [1000, 1200, 0],
    [null, 999, 0],
    [1000, 'soon', 0],
  ])('of an MRP of %p and a price of %p is %p', (mrp, price, percent) => expect(badgePercent({ id: 1 }, mrp, price, on)).toBe(percent));

  it('follows the switch of its own metal, and anklets have none', () => {
    const goldOnly = { ...on, show_silver_percent_off: 'no' };
    expect(badgePercent({ id: 1, jewellery_type: 'gold' }, 200, 100, goldOnly)).toBe(50);
    expect(badgePercent({ id: 1, jewellery_type: 'silver' }, 200, 100, goldOnly)).toBe(0);
    expect(badgePercent({ id: 1, product_type: 'Anklets' }, 200, 100, on)).toBe(0);
  });
});

// The fixed 20 is the percentage: 20% of 1499 is 299.8, rounded to 300. A balance of 100 is below
// that cap and is used whole.
it.each([
  [1499, 500, { coins: 300, rest: 1199 }],
  [1499, 100, { coins: 100, rest: 1399 }],
  [1499, 0, null],
  [0, 500, null],
])('a price of %p with %p coins offers %j', (price, balance, offer) => expect(coinOffer(price, balance, 20)).toEqual(offer));

describe('"Get It For"', () => {
  // `steal_the_deal_price` wins over `final_price` even when it is 0, and a negative price becomes
  // 0. Without either price there is no deal, whatever `extra_off` says.
  it.each([
    [
      { steal_the_deal_price: 1149, final_price: 1200, extra_off: 350 },
      { price: 1149, extraOff: 350 },
    ],
    [{ final_price: 1200 }, { price: 1200, extraOff: 0 }],
    [
      { steal_the_deal_price: 0, final_price: 50 },
      { price: 0, extraOff: 0 },
    ],
    [{ final_price: -20 }, { price: 0, extraOff: 0 }],
    [{ extra_off: 350 }, null],
  ])('of the best price %j is %j', (config, deal) => expect(bestDeal(config)).toEqual(deal));

  // The extra off is 1000 less the effective price: 100 for '900', and 0 rather than -100 for
  // 1100.
  it.each([
    [{ effective_price: '900' }, { price: 900, extraOff: 100 }],
    [{ effective_price: 1100 }, { price: 1100, extraOff: 0 }],
    [{ offer_points: [] }, null],
  ])('of the recharge offer %j at 1,000 is %j', (config, deal) => expect(rechargeDeal(config, 1000)).toEqual(deal));

  it.each([
    [200, 50, 'Discount coupon & RUVO Cash can be added at cart'],
    [200, 0, 'Discount coupon can be added at cart'],
    [0, 50, 'RUVO Cash can be added at cart'],
    [0, 0, ''],
  ])('with a coupon of %p and cash of %p notes %p', (coupon, cash, note) =>
    expect(cartNote({ discount_coupon_amount: coupon, primary_wallet_used: cash })).toBe(note),
  );
});

describe('the cells of a price breakup', () => {
  it.each([
    ['Making <i> by hand </i> more <i>twice</i>', false, 'Making', 'by hand'],
    ['<i>alone</i>', true, '-', 'alone'],
    ['Gold\nRate <i>today</i>', false, 'Rate', 'today'],
    ['Open <i>never\nclosed</i>', false, 'Open <i>never\nclosed</i>', ''],
    [12, false, '-', ''],
    ['', true, '', ''],
  ])('%j, subtitle %p', (text, isSubtitle, shown, tooltip) => expect(getCleanTextAndTooltip(text, isSubtitle)).toEqual({ shown, tooltip }));

  const piece = (text: string, isBold = false, isStruck = false) => ({ text, isBold, isStruck });
  // Bold and strike open and close independently, so they may overlap, and bold opened inside a
  // tooltip carries on after it.
  it.each([
    ['<b>₹9<strike>00</b>0</strike>', [piece('₹9', true), piece('00', true, true), piece('0', false, true)]],
    ['Metal<i>pure <b>gold</i> rest', [piece('Metal'), { tooltip: 'pure gold' }, piece(' rest', true)]],
    ['Tax<i>never closed', [piece('Tax')]],
    ['Tax</i>', [piece('Tax')]],
    [12, []],
  ])('%j in the plain table', (text, pieces) => expect(piecesOfCell(text)).toEqual(pieces));
});
