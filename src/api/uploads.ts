import type { Id } from '@/records';
import { getHeader, postResponseFormData, uploadClient } from './client';

/** `base64` as the picker gives it. */
type Picture = { base64: string; name: string };
type Stored = { url?: string };
type ReviewLikes = Record<string, { liked?: boolean; count?: number }>;

const upload = async <Data>(path: string, body: unknown) => uploadClient.post<Data>(path, body, await getHeader());

/** Upload a picture before the request that contains its address. Use the address only when `success` is true. */
export const uploadImage = (picture: Picture) => upload<Stored>('/uploadImage', picture);
export const uploadPanImage = (picture: Picture) => upload<Stored>('/uploadPanImage', picture);
export const uploadPhotoComboImage = (picture: Picture) => upload<Stored>('/uploadPhotoComboImage', picture);

/** A form with the file as "image" and its name as "filename". */
export const uploadImageAsBlob = (form: FormData) => postResponseFormData<Stored>('v2/admin/offline/uploadImage', form);

/** Likes by the reviewer's e-mail address. */
export const getReviewLikes = (body: { id: Id; user_id: Id }) => upload<ReviewLikes>('/reviews/getLikes', body);
