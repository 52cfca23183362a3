/*
 * Lets the shopper take, choose or delete the profile photo. The dialogs lead to one action, which
 * uploads or deletes and shows a local preview meanwhile. The server is changed first, then the
 * store and the profile through `keep`, and only if the same shopper is still signed in. Failures
 * while picking and failures while uploading are reported separately.
 */
import { useState } from 'react';
import { accepted, dataOf, messageOf, TRY_AGAIN } from '@/api/answers';
import { sameLogin } from '@/api/identity';
import { uploadImage } from '@/api/uploads';
import { UserApi } from '@/api/user';
import { useAction } from '@/components/async';
import { addressIn, uriOf } from '@/features/profile/profileCard';
import { showDialog } from '@/platform/dialog';
import { getImageFromCamera, getImageFromGallery, requestLibraryPermission, type PickedItem } from '@/platform/photoPicker';
import { CANCELLED, DENIED } from '@/platform/pickPhoto';
import type { Picture } from '@/records';
import { changeProfile } from '@/shopper/account';
import { store } from '@/store';
import { setUserProfilePic } from '@/store/actions';
import { showAlert } from '@/utils/toast';

const CANCEL = { text: 'CANCEL', isCancel: true };

/** The store gets only the address of the uploaded picture: the picked file is too large to keep, and may be gone at the next launch. */
function keep(record: { url?: string } | null) {
  store.dispatch(setUserProfilePic(record && { uri: record.url }));
  // The profile holds the whole record as JSON text, and an empty text when there is no photo.
  return changeProfile({ dp: record ? JSON.stringify(record) : '' });
}

export async function uploadImageToAws({ base64 }: PickedItem): Promise<void> {
  if (!base64) throw new Error('The picture came without its data');
  const isSameLogin = sameLogin();
  const { first_name, email, phone } = store.getState().settings.userProfile ?? {};
  // Missing parts stay empty, so a profile without name and contacts gives "__", the time and
  // ".png". The time keeps successive uploads apart.
  const record = await dataOf(uploadImage({ base64, name: `${first_name ?? ''}_${email || phone || ''}_${Date.now()}.png` }));
  if (!record.url) throw new Error('The picture was stored without an address');
  // Otherwise the photo would go to the account of whoever has signed in since.
  if (!isSameLogin()) return;
  // The file is stored by now, but it becomes the profile photo only with this second request.
  await accepted(UserApi.uploadDp({ dp: record }));
  if (isSameLogin()) await keep(record);
}

/**
 * An empty dp removes the photo. The local copies go only after the server has accepted, so a
 * failure leaves them in place.
 */
export async function deleteProfilePic(): Promise<void> {
  const isSameLogin = sameLogin();
  await accepted(UserApi.uploadDp({ dp: '' }));
  if (isSameLogin()) await keep(null);
}

/**
 * The picture may be known from the profile or from the store's own entry; either is enough to
 * offer deletion.
 */
function hasPicture() {
  const { settings, userReducer } = store.getState();
  return !!(addressIn(settings.userProfile?.dp) || uriOf(userReducer.profilePic));
}

const openGalleryToTakeImage = () => requestLibraryPermission().then(() => getImageFromGallery());

/** For a refused permission a dialog was shown already. */
function showPickError({ message }: Error) {
  if (message !== CANCELLED && message !== DENIED) showAlert(message);
}

/** A new photo is shown at once. If the upload fails, the previous one returns. */
export function useProfilePhoto() {
  // Just the preview of a picked file. Null means that there is none, and that the stored picture
  // counts.
  const [userProfileImage, show] = useState<Picture | null>(null);

  const change = useAction(
    async (photo: PickedItem | null) => {
      if (photo) show({ uri: photo.uri });
      await (photo ? uploadImageToAws(photo) : deleteProfilePic());
      if (!photo) show(null);
    },
    (error) => {
      show(null);
      showAlert(messageOf(error, TRY_AGAIN));
    },
  );

  // The second argument of `then` handles failures of picking alone; change.run has its own error
  // handler. Closing the picker without a photo does nothing.
  const pick = (open: () => Promise<PickedItem | undefined>) => () => void open().then((photo) => photo && change.run(photo), showPickError);

  const selectCamera = () =>
    showDialog(
      '',
      'Select options',
      [CANCEL, { text: 'CAMERA', onPress: pick(getImageFromCamera) }, { text: 'GALLERY', onPress: pick(openGalleryToTakeImage) }],
      true,
    );

  function showOptionsForSelectImage() {
    if (!hasPicture()) return selectCamera();
    showDialog(
      '',
      'Select Action',
      [CANCEL, { text: 'DELETE PHOTO', onPress: () => change.run(null) }, { text: 'NEW IMAGE', onPress: selectCamera }],
      true,
    );
  }

  return { userProfileImage, isBusy: change.isBusy, onEdit: showOptionsForSelectImage };
}
