import { useRef, useState } from 'react';
import { accepted, isUnanswered, messageOf } from '@/api/answers';
import { uploadImageAsBlob } from '@/api/uploads';
import { showDialog } from '@/platform/dialog';
import { files } from '@/platform/files';
import { getImageFromCamera, type PickedItem } from '@/platform/photoPicker';
import { showAlert } from '@/utils/toast';
import { uploadNames } from './reviewRules';

export type Upload = { localUrl: string; url: string; isVideo: boolean };

const NOT_UPLOADED = 'Something went wrong while uploading the image. please try again';

/** Null when it didn't arrive; the shopper has been told. */
async function uploadImageToAws(file: PickedItem, isVideo: boolean): Promise<Upload | null> {
  try {
    const names = uploadNames(file, isVideo, Date.now());
    const form = new FormData();
    form.append('image', await files.read(file.uri), names.image);
    form.append('filename', names.filename);
    const url = (await accepted(uploadImageAsBlob(form))).data?.url;
    if (!url) throw new Error('The answer holds no address');
    return { localUrl: file.uri, url, isVideo };
  } catch (error) {
    showDialog('', isUnanswered(error) ? messageOf(error) : NOT_UPLOADED, [{ text: 'OK' }]);
    return null;
  }
}

/** The photos and films of a review. Each goes up as soon as it is taken. */
export function useUploads() {
  const [entries, setEntries] = useState<Upload[]>([]);
  const [runningCount, setRunningCount] = useState(0);
  const running = useRef(new Set<Promise<Upload | null>>());
  // Submit reads the list after a wait, in which a photo may be taken out.
  const kept = useRef(entries);
  const keep = (list: Upload[]) => {
    kept.current = list;
    setEntries(list);
  };

  const add = async (mediaType: 'photo' | 'video') => {
    const file = await getImageFromCamera({ mediaType, includeBase64: false }).catch((error: Error) => showAlert(error.message));
    if (!file) return;
    const upload = uploadImageToAws(file, mediaType === 'video');
    running.current.add(upload);
    setRunningCount(running.current.size);
    const entry = await upload;
    running.current.delete(upload);
    setRunningCount(running.current.size);
    if (entry) keep([...kept.current, entry]);
  };

  /** All addresses once the running uploads have ended; null when one of those failed. */
  const addresses = async () => {
    while (running.current.size > 0) {
      const late = await Promise.all([...running.current]);
      if (late.includes(null)) return null;
    }
    return kept.current.map(({ url }) => url);
  };

  return { entries, isUploading: runningCount > 0, add, addresses, remove: (entry: Upload) => keep(kept.current.filter((other) => other !== entry)) };
}

export type Uploads = ReturnType<typeof useUploads>;
