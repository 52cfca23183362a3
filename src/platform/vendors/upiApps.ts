import { links } from '../links';
import { gatewayStandIn } from './gatewayStandIn';
import { record } from './record';

const DEMO_APPS = ['com.google.android.apps.nbu.paisa.user', 'com.phonepe.app', 'net.one97.paytm'];

/** Loaded only when it is used, as its packages throw without their native modules. Only Android needs it, and not with the demo shop. */
const phone = (): typeof import('../upiIntent').upiIntent => require('../upiIntent').upiIntent;

async function payInStandIn(intentUrl: string): Promise<void> {
  await gatewayStandIn.checkout('UPI app', /[?&]tr=([^&]+)/.exec(intentUrl)?.[1] ?? '');
}

/** The UPI apps of an Android phone. Real ones can't pay the demo shop, so a stand-in takes their place there. */
export const PhonePeSDKManager = {
  /** Their package names. */
  getInstalledUPIApps: async (): Promise<string[]> => ((await gatewayStandIn.isAvailable()) ? DEMO_APPS : phone().installedApps()),

  /** Calls `onReturn` when the shopper comes back, whatever she did in the other app, or `onFailure` if no app opened. */
  startUPITransaction(intentUrl: string, packageName: string, onReturn: () => void, onFailure: () => void): void {
    record('upi', 'startUPITransaction', { packageName });
    gatewayStandIn
      .isAvailable()
      .then((isDemoShop) => (isDemoShop ? payInStandIn(intentUrl) : phone().start(intentUrl, packageName)))
      .then(onReturn, onFailure);
  },
};

/** On iOS, UPI apps are opened by their links. */
export const upiLinks = {
  canOpen: async (url: string): Promise<boolean> => (await gatewayStandIn.isAvailable()) || links.canOpen(url),
  open: async (intentUrl: string): Promise<void> => ((await gatewayStandIn.isAvailable()) ? payInStandIn(intentUrl) : links.open(intentUrl)),
};
