import type { ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';
import { redraw } from './redraw';

export type PickerOptions = {
  mediaType?: 'photo' | 'video';
  /** Of a recorded video. */
  videoQuality?: 'low' | 'medium' | 'high';
};

export type PickedItem = {
  /** Of the file on this device. */
  uri: string;
  /** A photo's data as text, for uploads that send it so. */
  base64?: string;
  fileName?: string;
  /** The media type, such as "image/jpeg". */
  type?: string;
};

/** At 1 Android's picker would hand on the file as it is, with the place where it was taken. */
const QUALITY = 0.7;

const UNREADABLE = 'This file can’t be read as a picture. Please choose another one.';
export const CANCELLED = 'User cancelled camera picker';
/** The shopper has been told where to allow the camera or the library. */
export const DENIED = 'Permission Denied';

/** A picked file's name comes from outside: only letters and digits count as its extension. */
export const extensionOf = (fileName = ''): string | undefined => /\.([a-z\d]+)$/i.exec(fileName)?.[1];

/** In the order of the system picker's own numbers. */
const VIDEO_QUALITIES = ['high', 'medium', 'low'];

function failureText(error: { code?: unknown; message?: string }): string {
  const code = String(error.code);
  if (/UNAVAILABLE|MISSING_ACTIVITY/.test(code)) return 'Camera not available on device';
  if (/PERMISSION/.test(code)) return 'Permission not satisfied';
  return error.message || CANCELLED;
}

/**
 * One photo or video from the system's picker, or nothing when it closed without one. A photo is drawn anew, so that it tells
 * nobody where it was taken. Whatever goes wrong is an error whose message is for the shopper.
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
  // A browser lets her choose any file, also a photo where a video was asked for.
  if (mediaType === 'video' && asset.type !== 'image') return { uri: asset.uri, fileName, type: asset.mimeType };
  const drawn = await redraw(asset, QUALITY).catch(() => {
    throw new Error(UNREADABLE);
  });
  return { ...drawn, fileName: fileName?.replace(/(\.\w+)?$/, '.jpg'), type: 'image/jpeg' };
}
