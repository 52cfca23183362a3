import { useHeld } from '@/config/holder';
import { CouponModal } from '@/features/cart/CouponModal';
import { GiftCardModal } from '@/features/cart/GiftCardModal';
import { LoginScreenNew } from '@/features/signin/LoginScreenNew';
import type { Cart } from '../useCart';
import type { Checkout } from '../useCheckout';
import { AdjustQuantityModal } from './AdjustQuantityModal';
import { CartRemoveModal } from './CartRemoveModal';

export function CartSheets({ cart, checkout }: { cart: Cart; checkout: Checkout }) {
  const { desk } = cart;
  const { line, isAsked } = useHeld(desk.removal);
  const close = () => cart.setSheet(null);
  const removal = <CartRemoveModal visible={isAsked} item={line} onPress={desk.removeCartItem} onClose={desk.closeRemoval} />;
  return (
    <>
      {checkout.isSigningIn && (
        <LoginScreenNew
          bottomSheetMode
          checkoutMode
          disableCartRefresh
          subtitle={cart.membershipAdded ? 'Login/Sign up to become a member' : 'Login/Sign up'}
          customEvent="CheckoutLogin"
          onLoggedIn={checkout.start}
          onSkip={checkout.skipSignIn}
          onModalClose={checkout.closeSignIn}
        />
      )}
      <AdjustQuantityModal
        visible={checkout.isStockAlertOpen}
        desk={desk}
        cartItems={checkout.lacking}
        isZennoMember={cart.isZennoMember}
        onClose={checkout.closeStockAlert}>
        {checkout.isStockAlertOpen && removal}
      </AdjustQuantityModal>
      {!checkout.isStockAlertOpen && removal}
      <CouponModal {...cart.couponSheet} visible={cart.sheet === 'coupons'} onClose={close} />
      <GiftCardModal {...cart.giftCardSheet} visible={cart.sheet === 'giftCards'} onClose={close} />
    </>
  );
}
