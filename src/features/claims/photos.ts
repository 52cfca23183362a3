/** How the photos of a claim are uploaded. */
import { accepted, isUnanswered, messageOf } from '@/api/answers';
import type { ApiAnswer } from '@/api/client';
import { uploadImage, uploadImageAsBlob } from '@/api/uploads';
import { showDisplayAlert } from '@/components/alerts';
import { files } from '@/platform/files';
import type { PickedItem } from '@/platform/photoPicker';
import { extensionOf } from '@/platform/pickPhoto';
import { showAlert } from '@/utils/toast';

/** `local_uri` is for the thumbnail, `url` for the claim. */
export type ClaimPhoto = { local_uri: string; url: string };

export const MOST_PHOTOS = 4;

/** Uploads one photo, and returns its address. */
export type Transport = (file: PickedItem) => Promise<string>;

const NOT_UPLOADED = 'Something went wrong while uploading the image. please try again';

async function addressIn(answer: Promise<ApiAnswer<{ url?: string }>>): Promise<string> {
  const url = (await accepted(answer)).data?.url;
  if (!url) throw new Error('The answer holds no address');
  return url;
}

export const asForm: Transport = async (file) => {
  const stem = `crr_file_${Date.now()}`;
  const form = new FormData();
  form.append('image', await files.read(file.uri), file.fileName || `${stem}.png`);
  form.append('filename', `${stem}.${extensionOf(file.fileName) ?? /^image\/([a-z\d]+)$/i.exec(file.type ?? '')?.[1] ?? 'png'}`);
  return addressIn(uploadImageAsBlob(form));
};

/** Sends the photo to the upload server, under the name that `nameOf` gives. */
export const asBase64 =
  (nameOf: (file: PickedItem) => string): Transport =>
  (file) =>
    addressIn(uploadImage({ base64: file.base64 ?? '', name: nameOf(file) }));

export const alertFailedUpload = (error: unknown) => showDisplayAlert('', isUnanswered(error) ? messageOf(error) : NOT_UPLOADED, 'OK');

export const showFailedUpload = (error: unknown) => (isUnanswered(error) ? alertFailedUpload(error) : showAlert(NOT_UPLOADED));
