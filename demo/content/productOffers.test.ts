/*
 * Runs the offer, price and promise code over the whole catalogue, so the rules are checked
 * against real products and not samples. The functions are called directly, without a request. Two
 * tests share one flat list that pairs each variant's price with its product, while the others go
 * product by product.
 */
import { products } from '../catalogue';
import { productInfo, shippingDetails } from '../catalogue/details';
import { promises } from '../routes/cart';
import { createKnownShopper } from '../shoppers/known';
import { balance } from '../shoppers/ledger';
import { picture } from './gallery';
import { bestPrice, promotions } from './productOffers';

/**
 * Keeps digits only, so a minus sign is lost: "-₹1,250" becomes 1250. A missing text gives NaN,
 * which fails any sum it enters.
 */
const amount = (text?: string) => Number(text?.replace(/\D/g, ''));
const offered = products.flatMap((product) => product.variants.map(({ price }) => ({ product, price })));

it('every price breakup adds up on the page, and only a piece with diamonds pays for them', () => {
  for (const { product, price } of offered.filter((each) => each.product.jewelleryType === 'gold')) {
    // The last row is left out, and the rows before it must sum to the price exactly, without a
    // rounding difference.
    const rows = productInfo(product, price, '').price_breakup.slice(0, -1);
    expect(rows.reduce((sum, row) => sum + amount(row[2]), 0)).toBe(price);
    expect(rows.some(([name]) => name === 'Lab-grown diamonds')).toBe(!!product.stone);
  }
});

it('a best price is the price less what it lists, and never takes more than the wallet holds', () => {
  for (const { product, price } of offered) {
    const best = bestPrice(product, price, { coins: 450, cash: 1500 });
    const { promotional_wallet_used: coins = 0, primary_wallet_used: cash = 0, discount_coupon_amount: off = 0 } = best;
    // For a piece that nothing makes cheaper, `bestPrice` returns an empty object. `final_price`
    // is then undefined and this fails, so every variant needs some reduction.
    expect(best.final_price).toBe(price - coins - cash - off);
    expect([coins <= 450, cash <= 1500, best.steal_the_deal_price! >= 0]).toEqual([true, true, true]);
  }
});

it('the known shopper’s own money leaves something to pay for nearly every piece', () => {
  const { coins, cash } = createKnownShopper('7000000452', '7000000452@example.com');
  const wallet = { coins: balance(coins), cash: balance(cash) };
  const free = products.filter((product) => bestPrice(product, product.variants[0].price, wallet).final_price === 0);
  expect(free.length).toBeLessThan(products.length / 20);
});

it('the cart promises 30 days for a return only where the piece’s page does', () => {
  // Tags are removed first, since markup within the phrase, as in "<b>30-day</b> returns", would
  // hide it from the search.
  const returnable = (text: string) => text.replace(/<.*?>/g, '').replace(/ +/g, ' ').includes('30-day returns');
  const differing = products.filter((product) => returnable(promises(product.id).join()) !== returnable(shippingDetails(product, '')));
  expect(differing.map(({ title }) => title)).toEqual([]);
});

it('every picture that a page names can be drawn', () => {
  // Takes what follows "/pictures/" up to the closing quote, such as "promises/hallmark/gold.svg".
  const named = products.flatMap((product) => JSON.stringify(promotions(product, 1000, '')).match(/(?<=\/pictures\/)[^"]+/g) ?? []);
  expect([...new Set(named)].filter((path) => !picture(path))).toEqual([]);
});
