import type * as Phone from './redraw';

/** Safari leaves a larger canvas empty. */
const MOST_PIXELS = 4096 * 4096;

const textOf = (data: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).replace(/^.*,/, ''));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(data);
  });

/** The picker gives the shopper's own file. A canvas keeps nothing of it but the picture. */
export const redraw: typeof Phone.redraw = async ({ uri }, quality) => {
  const picture = new Image();
  picture.src = uri;
  await picture.decode();
  const scale = Math.min(1, Math.sqrt(MOST_PIXELS / (picture.naturalWidth * picture.naturalHeight)));
  const canvas = document.createElement('canvas');
  canvas.width = Math.floor(picture.naturalWidth * scale);
  canvas.height = Math.floor(picture.naturalHeight * scale);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser has no canvas');
  // Where the picture is clear, a JPEG would be black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  const drawn = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
  if (!drawn) throw new Error('The browser drew nothing');
  URL.revokeObjectURL(uri);
  return { uri: URL.createObjectURL(drawn), base64: await textOf(drawn) };
};
