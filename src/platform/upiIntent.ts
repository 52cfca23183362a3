import { startActivityAsync } from 'expo-intent-launcher';
import Share from 'react-native-share';

/**
 * The launcher can't name a package without one of its classes, so an app is reached by its own form of the link.
 * Android tells only of the packages that `app.json` lists.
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

  /** Resolves when the shopper is back, and rejects when no app opened. Where the named one doesn't, Android offers those that do. */
  start(intentUrl: string, packageName: string): Promise<void> {
    const own = OWN_LINKS[packageName];
    if (!own || !intentUrl.startsWith(COMMON_LINK)) return view(intentUrl);
    return view(own + intentUrl.slice(COMMON_LINK.length)).catch(() => view(intentUrl));
  },
};
