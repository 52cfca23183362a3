import { useRef } from 'react';
import { accepted, isUnanswered, messageOf } from '@/api/answers';
import type { ApiAnswer } from '@/api/client';
import { uploadImage, uploadImageAsBlob } from '@/api/uploads';
import { showDisplayAlert } from '@/components/alerts';
import { useAction } from '@/components/async';
import { showDialog } from '@/platform/dialog';
import { files } from '@/platform/files';
import { getImageFromCamera, getImageFromGallery, type PickedItem } from '@/platform/photoPicker';
import { extensionOf } from '@/platform/pickPhoto';
import { showAlert } from '@/utils/toast';

/** `local_uri` is for the thumbnail, `url` for the claim. */
export type ClaimPhoto = { local_uri: string; url: string };

export const MOST_PHOTOS = 4;

/** Uploads one photo. */
export type Transport = (file: PickedItem) => Promise<ApiAnswer<{ url?: string }>>;

const NOT_UPLOADED = 'Something went wrong while uploading the image. please try again';

const asForm: Transport = async (file) => {
  const stem = `crr_file_${Date.now()}`;
  const form = new FormData();
  form.append('image', await files.read(file.uri), file.fileName || `${stem}.png`);
  form.append('filename', `${stem}.${extensionOf(file.fileName) ?? /^image\/([a-z\d]+)$/i.exec(file.type ?? '')?.[1] ?? 'png'}`);
  return uploadImageAsBlob(form);
};

/** Sends the photo to the upload server, under the name that `nameOf` gives. */
export const asBase64 =
  (nameOf: (file: PickedItem) => string): Transport =>
  (file) =>
    uploadImage({ base64: file.base64 ?? '', name: nameOf(file) });

async function upload(file: PickedItem, transport: Transport): Promise<ClaimPhoto> {
  const url = (await accepted(transport(file))).data?.url;
  if (!url) throw new Error('The answer holds no address');
  return { local_uri: file.uri, url };
}

export const alertFailedUpload = (error: unknown) => showDisplayAlert('', isUnanswered(error) ? messageOf(error) : NOT_UPLOADED, 'OK');

const showFailure = (error: unknown) => (isUnanswered(error) ? alertFailedUpload(error) : showAlert(NOT_UPLOADED));

/**
 * Lets the shopper pick a photo and uploads it at once. `onPhoto` is called after that, so it should add to the list as it is by then. After
 * `giveUp` the upload no longer counts, however it ends.
 */
export function usePhotoUpload(onPhoto: (photo: ClaimPhoto) => void, transport = asForm, onFailure = showFailure) {
  const stop = useRef<() => void>(undefined);
  // A slow phone takes seconds to hand over a photo, so this is busy from the moment that she opens the camera or the gallery.
  const { run, isBusy } = useAction(async (pick: typeof getImageFromGallery) => {
    const givenUp = new Promise<undefined>((resolve) => (stop.current = () => resolve(undefined)));
    const picked = pick().catch((error: Error) => void showAlert(error.message));
    const file = await Promise.race([picked, givenUp]);
    const photo = file && (await Promise.race([upload(file, transport), givenUp]));
    if (photo) onPhoto(photo);
  }, onFailure);
  const fromCamera = () => void run(getImageFromCamera);
  const fromGallery = () => void run(getImageFromGallery);
  const buttons = [
    { text: 'Camera', onPress: fromCamera },
    { text: 'Gallery', onPress: fromGallery },
    { text: 'Cancel', isCancel: true },
  ];
  return {
    isBusy,
    giveUp: () => stop.current?.(),
    fromCamera,
    fromGallery,
    choose: () => showDialog('Camera/Gallery', 'Please select an option', buttons, true),
  };
}
