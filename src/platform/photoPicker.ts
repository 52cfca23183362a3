import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { platform } from './device';
import { showDialog } from './dialog';
import { links } from './links';
import { CANCELLED, DENIED, pickPhoto, type PickedItem, type PickerOptions } from './pickPhoto';

export type { PickedItem, PickerOptions };

/** The system's question, or the sheet the shopper chose from, must have gone before the camera can open. */
const PAUSE_MS = 1000;

async function askForCamera() {
  const { granted } = await requestCameraPermissionsAsync();
  if (granted || platform === 'ios') return;
  showDialog('Permission Denied', 'Please enable camera permission in the app settings.', [
    { text: 'Cancel', isCancel: true },
    { text: 'Open Settings', onPress: links.openSettings },
  ]);
  throw new Error(DENIED);
}

/** Takes a photo, or records a video. Fails with an error whose message is for the shopper. */
export async function getImageFromCamera(options: PickerOptions = {}): Promise<PickedItem> {
  await askForCamera();
  await new Promise((resume) => setTimeout(resume, PAUSE_MS));
  const item = await pickPhoto(launchCameraAsync, options);
  if (!item) throw new Error(CANCELLED);
  return item;
}

/** Picks one from the device's library: nothing when it closed without a photo. Fails as the camera does. */
export const getImageFromGallery = (options: PickerOptions = {}): Promise<PickedItem | undefined> => pickPhoto(launchImageLibraryAsync, options);
