/*
 * Turns the state of the checkout into the bar at its foot: a coin banner when there is cashback,
 * and the button with the total. It keeps no state of its own; presses go back through `onPay` and
 * `onShowBill`.
 */
import { useCtaStyle } from '@/config/ctaStatics';
import { useRemoteConfig } from '@/config/remoteConfig';
import { EarnRuvoCoinsComp } from '@/features/bill/coinBanners';
import { CheckoutActionButton } from '@/features/cart/CheckoutActionButton';
import { useChosenOption } from '@/features/payments';
import { PINK } from '@/utils/colors';
import { getGradientColors } from '@/utils/lists';
import type { CheckoutState } from './useCheckout';

type PayBarProps = Pick<CheckoutState, 'bill' | 'choice' | 'isLoyalty' | 'isPlacing'> & { onPay: () => void; onShowBill: () => void };

/** The bar with the total and the pay button. The full list of banks has it too. */
export function PayBar({ bill, choice, isLoyalty, isPlacing, onPay, onShowBill }: PayBarProps) {
  // Before there is a bill the amounts count as 0, which also hides the banner.
  const { totalAmount = 0, mrp = 0, cashbackAmount = 0 } = bill ?? {};
  const look = useCtaStyle('pay_now');
  const showsCoins = useRemoteConfig().show_earn_coins === 'yes' && cashbackAmount > 0;
  // Decides the button's title and nothing else: `onPay` is called in both cases. A total of 0,
  // cash on delivery or a prize gives 'Place Order'.
  const paysNow = useChosenOption(choice) !== 'cod' && totalAmount > 0 && !isLoyalty;
  return (
    <>
      {showsCoins && <EarnRuvoCoinsComp cashBack={cashbackAmount} />}
      <CheckoutActionButton
        title={paysNow ? 'Pay Now' : 'Place Order'}
        total={totalAmount}
        mrp={mrp}
        loading={isPlacing}
        checkOutStyles={{ styles: look }}
        gradientColors={getGradientColors(look?.linearGradient, PINK)}
        showIcon={false}
        checkoutMode
        isLoyalty={isLoyalty}
        onPress={onPay}
        onBillDetailsPress={onShowBill}
      />
    </>
  );
}
