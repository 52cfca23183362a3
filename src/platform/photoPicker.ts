import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync, requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import { Platform } from 'react-native';
import { platform } from './device';
import { showDialog } from './dialog';
import { links } from './links';
import { CANCELLED, DENIED, pickPhoto, type PickedItem, type PickerOptions } from './pickPhoto';

export type { PickedItem, PickerOptions };

/** The camera can't open before the permission dialog, or the sheet that offered it, has closed. */
const PAUSE_MS = 1000;

/** From this Android version on, the library opens without permission. */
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

/** Asks for permission to open the library, which only older Android phones need. If the shopper refuses, it shows how to allow it and rejects. */
export async function requestLibraryPermission(): Promise<void> {
  if (platform === 'ios' || Number(Platform.Version) >= OPEN_LIBRARY_API) return;
  const { granted } = await requestMediaLibraryPermissionsAsync(true);
  if (!granted) refuse('Please enable permission in the app settings.');
}

/** Takes a photo, or records a video. Rejects with an error whose message can be shown to the shopper. */
export async function getImageFromCamera(options: PickerOptions = {}): Promise<PickedItem> {
  await askForCamera();
  await new Promise((resume) => setTimeout(resume, PAUSE_MS));
  const item = await pickPhoto(launchCameraAsync, options);
  if (!item) throw new Error(CANCELLED);
  return item;
}

/** Picks a photo or video from the device's library. Undefined if the library returned none. Rejects like `getImageFromCamera`. */
export const getImageFromGallery = (options: PickerOptions = {}): Promise<PickedItem | undefined> => pickPhoto(launchImageLibraryAsync, options);
