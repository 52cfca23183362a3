import { useEffect, useEffectEvent, useState } from 'react';
import { settings } from '@/config/settings';
import { platform } from '@/platform/device';
import { PhonePeSDKManager, upiLinks } from '@/platform/vendors/upiApps';
import './standIn';

/** In the order of their tiles. */
export const UPI_APPS = {
  gpay: { label: 'GooglePay', android: 'com.google.android.apps.nbu.paisa.user', ios: 'GPAY', link: 'gpay://upi/pay' },
  paytm: { label: 'Paytm', android: 'net.one97.paytm', ios: 'PAYTM', link: 'paytmmp://upi/pay' },
  phonepe: { label: 'PhonePe', android: 'com.phonepe.app', ios: 'PHONEPE', link: 'ppe://pay' },
};

export type UpiApp = keyof typeof UPI_APPS;

const ALL = Object.keys(UPI_APPS) as UpiApp[];
const NONE: UpiApp[] = [];

const TARGETS: Record<string, { android: string; ios: string }> = { ...UPI_APPS, preprod: { android: 'com.phonepe.app.preprod', ios: 'PHONEPE' } };

/** An app's package on Android, its code on iOS. Throws for an app that is not known. */
export const getProviderBasedOnPlatform = (app: string): string => TARGETS[app][platform];

const PROBE_QUERY = `?pa=${settings.upiProbePayee}&pn=RUVO&am=10.00&mam=10.00&mc=5311&mode=04&purpose=00&tr=probe&tn=probe`;

async function checkEnabledApps(): Promise<UpiApp[]> {
  if (platform === 'android') {
    const packages = await PhonePeSDKManager.getInstalledUPIApps();
    return ALL.filter((app) => packages.includes(UPI_APPS[app].android));
  }
  const answers = await Promise.all(ALL.map((app) => upiLinks.canOpen(UPI_APPS[app].link + PROBE_QUERY).catch(() => false)));
  return ALL.filter((_, index) => answers[index]);
}

/** The UPI apps on this phone, looked up once. Until that is done, iOS offers all of them and Android none. */
export function useInstalledUpiApps(isWanted = true, onFailure?: (error: unknown) => void): UpiApp[] {
  const [apps, setApps] = useState(platform === 'ios' ? ALL : NONE);
  const fail = useEffectEvent((error: unknown) => onFailure?.(error));
  useEffect(() => {
    if (isWanted) checkEnabledApps().then(setApps, (error) => fail(error));
  }, [isWanted]);
  return isWanted ? apps : NONE;
}
