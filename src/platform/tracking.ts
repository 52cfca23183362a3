import { getTrackingPermissionsAsync, isAvailable, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

/** "denied" also if the phone's settings forbid apps to ask. */
export type TrackingStatus = 'authorized' | 'denied' | 'undetermined' | 'unavailable';

const statusOf = ({ granted, status }: { granted: boolean; status: string }): TrackingStatus =>
  granted ? 'authorized' : status === 'denied' ? 'denied' : 'undetermined';

/** Permission to track the shopper across other apps, which only iOS requires. */
export const tracking = {
  status: async (): Promise<TrackingStatus> => (isAvailable() ? statusOf(await getTrackingPermissionsAsync()) : 'unavailable'),
  request: async (): Promise<TrackingStatus> => statusOf(await requestTrackingPermissionsAsync()),
};
