/*
 * Gathers the sheets that can open over the cart and connects each to the state that opens it. The
 * sign-in and the stock alert follow `checkout`, the removal question follows `actions.removal`,
 * and coupons and gift cards follow the single value `cart.sheet`, so those two can't be open
 * together.
 */
import { CouponModal } from '@/features/cart/CouponModal';
import { GiftCardModal } from '@/features/cart/GiftCardModal';
import { LoginScreenNew } from '@/features/signin/LoginScreenNew';
import { useHeld } from '@/utils/holder';
import type { Cart } from '../useCart';
import type { CheckoutButton } from '../useCheckoutButton';
import { AdjustQuantityModal } from './AdjustQuantityModal';
import { CartRemoveModal } from './CartRemoveModal';

export function CartSheets({ cart, checkout }: { cart: Cart; checkout: CheckoutButton }) {
  const { actions } = cart;
  const { line, isOpen } = useHeld(actions.removal);
  const close = () => cart.setSheet(null);
  // Also runs for a null code. The sheet is closed first, then the choice is passed on.
  const selectCoupon = (code: string | null) => {
    close();
    cart.couponSheet.onSelect(code);
  };
  // Placed in one of two spots, never both: inside the stock alert while that is open, so that the
  // question appears on top of it, and otherwise beside it. Rendering it in both places would ask
  // the same question twice.
  const removal = <CartRemoveModal visible={isOpen} item={line} onPress={actions.removeCartItem} onClose={actions.closeRemoval} />;
  return (
    <>
      {checkout.isSigningIn && (
        <LoginScreenNew
          bottomSheetMode
          checkoutMode
          disableCartRefresh
          subtitle={cart.membershipAdded ? 'Login/Sign up to become a member' : 'Login/Sign up'}
          customEvent="CheckoutLogin"
          onLoggedIn={checkout.onSignedIn}
          onSkip={checkout.skipSignIn}
          onModalClose={checkout.closeSignIn}
        />
      )}
      <AdjustQuantityModal
        visible={checkout.isStockAlertOpen}
        actions={actions}
        cartItems={checkout.lacking}
        isZennoMember={cart.isZennoMember}
        onClose={checkout.closeStockAlert}>
        {checkout.isStockAlertOpen && removal}
      </AdjustQuantityModal>
      {!checkout.isStockAlertOpen && removal}
      <CouponModal {...cart.couponSheet} visible={cart.sheet === 'coupons'} onSelect={selectCoupon} onClose={close} />
      <GiftCardModal {...cart.giftCardSheet} visible={cart.sheet === 'giftCards'} isWaiting={cart.awaitsCards} onClose={close} />
    </>
  );
}
