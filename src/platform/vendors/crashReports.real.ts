import { getCrashlytics, recordError } from '@react-native-firebase/crashlytics';
import type { CrashReports } from './crashReports';

// From here on it also reports what nobody catches.
const crashlytics = getCrashlytics();

export const crashReports: CrashReports = { nonFatal: (error, name) => recordError(crashlytics, error, name) };
