/*
 * Works out what a product's page offers along with the piece. The gift box gets the set-up for
 * filling a box, personalised pieces get nothing, and the others get their matching set and best
 * sellers of other designs, with gold adding a choice of chains. The suggestions are picked from
 * the catalogue on each call, and the origin is put in front of picture addresses.
 */
import type { BoxConfig, ProductInfo } from '../../src/api/productPage';
import { pictureOf, productMini, products, stockOf, type Product } from '../catalogue';
import { GIFT_BOX } from '../catalogue/box';
import { collection } from '../catalogue/collections';
import { BOX_COUPON, BOX_VALUE } from '../shoppers/coupons';

/**
 * Just the default variant counts; stock in another size doesn't make a piece available here.
 */
const isInStock = ({ variants }: Product) => stockOf(variants[0].id) > 0;
/**
 * The part before the first slash names the family, so "a/b" and "a/c" belong together. A design
 * without a slash is its own family.
 */
const designOf = ({ design }: Product) => design.split('/')[0];
const title = (plain: string, stressed: string, color: string) => [
  { text: `${plain} `, color: '#1E1F20', fontFamily: 'reg' },
  { text: stressed, color, fontFamily: 'demi' },
];

/** Other kinds of pieces in the same metal and finish. */
const matching = (product: Product) =>
  products.filter(
    ({ jewelleryType, colour, gender, productType }) =>
      jewelleryType === product.jewelleryType && colour === product.colour && gender === product.gender && productType !== product.productType,
  );

/** The best seller of each kind, from other designs. */
function boughtWith(product: Product): Product[] {
  const others = matching(product).filter((other) => designOf(other) !== designOf(product) && isInStock(other));
  // Sorts in place, which leaves the catalogue's order alone because the filter above made a new
  // array.
  others.sort((a, b) => b.popularity - a.popularity);
  const kinds = ['Earrings', 'Bracelets', 'Pendants', 'Gold Pendant', 'Rings'];
  // The order of the kinds decides, not popularity across them. A kind without a piece yields an
  // empty list, which flatMap drops, so the next kind moves up before the cut to three.
  return kinds.flatMap((kind) => others.find(({ productType }) => productType === kind) ?? []).slice(0, 3);
}

function boxConfig(origin: string): BoxConfig {
  const tile = (handle: string) => `${origin}/pictures/tiles/${handle}.webp`;
  const [{ id: variant_id, price }] = GIFT_BOX.variants;
  const image = pictureOf(GIFT_BOX, origin);
  const { name: code, headline, description } = BOX_COUPON;
  // Each handle on the right names both a tile picture and a collection, so a new kind needs both.
  const kinds = { Earrings: 'earrings', Rings: 'rings', Bracelets: 'bracelets', Anklets: 'anklets' };
  return {
    default_collection_id: collection('under-1499').id,
    min_prod: 2,
    max_prod: 5,
    mov_amount: BOX_VALUE,
    image_url: `${origin}/pictures/banners/own-box.webp`,
    discount_data: { code, price, variant_id, image, title: GIFT_BOX.title, info_description: headline, new_info_description: description },
    steps: [
      { title: 'Step 1', icon: tile('earrings'), description: 'Choose two to five pieces' },
      { title: 'Step 2', icon: tile('rings'), description: 'Fill it with ₹1,999 or more' },
      { title: 'Step 3', icon: image, description: 'The keepsake box comes free' },
    ],
    categories: Object.entries(kinds).map(([name, handle]) => ({
      title: name,
      icon: tile(handle),
      payload: { collection_id: collection(handle).id, page: 1, max_price: 2999 },
    })),
  };
}

/** What is sold together with a piece. */
export function bundlesOf(product: Product, origin: string): ProductInfo {
  // Compares by identity: the caller has to pass the catalogue's own object, as a copy of the box
  // would be treated like any other piece.
  if (product === GIFT_BOX) return { build_your_box_config: boxConfig(origin) };
  if (product.jewelleryType === 'personalised') return {};
  const minis = (pieces: Product[]) => pieces.map((piece) => productMini(piece, origin));
  const set = matching(product).filter((other) => designOf(other) === designOf(product));
  const isGold = product.jewelleryType === 'gold';
  const pair_it_with_config = {
    products: set.map(({ id }) => id),
    new_title: title('pair it with', 'its matching pieces', '#E9718B'),
    ...(isGold ? { offer_text: '₹1,000 off the set', offer_code: 'GOLD1000' } : { offer_text: '10% off the set, up to ₹500', offer_code: 'RUVO10' }),
  };
  const both = { pair_it_with_config, fbt_bottom_text: 'Tick a piece to add it to your cart' };
  if (!isGold) return { ...both, frequently_bought: minis(boughtWith(product)) };
  const chains = products.filter(({ jewelleryType, productType }) => jewelleryType === 'gold' && productType === 'Chains');
  // Chains are offered just with a pendant. Other gold pieces send an empty list, and the best
  // sellers go into a field of their own.
  return {
    ...both,
    frequently_bought: product.productType === 'Gold Pendant' ? minis(chains) : [],
    fbt_title: title('choose one', 'gold chain', '#8A5A14'),
    frequently_bought_gold: minis(boughtWith(product)),
    fbt_title_gold_extra: 'Complete the Look',
  };
}
