import { useEffect, useRef, useState } from 'react';
import { dataOf } from '@/api/answers';
import { fetchToken, sameLogin } from '@/api/identity';
import type { BoxCategory, BoxConfig } from '@/api/productPage';
import { CollectionApi } from '@/api/products';
import { UserApi } from '@/api/user';
import { useLoaded } from '@/components/async';
import type { CartItem } from '@/records';
import { saveAddresss } from '@/shopper/addresses';
import { showAlert } from '@/utils/toast';
import { report, reportOnProduct } from '../../reports';
import { withoutUnit, withUnit } from './boxRules';

const reportPiece = (name: string, piece: CartItem) => reportOnProduct(name, piece, { product_variant_id: piece.variant?.id });

/** What the shopper has put into the box. It is kept until the page closes. */
export function useBoxEntries(config: BoxConfig) {
  const [entries, setEntries] = useState<CartItem[]>([]);
  // Each card adds its product when its own requests are done, so two may do so before either change is rendered.
  const latest = useRef(entries);
  const keep = (next: CartItem[]) => {
    latest.current = next;
    setEntries(next);
  };
  const handleAddToBox = (piece: CartItem, _isFromBox: boolean | undefined, stock: number) => {
    reportPiece('AddToBoxClicked', piece);
    const next = withUnit(latest.current, piece, stock, config);
    if (typeof next === 'string') showAlert(next);
    else keep(next);
  };
  const removeUnit = (piece: CartItem) => {
    reportPiece('RemoveFromBoxClicked', piece);
    keep(withoutUnit(latest.current, piece));
  };
  return { entries, handleAddToBox, removeUnit };
}

async function handleCollection({ default_collection_id }: BoxConfig, category: BoxCategory | null) {
  if (category?.payload) return dataOf(CollectionApi.fetchCollectionProductsWithFilter(category.payload), []);
  if (!default_collection_id) return [];
  return dataOf(CollectionApi.fetchCollectionProducts({ collection_id: default_collection_id, page: 1, sort_by: 'default' }), []);
}

/** The products to choose from: the first page of a category, or of the box's own collection. */
export function useBoxProducts(config: BoxConfig) {
  const [category, setCategory] = useState<BoxCategory | null>(null);
  const products = useLoaded(JSON.stringify(category), () => handleCollection(config, category));
  const choose = (chosen: BoxCategory | null) => {
    if (chosen) report('QuickFiltersClicked', { collection_payload: chosen.payload });
    if (chosen === category) products.retry();
    else setCategory(chosen);
  };
  return { products, category, choose };
}

async function storeAddresses(): Promise<void> {
  const isSameLogin = sameLogin();
  if (!(await fetchToken())) return;
  const { data } = (await UserApi.fetchAddress()).data;
  if (Array.isArray(data) && isSameLogin()) await saveAddresss(data);
}

/** Updates the stored addresses, so that they are correct when the box is ordered. */
export function useStoredAddresses(): void {
  useEffect(() => void storeAddresses().catch(() => undefined), []);
}
