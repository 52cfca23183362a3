import { dataOf } from '@/api/answers';
import { HomeApi } from '@/api/home';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { parseJson } from '@/utils/json';
import type { DrawerMenuItem } from './tree';

const asTree = (content: unknown) => (Array.isArray(content) ? (content as DrawerMenuItem[]) : null);

/** The backend's menu: the one that was stored at start-up, otherwise a fetched one. Null if there is none; never rejects. */
export async function readTree(): Promise<DrawerMenuItem[] | null> {
  const record = parseJson<{ drawerContent?: unknown }>(await keyValue.get(KEYS.RUVO_APP_DRAWER_CONTENT));
  if (record !== null) return asTree(record.drawerContent);

  const drawerContent = asTree(await dataOf(HomeApi.fetchHamburgerRes()).catch(() => null));
  if (drawerContent) keyValue.set(KEYS.RUVO_APP_DRAWER_CONTENT, JSON.stringify({ drawerContent, timestamp: Date.now() })).catch(() => undefined);
  return drawerContent;
}
