import { refreshScreens, SCREEN_NAMES, updateScreen, type ScreenTexts } from '@/config/screenStrings';
import { KEYS } from '@/config/storageKeys';
import { storedObject, storedStatics } from '@/config/storedStatics';

const { LOGIN, FOUNDER_MESSAGE } = SCREEN_NAMES;

/** Sets the texts of screens: first those that an earlier launch saved, then the server's. A screen for which the server sends none keeps its texts. */
export async function refreshScreenStrings(): Promise<void> {
  const saved = await storedObject(KEYS.SCREEN_STRINGS);
  if (saved?.[LOGIN] && saved[FOUNDER_MESSAGE]) refreshScreens(saved as ScreenTexts);

  const { loginContent, thankYouContent } = (await storedStatics()) ?? {};
  if (loginContent) updateScreen(LOGIN, loginContent);
  if (thankYouContent) updateScreen(FOUNDER_MESSAGE, thankYouContent);
}
