import { record } from './record';

/** Firebase Crashlytics. */
export const crashReports = {
  /** Reports a failure that the app survived. */
  nonFatal: (error: Error, name?: string) => record('crashReports', 'nonFatal', error.message, name),
};
