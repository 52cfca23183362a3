import { getAppIconName, setAlternateAppIcon } from 'expo-alternate-app-icons';
import { AppState, Platform } from 'react-native';

/** The app's normal icon, for which the package has no name. */
const DEFAULT = 'Default';

/** The app's icon on the phone's home screen. The seasons' icons are listed in `assets/app/seasons.json`. */
export const iconSwitcher = {
  getIcon: async (): Promise<string> => getAppIconName() ?? DEFAULT,
  changeIcon: async (name: string): Promise<void> => void (await setAlternateAppIcon(name === DEFAULT ? null : name)),

  /**
   * Resolves when the icon can be changed without disturbing the shopper. On Android the change closes the app, so there this
   * waits until she leaves the app while nothing is going on.
   */
  whenHarmless: (isIdle: () => boolean): Promise<void> =>
    new Promise((resolve) => {
      if (Platform.OS !== 'android') return resolve();
      const leaving = AppState.addEventListener('change', (state) => {
        if (state !== 'background' || !isIdle()) return;
        leaving.remove();
        resolve();
      });
    }),
};
