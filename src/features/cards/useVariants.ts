import { useEffect, useEffectEvent, useState } from 'react';
import { ProductApi } from '@/api/products';
import { useNewest } from '@/components/async';
import type { Id, ProductMini, Variant } from '@/records';
import { showNativeAlert } from '@/utils/toast';
import { fetchStock, isAnklet } from './productRequests';

async function loadVariants(id: Id): Promise<Variant[] | null> {
  try {
    const { data: answer } = await ProductApi.fetchProductDetails({ id });
    const variants = answer.success === true ? answer.data?.variants : null;
    return Array.isArray(variants) ? variants : null;
  } catch {
    return null;
  }
}

/** The variants of an anklet or a ring, which one is selected, and whether it is sold out. `onFail` is called if they can't be loaded. */
export function useVariants(product: ProductMini, hasVariants: boolean, onFail: () => void) {
  const [variants, setVariants] = useState<Variant[] | null>(null);
  const [selected, setSelected] = useState<Id>();
  /** By variant, so that it doesn't matter in which order the answers arrive. */
  const [soldOut, setSoldOut] = useState<Record<Id, boolean>>({});

  /** Whether the variant is in stock; undefined if the request fails. */
  const check = async (variantId: Id): Promise<boolean | undefined> => {
    try {
      const isInStock = (await fetchStock(product.id, variantId)).success === true;
      setSoldOut((now) => ({ ...now, [variantId]: !isInStock }));
      return isInStock;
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
    // An anklet's second variant is the pair. Most shoppers want it, and the product's page selects it too. A ring's size has to be chosen.
    const usual = isAnklet(product) ? loaded[1] : undefined;
    const preselected = loaded.length === 1 ? loaded[0] : usual;
    if (preselected) select(preselected.id);
  });
  const begin = useNewest();
  useEffect(() => {
    const isNewest = begin();
    if (!hasVariants) return;
    loadVariants(product.id).then((loaded) => isNewest() && show(loaded));
  }, [begin, hasVariants, product.id]);

  return { variants, selected, isSoldOut: selected !== undefined && !!soldOut[selected], select, check };
}
