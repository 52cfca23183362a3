import { useRef, useState } from 'react';
import { accepted, isUnanswered, messageOf } from '@/api/answers';
import { uploadImageAsBlob } from '@/api/uploads';
import { showDialog } from '@/platform/dialog';
import { files } from '@/platform/files';
import { getImageFromCamera, type PickedItem } from '@/platform/photoPicker';
import { CANCELLED, DENIED } from '@/platform/pickPhoto';
import { showAlert } from '@/utils/toast';
import { uploadNames } from './reviewRules';

/** `url` is missing until the upload is complete. */
export type Upload = { id: number; localUrl: string; isVideo: boolean; url?: string };

const NOT_UPLOADED = 'Something went wrong while uploading the image. please try again';

async function uploadImageToAws(file: PickedItem, isVideo: boolean): Promise<string> {
  const names = uploadNames(file, isVideo, Date.now());
  const form = new FormData();
  form.append('image', await files.read(file.uri), names.image);
  form.append('filename', names.filename);
  const url = (await accepted(uploadImageAsBlob(form))).data?.url;
  if (!url) throw new Error('The answer holds no address');
  return url;
}

/** The photos and videos of a review. Each is uploaded as soon as it is taken. */
export function useUploads() {
  const [entries, setEntries] = useState<Upload[]>([]);
  const taken = useRef(0);
  const kept = useRef(entries);
  /** Resolves the promise of `addresses` once no upload is running, whether the last one is complete or was removed. */
  const waiting = useRef<((addresses: string[] | null) => void) | null>(null);

  const keep = (list: Upload[]) => {
    kept.current = list;
    setEntries(list);
    const urls = list.flatMap(({ url }) => url ?? []);
    if (urls.length === list.length) waiting.current?.(urls);
  };
  const remove = ({ id }: Upload) => keep(kept.current.filter((other) => other.id !== id));

  const add = async (mediaType: 'photo' | 'video') => {
    // A slow phone takes seconds to hand over a photo, so Submit waits for it from the moment that the camera opens.
    const entry: Upload = { id: taken.current++, localUrl: '', isVideo: mediaType === 'video' };
    const change = (part: Partial<Upload>) => keep(kept.current.map((other) => (other.id === entry.id ? { ...other, ...part } : other)));
    const isKept = () => kept.current.some(({ id }) => id === entry.id);
    const fail = (tell: () => void, isCalledOff = false) => {
      if (!isKept()) return;
      tell();
      // If she takes no photo after all, Submit still sends the others.
      if (!isCalledOff) waiting.current?.(null);
      remove(entry);
    };
    keep([...kept.current, entry]);
    const file = await getImageFromCamera({ mediaType }).catch(({ message }: Error) =>
      fail(() => showAlert(message), message === CANCELLED || message === DENIED),
    );
    if (!file || !isKept()) return;
    change({ localUrl: file.uri });
    await uploadImageToAws(file, entry.isVideo).then(
      (url) => change({ url }),
      (error) => fail(() => showDialog('', isUnanswered(error) ? messageOf(error) : NOT_UPLOADED, [{ text: 'OK' }])),
    );
  };

  /** All addresses, once the running uploads have ended; null when one of those failed. */
  const addresses = () =>
    new Promise<string[] | null>((resolve) => {
      waiting.current = resolve;
      keep(kept.current);
    });

  return { entries, add, addresses, remove };
}

export type Uploads = ReturnType<typeof useUploads>;
