import { useEffect, useState } from 'react';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { useAction } from '@/components/async';
import { links } from '@/platform/links';
import { engagement } from '@/platform/vendors/engagement';
import { push } from '@/platform/vendors/push';

/** Whether notifications are allowed, which is assumed until the device has answered. Once refused, they can be allowed only in its settings. */
export function useNotifications() {
  const [mayNotify, setMayNotify] = useState(true);
  useEffect(() => {
    push.hasPermission().then(setMayNotify, () => undefined);
  }, []);

  const asking = useAction(async () => {
    sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'OcNotifBannerClick', { bannerType: 'notificationBanner' });
    if (!(await push.requestPermission())) return links.openSettings();
    setMayNotify(true);
    engagement.pushPermissionGranted();
  });
  return { mayNotify, openNotificationSettings: () => void asking.run() };
}
