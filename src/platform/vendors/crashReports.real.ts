import { getCrashlytics, recordError } from '@react-native-firebase/crashlytics';
import type { CrashReports } from './crashReports';

// From here on, uncaught errors are reported too.
const crashlytics = getCrashlytics();

export const crashReports: CrashReports = { nonFatal: (error, name) => recordError(crashlytics, error, name) };
