import { getAppIconName, setAlternateAppIcon } from 'expo-alternate-app-icons';
import { AppState, Platform } from 'react-native';

/** The package has no name for it. */
const DEFAULT = 'Default';

/** "ChangeIcon": the app's picture on the phone's home screen. The others are listed in `assets/app/seasons.json`. */
export const iconSwitcher = {
  getIcon: async (): Promise<string> => getAppIconName() ?? DEFAULT,
  changeIcon: async (name: string): Promise<void> => void (await setAlternateAppIcon(name === DEFAULT ? null : name)),

  /**
   * Waits until a change disturbs nobody. On Android it shuts the entrance through which the app was started, and the app
   * with it: there it waits until the shopper leaves the app with nothing under way.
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
