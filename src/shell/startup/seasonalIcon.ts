import seasons from '@/assets/app/seasons.json';
import { KEYS } from '@/config/storageKeys';
import { storedStatics } from '@/config/storedStatics';
import { currentRouteName } from '@/navigation/navigate';
import { downloadAnimation } from '@/platform/animationDocument';
import { keyValue } from '@/platform/keyValue';
import { iconSwitcher } from '@/platform/vendors/iconSwitcher';
import { newestOnly } from '@/utils/newest';

export const LOTTIE_CONSTS = {
  LOADER_JSON: KEYS.LOADER_JSON,
  LOADER_JSON_EXPIRY: KEYS.LOADER_JSON_EXPIRY,
  ORDER_DETAILS_JSON: KEYS.ORDER_DETAILS_JSON,
  ORDER_DETAILS_JSON_EXPIRY: KEYS.ORDER_DETAILS_JSON_EXPIRY,
} as const;

const DEFAULT_ICON = 'Default';
const ICONS = [DEFAULT_ICON, ...Object.keys(seasons)];
const ICON_DELAY_MS = 10_000;

let shouldLoadNewIcon = true;

/** Set to false for this launch if a push message or a link opened the app, as some phones close an app when its icon changes. */
export const setShouldLoadNewIcon = (value: boolean) => {
  shouldLoadNewIcon = value;
};
/** Not in use. */
export const getShouldLoadNewIcon = () => shouldLoadNewIcon;

type IconOffer = { name?: string; start_at?: number | string; end_at?: number | string };

/** The icon that the server offers, if now is after its start and before its end. Otherwise the normal one. */
export function chooseIcon(offer: IconOffer | null | undefined, now: number): string {
  const start = parseInt(String(offer?.start_at), 10);
  const end = parseInt(String(offer?.end_at), 10);
  const isOn = start && end && start < now && now < end;
  return isOn && offer?.name && ICONS.includes(offer.name) ? offer.name : DEFAULT_ICON;
}

/** Only the newest choice counts. Late static content leads to a second one, and after two changes in one launch Android would show two icons. */
const choose = newestOnly();

function scheduleIcon(name: string) {
  const isNewest = choose();
  const isWanted = () => shouldLoadNewIcon && isNewest();
  setTimeout(async () => {
    try {
      if (!isWanted() || (await iconSwitcher.getIcon()) === name) return;
      // Only from the home screen, as from others the shopper may leave the app for a moment, to pay, to read a password or to pick a photo.
      await iconSwitcher.whenHarmless(() => currentRouteName() === 'Home');
      if (isWanted()) await iconSwitcher.changeIcon(name);
    } catch {
      // The icon in use stays.
    }
  }, ICON_DELAY_MS);
}

type AnimationOffer = { json?: string; expiration?: number | string };

/** Keeps the earlier copy when the download fails or brings no animation. */
async function cacheAnimation(offer: AnimationOffer | null | undefined, jsonKey: string, expiryKey: string) {
  if (!offer?.json || !offer.expiration) return;
  try {
    const animation = await downloadAnimation(offer.json);
    await keyValue.set(expiryKey, String(offer.expiration));
    await keyValue.set(jsonKey, JSON.stringify(animation));
  } catch {
    // The earlier copy stays.
  }
}

/** Changes the app's icon for the season, and downloads the animations that replace the built-in ones. */
export async function cacheLoaders(): Promise<void> {
  const statics = await storedStatics();
  if (!statics) return;
  const { app_logo, loading, order_details } = statics.lottieContent ?? {};
  scheduleIcon(chooseIcon(app_logo, Date.now()));
  await cacheAnimation(loading, LOTTIE_CONSTS.LOADER_JSON, LOTTIE_CONSTS.LOADER_JSON_EXPIRY);
  await cacheAnimation(order_details, LOTTIE_CONSTS.ORDER_DETAILS_JSON, LOTTIE_CONSTS.ORDER_DETAILS_JSON_EXPIRY);
}
