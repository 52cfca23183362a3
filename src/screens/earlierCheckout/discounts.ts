import { ProductApi } from '@/api/products';
import { couponPayload } from '@/features/cart/couponRules';
import { amountOf, subtotalOf } from '@/features/cart/lineValues';
import type { CheckoutData } from '@/records/purchase';
import { store } from '@/store';
import { holder } from '@/utils/holder';
import { newestOnly } from '@/utils/newest';
import { showAlert } from '@/utils/toast';
import { discountNumberSet, excludedBy, removeDiscount, type Coins } from './amounts';

function coinsNow(): Coins {
  const { settings, zenno } = store.getState();
  return { balance: amountOf(settings.userProfile?.promotional_wallet_balance), percentage: zenno.promo_cashback_percentage };
}

/** The checkout's data with the discount code applied. Every check starts from the cart's data, and only the newest counts. */
export function createDiscounts(cartData: CheckoutData | undefined) {
  const state = holder({ data: cartData, couponLoading: false });
  const beginCheck = newestOnly();

  /** The data after checking the code; undefined if the server doesn't answer. */
  async function check(cart: CheckoutData, name: string): Promise<{ data: CheckoutData; message?: string } | undefined> {
    // The total is that of the bill, as in the cart's check: a member's lines have their members' prices, so their sum would differ.
    const request = { name, ...couponPayload(cart.cartItems), totalPrice: cart.billData.normalPrice };
    const answer = (await ProductApi.checkDiscount(request).catch(() => null))?.data;
    if (!answer) return undefined;
    const refused = (message?: string) => ({ data: removeDiscount(cart, coinsNow()), message });
    if (answer.success !== true || !answer.data) return refused(answer.message);
    const excluded = excludedBy(answer.data, cart);
    if (excluded.length && subtotalOf(excluded) === subtotalOf(cart.cartItems))
      return refused('Oops! Your cart items are not eligible for this code.');
    return {
      data: discountNumberSet(cart, answer.data, coinsNow()),
      message: excluded.length ? 'Some cart items are not eligible for this code' : undefined,
    };
  }

  async function validateDiscount(name?: string | null): Promise<void> {
    if (!name) return showAlert('Please add discount Code to continue.');
    if (!cartData) return;
    const isNewest = beginCheck();
    state.set({ ...state.get(), couponLoading: true });
    const outcome = await check(cartData, name);
    if (!isNewest()) return;
    state.set({ data: outcome?.data ?? state.get().data, couponLoading: false });
    if (outcome?.message) showAlert(outcome.message);
  }

  return {
    state,
    validateDiscount,
    validateFreeGift: () => void (cartData?.free_gift_code && validateDiscount(cartData.free_gift_code)),
    /** Checks the applied code again, if there is one. */
    recheck() {
      const code = state.get().data?.discountCodes?.code;
      if (code) validateDiscount(code);
    },
    removeDiscount() {
      beginCheck();
      state.set({ data: cartData && removeDiscount(cartData, coinsNow()), couponLoading: false });
    },
  };
}
