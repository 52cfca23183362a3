import type { ProductInfo, WalletBestPrice } from '../../src/api/productPage';
import type { CouponEntry } from '../../src/records/purchase';
import { saleEndOf, type Product } from '../catalogue';
import { COUPONS, couponCard, discountOf, refusalOf, type Coupon } from '../shoppers/coupons';
import { COIN_PERCENT, coinPercentOf, takesWallet } from '../shoppers/offers';
import { rupees } from '../wording';
import { noPadding, toCollection } from './sections';

/** How much of a wallet recharge comes back as coins, in percent. */
const RECHARGE_PERCENT = 5;
const coinsBack = (amount: number) => Math.floor((amount * RECHARGE_PERCENT) / 100);

const alone = (product: Product, price: number) => [{ product, variant: product.variants[0], price, quantity: 1 }];

/** The coupons that can be used even if this piece is the only one in the cart, the best first. */
function couponsWithOnly(product: Product, price: number, coupons = COUPONS) {
  const lines = alone(product, price);
  return coupons
    .filter((coupon) => !coupon.abroad && !refusalOf({ ...coupon, firstOrder: false }, lines))
    .map((coupon) => ({ coupon, off: discountOf(coupon, lines) }))
    .filter(({ off }) => off > 0)
    .sort((a, b) => b.off - a.off);
}

/** The best one without conditions for the shopper. */
const bestCoupon = (product: Product, price: number) =>
  couponsWithOnly(product, price).find(({ coupon }) => !coupon.firstOrder && !coupon.prepaidOnly);

/** A product's page shows one text for a coupon, where the cart shows two. */
export const inOneText = ({ headline, description, firstOrder }: Coupon) => (firstOrder ? headline : `${headline}. ${description}`);

/** The product page's "Offers For You". `open` are the coupons that she may use. For a piece in the sale, the best coupon ends with the sale. */
export function offersFor(product: Product, open: Coupon[]): CouponEntry[] {
  const [{ price }] = product.variants;
  const ending = product.onOffer && bestCoupon(product, price)?.coupon;
  const coupons = couponsWithOnly(product, price, open).map(({ coupon }, index) => ({
    ...couponCard(coupon, index + 1),
    info_description: inOneText(coupon),
    offer_end_time: coupon === ending ? saleEndOf(product) : '',
  }));
  return [
    ...coupons,
    ...(price >= 3000 ? [{ name: '', type: 'bank_offer', info_description: 'No-cost EMI for three months on credit cards' }] : []),
    { name: '', type: 'wallet_offer', info_description: `${RECHARGE_PERCENT}% back in RUVO Coins when you add money to your wallet` },
  ];
}

/** The price after a coupon, then as many coins as the piece allows, then cash. Empty if none of them lowers the price. */
export function bestPrice(product: Product, price: number, wallet: { coins: number; cash: number }): WalletBestPrice {
  const { coupon, off = 0 } = bestCoupon(product, price) ?? {};
  const { coins: ownCoins, cash: ownCash } = takesWallet(product) ? wallet : { coins: 0, cash: 0 };
  const coins = Math.floor(Math.min(ownCoins, ((price - off) * coinPercentOf(product)) / 100));
  const cash = Math.floor(Math.min(ownCash, price - off - coins));
  const rest = price - off - coins - cash;
  if (rest === price) return {};
  // A recharge is suggested for gold only: for other pieces it would save too little.
  const back = product.jewelleryType === 'gold' ? coinsBack(rest) : 0;
  return {
    steal_the_deal_price: rest - back,
    final_price: rest,
    // Her own cash is no discount.
    extra_off: off + coins + back,
    promotional_wallet_used: coins,
    primary_wallet_used: cash,
    discount_title: coupon?.headline ?? '',
    discount_code: coupon?.name ?? '',
    discount_coupon_amount: off,
    show_wallet_recharge_extra: back > 0,
    ...(back > 0 && {
      extra_benefit_recharge_amount: `Add ${rupees(rest)} to your wallet and pay from it`,
      extra_benefit_cashback: `Get ${rupees(back)} back in coins`,
      discount_amount: back,
      discount_percentage: `${RECHARGE_PERCENT}%`,
    }),
  };
}

