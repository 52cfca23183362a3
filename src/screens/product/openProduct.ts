import { quietly } from '@/analytics/quietly';
import { Refusal } from '@/api/answers';
import { ProductApi } from '@/api/products';
import { SharingApi } from '@/api/sharing';
import { isAnklet } from '@/features/cards/productRequests';
import { variantTitle } from '@/features/cards/variantTitle';
import type { Go } from '@/navigation/go';
import type { ProductPageParams } from '@/navigation/routeParams';
import { preloadPicture } from '@/platform/Picture';
import type { Id, ProductMini, Variant } from '@/records';
import { withTimeout } from '@/utils/withTimeout';
import { buying } from './buying';
import { EXTRAS_LIMIT_MS } from './extras';
import { pageStore, type Page } from './page';
import { loadRails } from './rails';
import { triggerInitialEvents } from './reports';
import { variantLoads } from './variantLoads';
import { wishAndShare } from './wishAndShare';

export type Arrival = { id?: Id; handle?: string; attributionToken?: string | null; isChooseMto?: boolean };

/** What was chosen on the page of the same piece in another finish. */
export type Chosen = ProductPageParams['chosen'];

/** Thrown if the shop has no product with the link's handle. */
export class UnknownLink extends Refusal {}

async function idOfHandle(handle: string): Promise<Id> {
  const { data: answer } = await SharingApi.getProductFromHandle({ handle });
  if (answer.success !== true || !answer.data?.id) throw new UnknownLink();
  return answer.data.id;
}

/** The variant that was chosen in another finish. Else the first one, but of anklets, which are sold singly and as a pair, the pair. */
const getInitialVariant = (product: ProductMini, variants: Variant[], chosen: Chosen): Variant =>
  (chosen?.variantTitle && variants.find((variant) => variantTitle(variant) === chosen.variantTitle)) ||
  (isAnklet(product) && variants[1]) ||
  variants[0];

/** Resolves when the page can be rendered. For a personalised product, which has a page of its own, it returns only the id. */
export async function openProduct(arrival: Arrival, go: Go, chosen?: Chosen): Promise<{ id: Id; page?: Page }> {
  const id = arrival.id || (arrival.handle && (await idOfHandle(arrival.handle)));
  if (!id) throw new Error('No product is named');
  const details = (await ProductApi.getNewProductDetails({ id })).data.data;
  const product = details?.product_mini;
  if (product?.jewellery_type === 'personalised') return { id };
  if (!product || !details.variants?.length) throw new Error('The answer holds no product');

  const variant = getInitialVariant(product, details.variants, chosen);
  const store = pageStore({ product, details, variant, isChooseMto: !!arrival.isChooseMto });
  const { load, setActiveVariant, extrasSettled } = variantLoads(store);
  const extras = load(variant);
  // Loads the first picture while the extras load.
  if (details.images?.[0]?.src) preloadPicture(details.images[0].src);
  loadRails(store);
  // Not after the extras, as she may leave before they come.
  quietly(() => triggerInitialEvents(store.get(), arrival.attributionToken));
  await withTimeout(EXTRAS_LIMIT_MS, extras);
  const actions = buying(store, { go, attributionToken: arrival.attributionToken, extrasSettled });
  return { id, page: { ...store, ...actions, ...wishAndShare(store), setActiveVariant } };
}
