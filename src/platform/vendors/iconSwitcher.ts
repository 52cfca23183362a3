import { getAppIconName, setAlternateAppIcon } from 'expo-alternate-app-icons';

/** The package has no name for it. */
const DEFAULT = 'Default';

/** "ChangeIcon": the app's picture on the phone's home screen. The others are listed in `assets/app/seasons.json`. */
export const iconSwitcher = {
  getIcon: async (): Promise<string> => getAppIconName() ?? DEFAULT,
  changeIcon: async (name: string): Promise<void> => void (await setAlternateAppIcon(name === DEFAULT ? null : name)),
};
