import { amountOf } from '@/features/cart/lineValues';
import type { CartParams } from '@/navigation/routeParams';
import { useAppSelector } from '@/store';
import { CartOfRoute } from './CartPageNew';
import type { CartVariant } from './cartVariant';

const earlier = (billCoinPercent: number): CartVariant => ({
  billRules: { billCoinPercent, takesAnyCard: true, checksOnce: true },
  hasSelection: false,
  hasFastDelivery: false,
  hasTavinBenefit: false,
  searchesWhenEmpty: false,
  hasWalletAtZero: false,
  requiresUnchangedBill: false,
});

/** The earlier screen has no gift boxes. */
type EarlierParams = Pick<CartParams, 'data' | 'fromDetails' | 'isMto' | 'is_loyalty_gift' | 'reward_usage_id'>;

/** Not in use. The earlier cart screen. No route opens it; only the gallery shows it. */
export function CartPage({ route }: { route: { params?: EarlierParams } }) {
  const coinPercent = useAppSelector(({ zenno }) => amountOf(zenno.promo_cashback_percentage));
  return <CartOfRoute handed={route.params} variant={earlier(coinPercent)} />;
}
