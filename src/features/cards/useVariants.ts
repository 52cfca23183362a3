import { useEffect, useEffectEvent, useState } from 'react';
import { ProductApi } from '@/api/products';
import { useNewest } from '@/components/async';
import type { Id, ProductMini, Variant } from '@/records';
import { showNativeAlert } from '@/utils/toast';
import { askStock, isAnklet } from './productRequests';

async function loadVariants(id: Id): Promise<Variant[] | null> {
  try {
    const { data: answer } = await ProductApi.fetchProductDetails({ id });
    const variants = answer.success === true ? answer.data?.variants : null;
    return Array.isArray(variants) ? variants : null;
  } catch {
    return null;
  }
}

/** The sizes of an anklet or a ring, the one that is chosen and whether it can be had. Without them there is nothing to choose. */
export function useVariants(product: ProductMini, hasVariants: boolean, onFail: () => void) {
  const [variants, setVariants] = useState<Variant[] | null>(null);
  const [selected, setSelected] = useState<Id>();
  /** By variant, so that it doesn't matter in which order the answers arrive. */
  const [soldOut, setSoldOut] = useState<Record<Id, boolean>>({});

  /** Undefined when nobody answers. */
  const check = async (variantId: Id): Promise<boolean | undefined> => {
    try {
      const isThere = (await askStock(product.id, variantId)).success === true;
      setSoldOut((now) => ({ ...now, [variantId]: !isThere }));
      return isThere;
    } catch {
      return undefined;
    }
  };
  const select = (variantId: Id) => {
    setSelected(variantId);
    check(variantId);
  };

  const show = useEffectEvent((loaded: Variant[] | null) => {
    if (!loaded) {
      showNativeAlert('Failed to fetch variants. Please try again.');
      return onFail();
    }
    setVariants(loaded);
    // Most shoppers want the pair, which comes second; the product page opens on it too. A ring's size is for her to say.
    if (isAnklet(product) && loaded[1]) select(loaded[1].id);
  });
  const begin = useNewest();
  useEffect(() => {
    const isNewest = begin();
    if (!hasVariants) return;
    loadVariants(product.id).then((loaded) => isNewest() && show(loaded));
  }, [begin, hasVariants, product.id]);

  return { variants, selected, isSoldOut: selected !== undefined && !!soldOut[selected], select, check };
}
