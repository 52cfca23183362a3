import { useEffect } from 'react';
import { dataOf } from '@/api/answers';
import { ProductApi } from '@/api/products';
import { useNewest } from '@/components/async';
import { useCash, useCoins } from '@/store/selectors';
import { pagePrice, usePage, usePageState } from './page';

/** Keeps the page's `bestPrice` up to date with the chosen variant and the shopper's balances. Null if the request fails. */
export function useBestPrice(): void {
  const page = usePage();
  const variantId = usePageState(({ variant }) => variant.id);
  const price = usePageState(pagePrice);
  const cash = useCash();
  const coins = useCoins();

  const begin = useNewest();
  useEffect(() => {
    const isNewest = begin();
    // The backend expects the variant's id under this name.
    dataOf(ProductApi.getNewWalletBestPrice({ product_id: variantId, price, primary_wallet_balance: cash, promotional_wallet_balance: coins }))
      .catch(() => ({}))
      .then((best) => isNewest() && page.change({ bestPrice: Object.keys(best).length > 0 ? { of: price, deal: best } : null }));
  }, [begin, page, variantId, price, cash, coins]);
}
