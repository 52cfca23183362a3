import type { Real } from './real';
import { record } from './record';

/** Firebase Crashlytics. */
const standIn = {
  /** Reports a failure that the app survived. */
  nonFatal: (error: Error, name?: string) => record('crashReports', 'nonFatal', error.message, name),
};

export type CrashReports = Real<typeof standIn>;

export const crashReports: CrashReports =
  process.env.EXPO_OS !== 'web' && process.env.EXPO_PUBLIC_FIREBASE_FILES ? require('./crashReports.real').crashReports : standIn;
