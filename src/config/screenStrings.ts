/*
 * Keeps the wording of two screens in one shared holder, which starts with built-in texts so that
 * a screen has something to draw before the server's texts come. Components read their texts
 * through `useScreenStrings` and are drawn again when the holder changes. New texts enter for one
 * screen at a time, which also stores the table, or as a whole table, which doesn't.
 */
import { keyValue } from '@/platform/keyValue';
import { holder, useHeld } from '@/utils/holder';
import { settings } from './settings';
import { KEYS } from './storageKeys';

export const SCREEN_NAMES = { LOGIN: 'LOGIN', FOUNDER_MESSAGE: 'FOUNDER_MESSAGE' } as const;

/** The server may leave out any text. */
export type ScreenTexts = {
  LOGIN: {
    title?: string;
    subtitle?: string;
    login_input_text?: string;
    login_input_text_placeholder?: string;
    btn_text?: string;
    /** Addresses of the trust badges. */
    info_images?: string[];
    /**
     * Milliseconds by the device's clock, set by `updateScreen`; null in the built-in texts.
     */
    last_updated?: number | null;
  };
  FOUNDER_MESSAGE: { title?: string; content?: string[]; footer?: string; last_updated?: number };
};
type ScreenName = keyof ScreenTexts;

const screens = holder<ScreenTexts>({
  LOGIN: {
    title: 'Find Perfect Silver Jewellery',
    subtitle: 'Get access to your orders, wishlist, recommendations, weekly deals, wallet and more...',
    login_input_text: 'Phone number or email id',
    login_input_text_placeholder: 'Enter 10 digit phone number or email',
    btn_text: 'Request OTP',
    info_images: ['pure-silver', 'free-shipping', 'returns', 'returns'].map((badge) => `${settings.mediaUrl}badge-${badge}.svg`),
    last_updated: null,
  },
  FOUNDER_MESSAGE: {
    title: 'Hello Tulis',
    content: [
      'Thank you for buying from RUVO. Each piece is made with a lot of love, and there is more to discover: our new collections in gold, rose gold, coloured gemstones and oxidised silver have just arrived.',
      `If there is anything that you liked, or that we could do better, please write to me. I read every message myself: ${settings.founderEmail}`,
      'After all, we are a family',
    ],
    footer: `${settings.founderName}\nFounder & CEO`,
  },
});

/** Not in use. */
export const getScreen = <Name extends ScreenName>(name: Name): ScreenTexts[Name] => screens.get()[name];
export const useScreenStrings = <Name extends ScreenName>(name: Name): ScreenTexts[Name] => useHeld(screens)[name];

/** Replaces the texts of one screen, and stores those of all screens for the next launch. */
export function updateScreen<Name extends ScreenName>(name: Name, texts: ScreenTexts[Name]): void {
  // The other screen keeps its texts, but this one is replaced whole: a text that `texts` lacks
  // becomes undefined and doesn't fall back to the built-in one.
  screens.set({ ...screens.get(), [name]: { ...texts, last_updated: Date.now() } });
  // Runs after the holder is set, so the new table is what gets stored. If storing fails, the
  // texts still hold until the app closes.
  keyValue.set(KEYS.SCREEN_STRINGS, JSON.stringify(screens.get())).catch(() => undefined);
}

export function refreshScreens(table: ScreenTexts): ScreenTexts {
  screens.set(table);
  return table;
}
