import { tracking } from '@/platform/tracking';
import { engagement } from '@/platform/vendors/engagement';
import { facebookEvents } from '@/platform/vendors/facebookEvents';
import { push } from '@/platform/vendors/push';

async function askForTracking(): Promise<void> {
  const status = await tracking.status();
  if (status === 'authorized' || status === 'unavailable') return;
  const answer = await tracking.request();
  if (answer === 'authorized' || answer === 'denied') facebookEvents.setAdvertiserTracking(answer === 'authorized');
}

/** Asks for permission to track. On iOS, Facebook's SDK starts only after the shopper has answered. */
export const openTrackingPopUp = (): Promise<void> => askForTracking().finally(facebookEvents.init);

/** Asks for permission to notify, if the system still allows the question. True if only the device's settings can give the permission. */
export async function areNotificationsBlocked(): Promise<boolean> {
  const permission = await push.permission();
  if (permission === 'granted') engagement.setupNotificationChannels();
  if (permission !== 'denied') return permission === 'blocked';
  if (await push.requestPermission()) engagement.pushPermissionGranted();
  return (await push.permission()) === 'blocked';
}
