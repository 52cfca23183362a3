import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync, requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import { Platform } from 'react-native';
import { platform } from './device';
import { showDialog } from './dialog';
import { links } from './links';
import { CANCELLED, DENIED, pickPhoto, type PickedItem, type PickerOptions } from './pickPhoto';

export type { PickedItem, PickerOptions };

/** The system's question, or the sheet the shopper chose from, must have gone before the camera can open. */
const PAUSE_MS = 1000;

/** From this Android version on, the library opens without leave. */
const OPEN_LIBRARY_API = 33;

function refuse(advice: string): never {
  showDialog('Permission Denied', advice, [
    { text: 'Cancel', isCancel: true },
    { text: 'Open Settings', onPress: links.openSettings },
  ]);
  throw new Error(DENIED);
}

async function askForCamera() {
  const { granted } = await requestCameraPermissionsAsync();
  if (!granted && platform !== 'ios') refuse('Please enable camera permission in the app settings.');
}

/** Older Android phones ask before the library opens. Fails, with the way to the settings shown, when the shopper refuses. */
export async function requestLibraryPermission(): Promise<void> {
  if (platform === 'ios' || Number(Platform.Version) >= OPEN_LIBRARY_API) return;
  const { granted } = await requestMediaLibraryPermissionsAsync(true);
  if (!granted) refuse('Please enable permission in the app settings.');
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
