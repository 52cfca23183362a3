import { getTrackingPermissionsAsync, isAvailable, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

/** "denied" also where the phone's settings forbid the question. */
export type TrackingStatus = 'authorized' | 'denied' | 'undetermined' | 'unavailable';

const statusOf = ({ granted, status }: { granted: boolean; status: string }): TrackingStatus =>
  granted ? 'authorized' : status === 'denied' ? 'denied' : 'undetermined';

/** The question of iOS whether the app may follow the shopper into other apps. */
export const tracking = {
  status: async (): Promise<TrackingStatus> => (isAvailable() ? statusOf(await getTrackingPermissionsAsync()) : 'unavailable'),
  request: async (): Promise<TrackingStatus> => statusOf(await requestTrackingPermissionsAsync()),
};
