import { dataOf } from '@/api/answers';
import { UserApi } from '@/api/user';
import { useLoaded } from '@/components/async';
import { useCash, useCoins } from '@/store/selectors';

/** No wallet screen holds a balance of its own, so all show the same. */
export function useBalances() {
  const cash = useCash();
  const coins = useCoins();
  // To whole paise: 0.1 and 0.2 would add up to seventeen digits.
  return { cash, coins, total: Math.round((cash + coins) * 100) / 100 };
}

export type PromoExpiry = { promoExpiryBalance?: number; promoExpiryBalanceDate?: string | number };

/** The coins that are about to expire, asked for once. */
export function usePromoExpiry(): PromoExpiry {
  const { data } = useLoaded('expiry', () => dataOf(UserApi.getPromoExpiry()));
  return { promoExpiryBalance: data?.amount, promoExpiryBalanceDate: data?.expiry_date };
}