/** The offer for a piece that is too cheap for any coupon. */
function walletOffer(price: number) {
  const back = coinsBack(price);
  return {
    effective_price: price - back,
    offer_points: [
      { title: 'Add to your wallet', value: rupees(price), subTitle: 'and pay for this piece from it' },
      { title: 'Get <b> RUVO Coins </b> back', value: `-${rupees(back)}`, subTitle: 'Instant cashback', subTitleValue: `${RECHARGE_PERCENT}%` },
      { title: '<b> Your price </b>', value: rupees(price - back) },
    ],
  };
}

function announcements(isGold: boolean) {
  const line = (title: string, target?: object) => ({ title, switch_time: '4000', font_size: 13, color: isGold ? '#5c3f14' : '#6b2438', ...target });
  return {
    background_color: isGold ? '#FFF6E0' : '#FFF0F3',
    additional_data: { ...noPadding, paddingTop: 8, paddingBottom: 8 },
    items: isGold
      ? [line('Insured delivery and lifetime exchange on all gold'), line('Discover our lab-grown diamonds', toCollection('lab-grown-diamonds'))]
      : [line('Free delivery on orders of ₹450 and more'), line('New designs every Friday. See what’s in', toCollection('new-arrivals'))],
  };
}

const SILVER_PROMISES = ['returns-30', 'warranty', 'plating', 'fine-silver'];
const GOLD_PROMISES = ['hallmark', 'exchange', 'returns-15', 'insured'];

/** The texts and pictures on a product page that promote the piece. */
export function promotions(product: Product, price: number, origin: string): ProductInfo {
  const { jewelleryType, onOffer, popularity } = product;
  const isGold = jewelleryType === 'gold';
  const best = bestCoupon(product, price);
  const picture = (path: string) => `${origin}/pictures/${path}.svg`;
  const tone = isGold ? 'gold' : 'silver';
  // Engraved pieces can't be returned.
  const promises = isGold ? GOLD_PROMISES : SILVER_PROMISES.slice(jewelleryType === 'personalised' ? 1 : 0);
  const [banner, leadsTo] = isGold ? ['search-banner', 'gold-jewellery'] : ['new-arrivals-strip', 'new-arrivals'];
  return {
    text_strip: announcements(isGold),
    offer_text_new:
      best && (isGold || onOffer)
        ? [
            { text: `Extra ${rupees(best.off)} off with `, color: '#4d3a18', fontFamily: 'reg' },
            { text: best.coupon.name, color: '#4d3a18', fontFamily: 'bold' },
          ]
        : [],
    limited_offer_texts:
      popularity > 0.88 && !onOffer
        ? [
            { title: 'One of our bestsellers', color: '#d9536f' },
            { title: 'Comes in a RUVO gift box', color: '#b47a21' },
          ]
        : [],
    sale_end_date: saleEndOf(product),
    wallet_offer: best ? null : walletOffer(price),
    show_promo_offer: coinPercentOf(product) === COIN_PERCENT && takesWallet(product),
    new_images: promises.map((name) => ({
      url: picture(`promises/${name}/${tone}`),
      modal_config: { url: picture(`promise-cards/${name}/${tone}`) },
    })),
    banner_config: { url: `${origin}/pictures/banners/${banner}.webp`, navigation: toCollection(leadsTo) },
    ...(product.stone === 'Lab-Grown Diamond' && {
      lgd_info_url: picture('leaflets/our-diamonds'),
      lgd_benefits_url: picture('leaflets/diamond-benefits'),
    }),
  };
}

/** Pages of gold pieces show price and material early. The others keep the app's own order. */
export const sectionOrder = ({ jewelleryType }: Product): string[] =>
  jewelleryType === 'gold'
    ? [
        'details',
        'wallet-cashback',
        'swatch',
        'mto-size',
        'edt',
        'promises',
        'frequently-bought',
        'price-breakup',
        'lgd-info',
        'special-offers',
        'promo-coin',
        'shipping-details',
        'banner',
        'frequently-bought_gold',
        'pair-it-with',
        'lgd-faq',
        'google-similar-products',
        'recently-viewed',
        'recommended-products',
        'review-section',
      ]
    : [];
