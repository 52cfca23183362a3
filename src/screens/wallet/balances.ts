import { dataOf } from '@/api/answers';
import { UserApi } from '@/api/user';
import { useLoaded } from '@/components/async';
import { useCash, useCoins } from '@/store/selectors';

/** Every wallet screen reads its balances here, so all show the same. */
export function useBalances() {
  const cash = useCash();
  const coins = useCoins();
  // Rounded to paise, as 0.1 + 0.2 would show seventeen digits.
  return { cash, coins, total: Math.round((cash + coins) * 100) / 100 };
}

export type PromoExpiry = { promoExpiryBalance?: number; promoExpiryBalanceDate?: string | number };

/** The coins that are about to expire, loaded once. */
export function usePromoExpiry(): PromoExpiry {
  const { data } = useLoaded('expiry', () => dataOf(UserApi.getPromoExpiry()));
  return { promoExpiryBalance: data?.amount, promoExpiryBalanceDate: data?.expiry_date };
}
