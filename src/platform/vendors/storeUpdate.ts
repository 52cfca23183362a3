import { checkForUpdate, startUpdate } from 'expo-in-app-updates';

/** Google Play covers the app until the update is there, and the package installs it. iOS shows the app's page in the store. */
async function updateInPlace(): Promise<void> {
  if ((await checkForUpdate()).updateAvailable) await startUpdate(true);
}

/** Brings the newest version from the store, if there is one, over the open app. Nobody waits for it or hears of a failure. */
export async function checkPlaystoreUpdate(): Promise<true> {
  updateInPlace().catch(() => undefined);
  return true;
}
