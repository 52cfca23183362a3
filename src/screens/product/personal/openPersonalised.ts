/*
 * Loads a personalised product and assembles its page: the store with its state plus the actions
 * for buying, wishing and sharing. The engraving settings and product details must arrive, or
 * opening fails; the extras and the title are optional and are waited for only within a limit. The
 * names from another colour's page are entered last, once the store and the name writer exist.
 */
import { fbLogContentView } from '@/analytics/reports';
import { dataOf, Refusal } from '@/api/answers';
import type { EngravingConfig } from '@/api/personalisation';
import type { ProductInfo, ProductPageDetails } from '@/api/productPage';
import { ProductApi } from '@/api/products';
import { getCurrentRemoteConfig } from '@/config/remoteConfig';
import type { Go } from '@/navigation/go';
import type { Id, Variant } from '@/records';
import { isSameId } from '@/utils/ids';
import { withTimeout } from '@/utils/withTimeout';
import { asShown, EXTRAS_LIMIT_MS, withAnswer } from '../extras';
import { pageStore, UNKNOWN_STOCK, type Page } from '../page';
import { loadRails } from '../rails';
import { giftWrapTest } from '../variantLoads';
import { wishAndShare } from '../wishAndShare';
import { buyingEngraved } from './buyingEngraved';
import { cleanName, nameNumbers, rulesOf } from './names';
import { nameWriter } from './nameWriter';

const SWATCH_COLOUR_ORDER = { Silver: 1, Golden: 2, 'Rose Gold': 3 };
/**
 * Counts all attempts, including the first.
 */
const TRIES = 4;

async function fetchAddOn(product_id: Id, variant_id?: Id): Promise<EngravingConfig> {
  const { data: answer } = await ProductApi.getPersonlisedProductDetails({ product_id, variant_id: variant_id || undefined });
  // An answer without data is refused as well, as the page can't be built without the settings.
  if (answer.success !== true || !answer.data) throw new Refusal(answer.message || 'Unable to open the product. Please try again');
  return answer.data;
}

async function fetchDetails(id: Id, tries = TRIES): Promise<ProductPageDetails> {
  try {
    // The await is needed inside the try: a promise returned directly would reject outside it and
    // skip the retries.
    return await dataOf(ProductApi.getNewProductDetails({ id }));
  } catch {
    if (tries > 1) return fetchDetails(id, tries - 1);
    throw new Refusal('Unable to fetch product details');
  }
}

/** Only these extras, as the other sections of a product's page would sell the product without its names. */
async function fetchExtras(id: Id, { price }: Variant): Promise<ProductInfo> {
  // A failed request counts as an empty answer, so the page opens without extras.
  const answer = await dataOf(ProductApi.getProductInfo(id, price)).catch(() => ({}));
  const { show_promo_offer, wallet_offer, swatch, product_page_order } = asShown(answer, id, getCurrentRemoteConfig(), SWATCH_COLOUR_ORDER);
  return { show_promo_offer, wallet_offer, swatch, product_page_order };
}

/**
 * Resolves when the page can be rendered. It sells a single variant, as each colour has a page of its own. `typed` are the names
 * from another colour's page.
 */
export async function openPersonalised(id: Id | undefined, variantId: Id | undefined, go: Go, typed: string[] = []): Promise<Page> {
  if (!id) throw new Error('No product is named');
  // Started before the required requests so that it runs alongside them. Its failure is caught
  // right here and only leaves the title out.
  const silverText = dataOf(ProductApi.getSilverText(id)).catch(() => undefined);
  const [addOn, named] = await Promise.all([fetchAddOn(id, variantId), fetchDetails(id)]);
  fbLogContentView(id, Number(addOn.price) || 0);

  // The position of the variant among the colours. It picks the product id and the finish below,
  // so ids and colors must be in the same order; an unknown variant falls back to the first.
  const place = Math.max(0, addOn.ids?.findIndex(({ variant_id }) => isSameId(variant_id, addOn.variant_id)) ?? 0);
  const variantIn = ({ variants }: ProductPageDetails) => variants?.find((own) => isSameId(own.id, addOn.variant_id));
  // The settings decide which variant is sold. If the details of the named product don't contain
  // it, it belongs to another colour's product, and that one is fetched instead.
  const details = variantIn(named) ? named : await fetchDetails(addOn.ids?.[place]?.product_id ?? addOn.id);
  const [product, variant] = [details.product_mini, variantIn(details)];
  if (!product || !variant) throw new Refusal('Oops! Error in fetching variant!');

  const store = pageStore({
    product,
    variant,
    details: { ...details, variants: [variant], videos: [] },
    // The product is made after the order, so it is always in stock.
    stock: { ...UNKNOWN_STOCK, isKnown: true },
    isPersonalised: true,
    names: nameNumbers(addOn).map(() => ''),
    finalPrice: Number(variant.price) || 0,
  });
  // Reads the store at the moment an answer arrives, so the extras and the title can come in
  // either order without overwriting each other.
  const add = (answer: ProductInfo) => store.change({ info: { ...store.get().info, ...withAnswer({}, answer) } });
  // The section order is split off here, because it goes into the details and not into the info.
  const order = fetchExtras(product.id, variant).then(({ product_page_order, ...extras }) => {
    add(extras);
    return product_page_order;
  });
  const title = silverText.then((info_title) => add({ info_title }));
  // An order that comes later isn't used, as it would move the page while she types.
  const [product_page_order] = await Promise.all([withTimeout(EXTRAS_LIMIT_MS, order), withTimeout(EXTRAS_LIMIT_MS, title)]);
  store.change({ details: { ...store.get().details, product_page_order } });
  // A colour without an entry gets an empty finish, for which the previews have default metals.
  const engraving = { addOn, finish: addOn.colors?.[place] ?? {}, ...nameWriter(store, addOn) };
  store.change({ engraving });
  for (const number of nameNumbers(addOn)) {
    const rules = rulesOf(addOn, number);
    // This colour may have other rules than the one the names were typed for, so they are cleaned
    // again. The cut is separate, as cleanName doesn't limit the length.
    const name = cleanName(typed[number - 1] ?? '', rules).slice(0, rules.max);
    // Goes through updateName, as typing does, so that the price and the Hindi script are brought
    // up to date too.
    if (name) engraving.updateName(number - 1, name);
  }
  // Not awaited: the gift wrap option can appear after the page is open.
  giftWrapTest()(variant.id).then((showGiftWrap) => store.change({ showGiftWrap }));
  loadRails(store);
  // There is just one variant, so switching does nothing.
  return { ...store, ...buyingEngraved(store, engraving, go), ...wishAndShare(store), setActiveVariant: () => undefined };
}
