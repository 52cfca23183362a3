import { keyValue } from '@/platform/keyValue';
import { HOMEPAGE_ITEMS, type HomepageItem } from '@/shell/config/storageKeys';
import type { ProductMini } from '@/store/models';
import { parseJson } from '@/utils/json';

/** In the order of the read; `PERSONALISED_COLLECTION` is not among them. */
const READ_ITEMS = [
  'FIRST_SET_CATEGORIES',
  'SECOND_SET_CATEGORIES',
  'BANNER_SLIDES',
  'RECOMMENDED_ITEMS',
  'NEW_ARRIVALS',
  'BESTSELLERS',
  'FLASH_SALE',
  'GIFTS',
  'DYNAMIC_HOME_CONTENT',
] as const satisfies readonly HomepageItem[];

type CollectionOfProducts = { collection?: Record<string, unknown>; items?: ProductMini[] };

/** An entry is a name, its JSON text, and the time, which is not kept. Nobody waits for it. */
export function saveHomePageItem([name, text]: [name: HomepageItem, text: string, time: number]): void {
  keyValue.set(HOMEPAGE_ITEMS[name], text).catch(() => undefined);
}

const asList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** The initial values that the home screen takes from the last visit. */
function homeState(values: Partial<Record<HomepageItem, unknown>>, allPresent: boolean) {
  const newArrivals = (values.NEW_ARRIVALS ?? {}) as CollectionOfProducts;
  const bestSellers = (values.BESTSELLERS ?? {}) as CollectionOfProducts;
  const neverComing = (values.FLASH_SALE ?? {}) as CollectionOfProducts;
  return {
    firstSet: asList(values.FIRST_SET_CATEGORIES),
    secondSet: asList(values.SECOND_SET_CATEGORIES),
    sliderSet: asList(values.BANNER_SLIDES),
    recoList: asList(values.RECOMMENDED_ITEMS) as ProductMini[],
    showReco: true,
    showNewCollection: !!newArrivals.collection,
    newCollection: newArrivals.collection ?? null,
    newCollectionProducts: asList(newArrivals.items) as ProductMini[],
    showBestSeller: !!bestSellers.collection,
    bestSellerCollection: bestSellers.collection ?? null,
    bestSellerProducts: asList(bestSellers.items) as ProductMini[],
    neverComingCollection: neverComing.collection ?? null,
    neverComingProducts: asList(neverComing.items) as ProductMini[],
    showLoader10: !allPresent,
    presentsData: values.GIFTS ?? [],
    dynamicHomeContent: asList(values.DYNAMIC_HOME_CONTENT),
    showLoader3: !values.GIFTS,
  };
}

export type HomeCache = { cache: ReturnType<typeof homeState>; allPresent: boolean };

/** What the home screen can show before its requests are answered. Never rejects. */
export async function readHomeCache(): Promise<HomeCache> {
  const texts = await keyValue.multiGet(READ_ITEMS.map((name) => HOMEPAGE_ITEMS[name]));
  const values = Object.fromEntries(READ_ITEMS.map((name, index) => [name, parseJson(texts[index])]));
  const allPresent = texts.every(Boolean);
  return { cache: homeState(values, allPresent), allPresent };
}
