import { startActivityAsync } from 'expo-intent-launcher';
import Share from 'react-native-share';

/**
 * Payment links that only one app opens, as the intent launcher can't choose an app by its package name alone. Android says
 * whether an app is installed only if `app.json` lists its package.
 */
const OWN_LINKS: Record<string, string> = {
  'com.google.android.apps.nbu.paisa.user': 'tez://upi/pay?',
  'com.phonepe.app': 'phonepe://pay?',
  'net.one97.paytm': 'paytmmp://pay?',
};

const COMMON_LINK = 'upi://pay?';

const view = async (data: string) => void (await startActivityAsync('android.intent.action.VIEW', { data }));

/** The UPI apps of an Android phone. */
export const upiIntent = {
  /** Their package names. */
  async installedApps(): Promise<string[]> {
    const packages = Object.keys(OWN_LINKS);
    const answers = await Promise.all(packages.map((name) => Share.isPackageInstalled(name)));
    return packages.filter((_, index) => answers[index].isInstalled);
  },

  /** Resolves when the shopper comes back, and rejects if no app opened. If the named app can't be opened, Android offers the others. */
  start(intentUrl: string, packageName: string): Promise<void> {
    const own = OWN_LINKS[packageName];
    if (!own || !intentUrl.startsWith(COMMON_LINK)) return view(intentUrl);
    return view(own + intentUrl.slice(COMMON_LINK.length)).catch(() => view(intentUrl));
  },
};
