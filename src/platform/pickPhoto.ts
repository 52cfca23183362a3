import type { ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';
import { withoutMetadata } from './photoMetadata';

export type PickerOptions = {
  mediaType?: 'photo' | 'video';
  videoQuality?: 'low' | 'medium' | 'high';
};

export type PickedItem = {
  /** The file's address on the device. */
  uri: string;
  /** A photo's data as text, for uploads that need it in this form. */
  base64?: string;
  fileName?: string;
  /** The media type, such as "image/jpeg". */
  type?: string;
};

/** Less than 1, as Android's picker would then return the original file, which also says where the photo was taken. */
const QUALITY = 0.7;

const UNREADABLE = 'This file can’t be read as a picture. Please choose another one.';
export const CANCELLED = 'User cancelled camera picker';
/** The error after a refused permission. The shopper has already seen where to allow the camera or the library. */
export const DENIED = 'Permission Denied';

/** The extension of a picked file. Its name may contain anything, so only letters and digits count. */
export const extensionOf = (fileName = ''): string | undefined => /\.([a-z\d]+)$/i.exec(fileName)?.[1];

/** The picker needs a number for the quality: its place in this list. */
const VIDEO_QUALITIES = ['high', 'medium', 'low'];

function failureText(error: { code?: unknown; message?: string }): string {
  const code = String(error.code);
  if (/UNAVAILABLE|MISSING_ACTIVITY/.test(code)) return 'Camera not available on device';
  if (/PERMISSION/.test(code)) return 'Permission not satisfied';
  return error.message || CANCELLED;
}

/**
 * One photo or video from the system's picker, or undefined if it returned none. Of a photo's file only the picture is kept,
 * as the file also says where it was taken. Rejects with an error whose message can be shown to the shopper.
 */
export async function pickPhoto(
  open: (options: ImagePickerOptions) => Promise<ImagePickerResult | undefined>,
  { mediaType = 'photo', videoQuality = 'medium' }: PickerOptions,
): Promise<PickedItem | undefined> {
  const answer = await open({
    mediaTypes: mediaType === 'video' ? ['videos'] : ['images'],
    base64: mediaType === 'photo',
    quality: QUALITY,
    videoQuality: VIDEO_QUALITIES.indexOf(videoQuality),
  }).catch((error) => {
    throw new Error(failureText(error));
  });
  if (!answer || answer.canceled) throw new Error(CANCELLED);
  const asset = answer.assets?.[0];
  if (!asset) return undefined;
  const fileName = asset.fileName ?? undefined;
  // In a browser she can choose any file, even a photo where a video is wanted.
  if (mediaType === 'video' && asset.type !== 'image') return { uri: asset.uri, fileName, type: asset.mimeType };
  const photo = await withoutMetadata(asset, QUALITY).catch(() => {
    throw new Error(UNREADABLE);
  });
  return { ...photo, fileName: fileName?.replace(/(\.\w+)?$/, '.jpg'), type: 'image/jpeg' };
}
