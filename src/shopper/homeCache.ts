import type { PageSection } from '@/api/home';
import { HOMEPAGE_ITEMS, type HomepageItem } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import type { ProductMini } from '@/records';
import { parseJson } from '@/utils/json';

/** Two of these are shown. Of the others it only matters whether they exist. */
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

/** Stores an item's JSON text in the background. The time in the entry is ignored. */
export function saveHomePageItem([name, text]: [name: HomepageItem, text: string, time?: number]): void {
  keyValue.set(HOMEPAGE_ITEMS[name], text).catch(() => undefined);
}

function listIn<Item>(text: string | null): Item[] {
  const list = parseJson(text);
  return Array.isArray(list) ? list : [];
}

/** What the home screen shows from the last visit until new data has loaded. */
export type HomeCache = {
  dynamicHomeContent: PageSection[];
  recoList: ProductMini[];
  /** Something is missing, so the home screen starts with the skeleton. */
  showLoader10: boolean;
};

/** Never rejects. */
export async function readHomeCache(): Promise<HomeCache> {
  const texts = await keyValue.multiGet(READ_ITEMS.map((name) => HOMEPAGE_ITEMS[name]));
  return {
    dynamicHomeContent: listIn(texts[READ_ITEMS.indexOf('DYNAMIC_HOME_CONTENT')]),
    recoList: listIn(texts[READ_ITEMS.indexOf('RECOMMENDED_ITEMS')]),
    showLoader10: !texts.every(Boolean),
  };
}
