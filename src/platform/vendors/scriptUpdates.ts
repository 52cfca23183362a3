import * as Application from 'expo-application';
import Constants from 'expo-constants';
import type { ComponentType } from 'react';

const runningUpdate: () => { label: string } | null =
  process.env.EXPO_OS !== 'web' && process.env.EXPO_PUBLIC_UPDATES_URL ? require('./scriptUpdates.real').runningUpdate : () => null;

/** The over-the-air update service. Code is only ever taken from a signed bundle, and without the service there is none. */
export const scriptUpdates = {
  wrap: <Props extends object>(root: ComponentType<Props>): ComponentType<Props> => root,
  getConfiguration: async (): Promise<{ appVersion: string }> => ({
    appVersion: Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '',
  }),
  /** The running update; null when the app runs the scripts it was shipped with. */
  getUpdateMetadata: async () => runningUpdate(),
};
