import { refreshScreens, SCREEN_NAMES, updateScreen, type ScreenTexts } from '@/config/screenStrings';
import { KEYS } from '@/config/storageKeys';
import { storedObject, storedStatics } from '@/config/storedStatics';

const { LOGIN, FOUNDER_MESSAGE } = SCREEN_NAMES;

/** Sets the screens' texts: first those saved by an earlier launch, then the server's. If the server has none for a screen, it keeps its texts. */
export async function refreshScreenStrings(): Promise<void> {
  const saved = await storedObject(KEYS.SCREEN_STRINGS);
  if (saved?.[LOGIN] && saved[FOUNDER_MESSAGE]) refreshScreens(saved as ScreenTexts);

  const { loginContent, thankYouContent } = (await storedStatics()) ?? {};
  if (loginContent) updateScreen(LOGIN, loginContent);
  if (thankYouContent) updateScreen(FOUNDER_MESSAGE, thankYouContent);
}
