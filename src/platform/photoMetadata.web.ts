import type * as Phone from './photoMetadata';

/** Safari leaves a larger canvas empty. */
const MOST_PIXELS = 4096 * 4096;

const textOf = (data: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).replace(/^.*,/, ''));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(data);
  });

/** The picker returns the shopper's original file. Painted on a canvas, only the picture is left of it. */
export const withoutMetadata: typeof Phone.withoutMetadata = async ({ uri }, quality) => {
  const picture = new Image();
  picture.src = uri;
  await picture.decode();
  const scale = Math.min(1, Math.sqrt(MOST_PIXELS / (picture.naturalWidth * picture.naturalHeight)));
  const canvas = document.createElement('canvas');
  canvas.width = Math.floor(picture.naturalWidth * scale);
  canvas.height = Math.floor(picture.naturalHeight * scale);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser has no canvas');
  // In a JPEG, transparent parts would be black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  const clean = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
  if (!clean) throw new Error('The browser drew nothing');
  URL.revokeObjectURL(uri);
  return { uri: URL.createObjectURL(clean), base64: await textOf(clean) };
};
