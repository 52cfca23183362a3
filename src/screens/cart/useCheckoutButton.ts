import { useLayoutEffect, useRef, useState } from 'react';
import { TRY_AGAIN } from '@/api/answers';
import { fetchToken } from '@/api/identity';
import { useAction, useReady } from '@/components/async';
import { HomeStaticsData } from '@/config/homeStatics';
import { getCurrentRemoteConfig } from '@/config/remoteConfig';
import { reportCartCreated } from '@/features/cart/cartReports';
import { shippingExcluded } from '@/features/cart/cartRequests';
import { checkoutRefusal, hasSignInGate } from '@/features/cart/cartRules';
import { buildCheckoutData } from '@/features/cart/checkoutData';
import { selectedOf, subtotalOf } from '@/features/cart/lineValues';
import { useGo } from '@/navigation/go';
import type { CartItem, Id } from '@/records';
import type { CheckoutData } from '@/records/purchase';
import { fetchProfile } from '@/shopper/profile';
import { store } from '@/store';
import { setUserProfileAction } from '@/store/actions';
import { showAlert } from '@/utils/toast';
import type { Cart } from './useCart';

/** False when the shopper has to sign in first. Buying a membership always requires an account. */
async function isSignInDone({ membershipAdded }: Cart): Promise<boolean> {
  const hasGate = hasSignInGate(getCurrentRemoteConfig().disable_guest_checkout, HomeStaticsData.fetch().cartVariables?.mandatory_login);
  if (!hasGate && !membershipAdded) return true;
  if (!(await fetchToken())) return false;
  const profile = await fetchProfile();
  if (profile) store.dispatch(setUserProfileAction(profile));
  return true;
}

/** The lines whose quantity is above the stock. A gift box, or a cart with anything made to order, is not checked. */
async function checkProductAvailability({ actions, isByob }: Cart, selected: CartItem[]): Promise<CartItem[]> {
  if (isByob || selected.some(({ isMto }) => isMto)) return [];
  const answers = await Promise.all(selected.map(actions.stock.request));
  return selected.filter((_, at) => !answers[at].isGranted);
}

function orderOf(cart: Cart, excludedShippingSkus: Id[]): CheckoutData {
  const { actions, referralGift, loveLetter } = cart;
  return buildCheckoutData(
    { ...cart.billInput, lines: actions.lines().map(actions.withDraft), referralGift: referralGift && actions.withDraft(referralGift) },
    {
      isBuyNow: cart.isBuyNow,
      isZennoMember: cart.isZennoMember,
      freeGiftCode: cart.freeGiftActive ? cart.freeGiftInfo?.code : null,
      excludedShippingSkus,
      isByob: cart.isByob,
      byobDiscountData: cart.params.byobDiscountData,
      loveLetter: typeof loveLetter === 'string' ? loveLetter : null,
      enabledGateways: cart.enabledGateways,
      bankConfig: cart.bankConfig,
    },
  );
}

/** A press that something has held up for this long doesn't wait for it once more. */
const LONG_WAIT_MS = 10_000;

/** What "Checkout Securely" does: checks the love letter, the sign-in, the cart's rules and the stock, then opens the checkout. */
export function useCheckoutButton(cart: Cart) {
  const go = useGo();
  const [isSigningIn, setSigningIn] = useState(false);
  const [stockAlert, setStockAlert] = useState({ isOpen: false, lineIds: [] as CartItem['line_id'][] });
  /** What her pieces cost when she pressed the button. A sign-in may change the rest of the bill, but not this. */
  const pressedPrice = useRef(0);
  const latest = useRef(cart);
  useLayoutEffect(() => void (latest.current = cart));

  const untilReady = useReady(cart.stage === 'ready', cart);

  async function handlePress() {
    setSigningIn(false);
    const begun = Date.now();
    const seen = await untilReady();
    const wasLong = Date.now() - begun > LONG_WAIT_MS;
    await seen.actions.basket.settled();
    const selected = selectedOf(seen.actions.lines());
    const addOnIds = seen.candleProds.map(({ id }) => id);
    const refusal = checkoutRefusal(selected, HomeStaticsData.fetch().cartVariables?.sku_pairs, addOnIds);
    if (refusal) return showAlert(refusal);

    const [lacking, excludedShippingSkus] = await Promise.all([
      checkProductAvailability(seen, selected),
      shippingExcluded(seen.referralGift ? [...selected, seen.referralGift] : selected),
    ]);
    if (lacking.length) return setStockAlert({ isOpen: true, lineIds: lacking.map(({ line_id }) => line_id) });

    // The shop answers now, so it may also say what the cart has given up waiting for, such as her coins.
    if (!wasLong) latest.current.loadLost();
    const now = await untilReady();
    // The shop may have said only now which pieces take no gift wrap, and these are being unwrapped.
    await now.actions.basket.settled();

    // If the total or the gift has changed since the press, the shopper has to see the new one first.
    const data = orderOf(now, excludedShippingSkus);
    const isUnchanged =
      subtotalOf(now.selected) === pressedPrice.current &&
      data.billData.items === seen.billData.items &&
      data.billData.totalAmount === seen.billData.totalAmount &&
      data.referral_gift_added === !!seen.referralGift;
    if (now.variant.requiresUnchangedBill && (!isUnchanged || now.coupon.couponLoading)) return showAlert('Cart mismatch. Recalculating...');
    if (!go.isFocused()) return;
    reportCartCreated('CartPage', selected, now.membershipAdded);
    go.to('Checkout', { data, isLoyalty: now.params.is_loyalty_gift ?? null, reward_usage_id: now.params.reward_usage_id });
  }

  async function checkLoginStatus(skipsGate: boolean) {
    if (latest.current.loveLetter === true) return showAlert('please update the love letter details');
    if (!skipsGate && !(await isSignInDone(latest.current))) return setSigningIn(true);
    await handlePress();
  }

  const { run, isBusy } = useAction(checkLoginStatus, () => showAlert(TRY_AGAIN));

  function skipSignIn() {
    if (!cart.membershipAdded) return void run(true);
    // The bill has changed, so the checkout doesn't open yet.
    setSigningIn(false);
    cart.toggleMembership(false);
    showAlert('The membership needs an account, so we have taken it off your bill.');
  }

  const lacking = cart.lines.filter(({ line_id }) => stockAlert.lineIds.includes(line_id));
  return {
    isChecking: isBusy,
    start() {
      pressedPrice.current = subtotalOf(cart.selected);
      void run(false);
    },
    isSigningIn,
    onSignedIn() {
      // Until her coins and her gift have loaded, the bill is still that of a guest.
      cart.loadNeeded();
      void run(false);
    },
    skipSignIn,
    closeSignIn: () => setSigningIn(false),
    /** The current state of the lines that the last stock check refused. */
    lacking,
    isStockAlertOpen: stockAlert.isOpen && lacking.length > 0,
    closeStockAlert: () => setStockAlert({ ...stockAlert, isOpen: false }),
  };
}

export type CheckoutButton = ReturnType<typeof useCheckoutButton>;
