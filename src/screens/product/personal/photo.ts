/*
 * Turns a picked photo into the address of an uploaded image: presence and size are checked before
 * a request is sent, the answer after it.
 */
import { Refusal } from '@/api/answers';
import { uploadPhotoComboImage } from '@/api/uploads';
import type { PickedItem } from '@/platform/pickPhoto';

const MOST_BYTES = 5 * 1_048_576;
const NOT_STORED = 'Something went wrong while uploading the image. please try again';

/**
 * Base64 spends four characters on three bytes, so 0.75 of the length is the decoded size. Padding
 * is counted too, which can add up to two bytes.
 */
export const validateImageSize = (base64: string): boolean => base64.length * 0.75 <= MOST_BYTES;

/** Uploads a photo and returns its address. Every failure has a message for the shopper. */
export async function uploadImageToAws({ base64 }: PickedItem): Promise<string> {
  if (!base64) throw new Refusal(NOT_STORED);
  if (!validateImageSize(base64)) throw new Refusal('Image size should not exceed 5MB. Please choose a smaller image.');
  const request = uploadPhotoComboImage({ base64, name: `photo_booth_${Date.now()}.png` });
  const { data: answer } = await request.catch(() => Promise.reject(new Refusal('Please try again!')));
  if (answer?.success !== true || !answer.data?.url) throw new Refusal(NOT_STORED);
  return answer.data.url;
}
