import { useRef } from 'react';
import { showDialog } from '@/platform/dialog';
import { getImageFromCamera, getImageFromGallery, type PickedItem } from '@/platform/photoPicker';
import { showAlert } from '@/utils/toast';
import { useAction } from '../async';

/**
 * Lets the shopper pick a photo, and uploads it at once with `upload`, which returns its address. `onPhoto` is called after that, so it should
 * change what is there by then. While `isBusy`, nothing may be sent without this photo or with a former one. After `giveUp` the photo no longer
 * counts, even if it is uploaded all the same.
 */
export function usePhotoUpload(
  upload: (file: PickedItem) => Promise<string>,
  onPhoto: (url: string, file: PickedItem) => void,
  onFailure?: (error: unknown) => void,
) {
  const stop = useRef<() => void>(undefined);
  // A slow phone takes seconds to hand over a photo, so this is busy from the moment that she opens the camera or the gallery.
  const { run, isBusy } = useAction(async (pick: typeof getImageFromGallery) => {
    const givenUp = new Promise<undefined>((resolve) => (stop.current = () => resolve(undefined)));
    const picked = pick().catch((error: Error) => void showAlert(error.message));
    const file = await Promise.race([picked, givenUp]);
    if (!file) return;
    const url = await Promise.race([upload(file), givenUp]);
    if (url) onPhoto(url, file);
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
    choose: () => showDialog('Camera/Gallery', 'Please select an option', buttons, true),
  };
}
