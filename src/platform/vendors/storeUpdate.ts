import { checkForUpdate, startUpdate } from 'expo-in-app-updates';

/** Google Play covers the app while it downloads and installs the update. iOS shows the app's page in the store. */
async function updateInPlace(): Promise<void> {
  if ((await checkForUpdate()).updateAvailable) await startUpdate(true);
}

/** Starts an update from the store if there is a newer version. It runs in the background, and failures are ignored. */
export async function checkPlaystoreUpdate(): Promise<true> {
  updateInPlace().catch(() => undefined);
  return true;
}
