import type { EngravingConfig } from '@/api/personalisation';
import { ProductApi } from '@/api/products';
import type { PageStore } from '../page';
import { setDynamicPrice } from './names';

/** Writes a name in Hindi script. If the request fails, the name stays as it was typed, and the preview shows that. */
async function inHindi(text: string): Promise<string> {
  const answer = await ProductApi.getHindi(text.toUpperCase()).catch(() => null);
  const written = answer?.data.data;
  return typeof written === 'string' && written ? written : text;
}

/** Updates the names on the page, and the price that depends on them. */
export function nameWriter(page: PageStore, addOn: EngravingConfig) {
  /** The running request for each name, for its latest text only. */
  const awaited = new Map<number, Promise<void>>();

  function write(index: number, text: string): void {
    const { variant, names: former } = page.get();
    const names = former.map((name, place) => (place === index ? text : name));
    awaited.delete(index);
    page.change({ names, finalPrice: setDynamicPrice(addOn, Number(variant.price) || 0, names) });
  }

  return {
    updateName(index: number, text: string): void {
      const { names, typedNames } = page.get();
      page.change({ typedNames: names.map((_, place) => (place === index ? text : (typedNames[place] ?? ''))) });
      if (addOn.fontScript !== 'hindi' || !text) return write(index, text);
      const own: Promise<void> = inHindi(text).then((written) => {
        if (awaited.get(index) === own) write(index, written);
      });
      awaited.set(index, own);
    },
    /** Resolves when no request is running. A purchase waits for this, or the last letter of a name could be missing. */
    async namesSettled(): Promise<void> {
      while (awaited.size > 0) await Promise.race(awaited.values());
    },
  };
}
