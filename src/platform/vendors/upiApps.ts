import { links } from '../links';
import { gatewayStandIn } from './gatewayStandIn';
import { record } from './record';

const DEMO_APPS = ['com.google.android.apps.nbu.paisa.user', 'com.phonepe.app', 'net.one97.paytm'];

/** Its packages throw when they are loaded without their native half, and only Android outside the demo shop needs them. */
const phone = (): typeof import('../upiIntent').upiIntent => require('../upiIntent').upiIntent;

async function payInStandIn(intentUrl: string): Promise<void> {
  await gatewayStandIn.checkout('UPI app', /[?&]tr=([^&]+)/.exec(intentUrl)?.[1] ?? '');
}

/** The UPI apps of an Android phone. No real one could pay the demo shop, so there the stand-in plays them. Its short message is `showShortMessage`. */
export const PhonePeSDKManager = {
  /** Their package names. */
  getInstalledUPIApps: async (): Promise<string[]> => ((await gatewayStandIn.isAvailable()) ? DEMO_APPS : phone().installedApps()),

  /** `onReturn` is called once, when the shopper is back, whatever she did there; `onFailure` in its place when no app opened. */
  startUPITransaction(intentUrl: string, packageName: string, onReturn: () => void, onFailure: () => void): void {
    record('upi', 'startUPITransaction', { packageName });
    gatewayStandIn
      .isAvailable()
      .then((isDemoShop) => (isDemoShop ? payInStandIn(intentUrl) : phone().start(intentUrl, packageName)))
      .then(onReturn, onFailure);
  },
};

/** iOS reaches UPI apps by their links. */
export const upiLinks = {
  canOpen: async (url: string): Promise<boolean> => (await gatewayStandIn.isAvailable()) || links.canOpen(url),
  open: async (intentUrl: string): Promise<void> => ((await gatewayStandIn.isAvailable()) ? payInStandIn(intentUrl) : links.open(intentUrl)),
};
