import * as Application from 'expo-application';
import Constants from 'expo-constants';
import type { ComponentType } from 'react';

const runningUpdate: () => { label: string } | null =
  process.env.EXPO_OS !== 'web' && process.env.EXPO_PUBLIC_UPDATES_URL ? require('./scriptUpdates.real').runningUpdate : () => null;

/** The service for over-the-air updates, which accepts only signed code. If it is switched off, there are no updates. */
export const scriptUpdates = {
  wrap: <Props extends object>(root: ComponentType<Props>): ComponentType<Props> => root,
  getConfiguration: async (): Promise<{ appVersion: string }> => ({
    appVersion: Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '',
  }),
  /** The running update; null if the app runs the code that it was built with. */
  getUpdateMetadata: async () => runningUpdate(),
};
