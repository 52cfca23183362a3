import { links } from '../links';
import { gatewayStandIn } from './gatewayStandIn';
import { record } from './record';

const DEMO_APPS = ['com.google.android.apps.nbu.paisa.user', 'com.phonepe.app', 'net.one97.paytm'];

async function payInStandIn(intentUrl: string): Promise<void> {
  await gatewayStandIn.checkout('UPI app', /[?&]tr=([^&]+)/.exec(intentUrl)?.[1] ?? '');
}

/** The UPI apps of an Android phone. Its short message is `showShortMessage`. */
export const PhonePeSDKManager = {
  /** Their package names. */
  getInstalledUPIApps: async (): Promise<string[]> => ((await gatewayStandIn.isAvailable()) ? DEMO_APPS : []),

  /** `onReturn` is called once, when the shopper is back, whatever she did there. */
  startUPITransaction(intentUrl: string, packageName: string, onReturn: () => void): void {
    record('upi', 'startUPITransaction', { packageName });
    payInStandIn(intentUrl).then(onReturn, onReturn);
  },
};

/** iOS reaches UPI apps by their links. No real app could pay the demo shop, so there the stand-in takes them. */
export const upiLinks = {
  canOpen: async (url: string): Promise<boolean> => (await gatewayStandIn.isAvailable()) || links.canOpen(url),
  open: async (intentUrl: string): Promise<void> => ((await gatewayStandIn.isAvailable()) ? payInStandIn(intentUrl) : links.open(intentUrl)),
};
