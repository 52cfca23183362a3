import { useEffect, useState } from 'react';
import { dataOf } from '@/api/answers';
import { fetchPage } from '@/api/home';
import { useLoaded, useNewest } from '@/components/async';
import type { ProductMini } from '@/records';
import { DynamicHomeContent, type DynamicHomeContentProps } from './DynamicHomeContent';
import { productsInStock } from './stock';

const NONE: never[] = [];

/** Returns the earlier list until the stock of the new one is known. */
function useInStock(wishes: ProductMini[]): ProductMini[] {
  const [inStock, setInStock] = useState<ProductMini[]>(NONE);
  const begin = useNewest();
  useEffect(() => {
    const isNewest = begin();
    productsInStock(wishes).then((products) => isNewest() && setInStock(products ?? NONE));
  }, [begin, wishes]);
  return inStock;
}

type CartDynamicContentProps = Omit<DynamicHomeContentProps, 'data' | 'navigationPageName' | 'inFocus'>;

/** Sections from the server inside one of the app's own screens. Shows nothing while they load or if they can't be loaded. */
export function CartDynamicContent({ pageName = 'cart_page', wishlistItems = NONE, ...host }: CartDynamicContentProps) {
  const page = useLoaded(pageName, () => dataOf(fetchPage(pageName)));
  const inStock = useInStock(wishlistItems);
  if (!Array.isArray(page.data)) return null;
  return <DynamicHomeContent {...host} data={page.data} wishlistItems={inStock} navigationPageName="Cart" pageName="CartPage" />;
}
