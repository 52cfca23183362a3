import { clipboard } from './clipboard';
import type { Shared } from './share';

async function fileOf(picture: string): Promise<File[]> {
  const blob = await (await fetch(picture)).blob();
  return [new File([blob], picture.split(/[/?]/).findLast((part) => part.includes('.')) ?? 'picture', { type: blob.type })];
}

export const sharing = {
  /** The address is enough, as the browser has the picture in its cache. */
  loadPicture: async (address: string): Promise<string | null> => address,

  async open({ title, message, picture }: Shared): Promise<boolean> {
    const files = picture ? await fileOf(picture).catch(() => []) : [];
    const whole = { title, text: message, files };
    const shared = files.length && navigator.canShare?.(whole) ? whole : { title, text: message };
    try {
      await navigator.share(shared);
      return false;
    } catch (error) {
      if ((error as Error).name === 'AbortError') return false;
      // Most desktop browsers have no sheet, and the others open one only right after a press.
      await clipboard.set(message);
      return true;
    }
  },
};
