/*
 * Draws the cart's checkout bar: the checkout button with its amounts and, if the remote config
 * asks for it, a shop-more part above. The amounts and selected lines come from the cart, the
 * press handler from checkout. The button counts as loading until the cart's stage is 'ready' and
 * again while checkout is checking.
 */
import { View } from 'react-native';
import { useCtaStyle } from '@/config/ctaStatics';
import { useRemoteConfig } from '@/config/remoteConfig';
import { CheckoutActionButton } from '@/features/cart/CheckoutActionButton';
import { isWrapped } from '@/features/cart/lineValues';
import { useSkipLink } from '@/platform/skipLink';
import { PINK } from '@/utils/colors';
import { getGradientColors } from '@/utils/lists';
import { ShopMoreComp } from './parts/ShopMoreComp';
import type { Cart } from './useCart';
import type { CheckoutButton } from './useCheckoutButton';

type CartBarProps = { cart: Cart; checkout: CheckoutButton; onBillDetailsPress: () => void };

/**
 * allGift tests the length first because every() is true for an empty array; an empty selection
 * would otherwise pass as all wrapped.
 */
export function CartBar({ cart, checkout, onBillDetailsPress }: CartBarProps) {
  const look = useCtaStyle('cart_checkout');
  // Needs an explicit 'yes', so a missing value hides the part.
  const invitesMore = useRemoteConfig().show_shop_more_component === 'yes';
  // Has to be attached to the outer View, which makes the bar the target of the skip link.
  const bar = useSkipLink('Skip to checkout');
  return (
    <View ref={bar}>
      {invitesMore && <ShopMoreComp selected={cart.selected} coupons={cart.coupon.coupons} />}
      <CheckoutActionButton
        checkOutStyles={{ styles: look }}
        gradientColors={getGradientColors(look?.linearGradient, PINK)}
        isLoyalty={cart.isLoyalty}
        total={cart.billData.totalAmount}
        mrp={cart.billData.mrp}
        allGift={cart.selected.length > 0 && cart.selected.every(isWrapped)}
        loading={cart.stage !== 'ready' || checkout.isChecking}
        onPress={checkout.start}
        onBillDetailsPress={onBillDetailsPress}
      />
    </View>
  );
}
