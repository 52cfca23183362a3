import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import { CANCELLED, pickPhoto, type PickedItem, type PickerOptions } from './pickPhoto';

/** The browser asks for permission by itself, and opens the camera only right after a press. Without a camera it offers files. */
export async function getImageFromCamera(options: PickerOptions = {}): Promise<PickedItem> {
  const item = await pickPhoto(launchCameraAsync, options);
  if (!item) throw new Error(CANCELLED);
  return item;
}

export const requestLibraryPermission = async (): Promise<void> => undefined;

export const getImageFromGallery = (options: PickerOptions = {}): Promise<PickedItem | undefined> => pickPhoto(launchImageLibraryAsync, options);
