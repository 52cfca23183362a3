import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { getVersionName } from '@/utils/format';

/** Not in use. Stores which version of the app ran last. */
export async function checkAppState(): Promise<void> {
  const [stored, running] = await Promise.all([keyValue.get(KEYS.appVersion), getVersionName()]);
  if (stored !== running) await keyValue.set(KEYS.appVersion, running).catch(() => undefined);
}
