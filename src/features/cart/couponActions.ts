import { accepted, dataOf, isUndecided, Refusal, TRY_AGAIN } from '@/api/answers';
import { ProductApi, type DiscountPayload } from '@/api/products';
import type { ProductMini } from '@/records';
import type { CouponEntry, DiscountData } from '@/records/purchase';
import { holder } from '@/utils/holder';
import { newestOnly } from '@/utils/newest';
import { showAlert } from '@/utils/toast';
import { getPriceVariables, handleDiscountProduct } from './cartRequests';
import { couponPayload, isStillValid } from './couponRules';

/** A coupon is checked again only when the lines haven't changed for this long, so several presses on "+" cause one request. */
const RECHECK_AFTER_MS = 500;

export type CouponState = {
  offered: CouponEntry[];
  /**
   * Whether the shop has listed or refused the offers for the newest lines. `failing` lasts until it does, also while it is asked again, so that
   * the pauses between the tries grow.
   */
  offersStatus: 'asking' | 'failing' | 'answered';
  /** `checked` are the lines that the coupon was checked with, `freeProduct` is what it adds for free. */
  applied: { coupon: DiscountData; checked: DiscountPayload; freeProduct: ProductMini | null } | null;
  /** The code that is being checked. */
  checking: string | null;
  /** How many codes have been accepted. Repeated checks of a coupon don't count. */
  acceptedCount: number;
};

async function check(name: string, checked: DiscountPayload) {
  const { data, message } = await accepted(ProductApi.checkDiscount({ name, ...checked }));
  if (!data) throw new Refusal();
  const pieces = checked.products_with_price.flatMap(({ id, variant_id, price }) => (variant_id ? [{ product_id: id, variant_id, price }] : []));
  const [price_variable_data, freeProduct] = await Promise.all([getPriceVariables(pieces), handleDiscountProduct(data)]);
  return { message, applied: { coupon: { ...data, price_variable_data }, checked, freeProduct } };
}

const reasonOf = (error: unknown) => (error instanceof Refusal ? error.message || TRY_AGAIN : 'Oops! Something went wrong');

/**
 * The coupon of a cart, and the coupons on offer. Answers to older requests are ignored, so the shopper's last action counts.
 * With `checksOnce` a coupon is removed when the lines change instead of being checked again, and it stays when another code is refused.
 */
export function createCouponActions({ checksOnce = false } = {}) {
  const state = holder<CouponState>({ offered: [], offersStatus: 'asking', applied: null, checking: null, acceptedCount: 0 });
  const change = (fields: Partial<CouponState>) => state.set({ ...state.get(), ...fields });

  let selection = couponPayload([]);
  let requestedOffers = '';
  const beginOffers = newestOnly();
  const beginCheck = newestOnly();
  let recheck: ReturnType<typeof setTimeout> | undefined;

  /** Asks for the offers for the newest lines, unless they are on their way or have come. After a failure or a refusal the earlier ones stay. */
  async function calculateCouponOffers() {
    const body = JSON.stringify(selection);
    if (body === requestedOffers || !selection.numProducts) return;
    requestedOffers = body;
    const isNewest = beginOffers();
    if (state.get().offersStatus === 'answered') change({ offersStatus: 'asking' });
    const outcome: Partial<CouponState> = await dataOf(ProductApi.getCartCoupons(selection)).then(
      ({ coupons }) => ({ offered: coupons ?? [], offersStatus: 'answered' }),
      (error: unknown) => ({ offersStatus: isUndecided(error) ? 'failing' : 'answered' }),
    );
    if (!isNewest()) return;
    if (!outcome.offered) requestedOffers = '';
    change(outcome);
  }

  function resetDiscountState() {
    beginCheck();
    clearTimeout(recheck);
    change({ applied: null, checking: null });
  }

  /** If the lines have changed since the coupon was checked, checks it again or removes it. Does nothing during a check, which calls this at its end. */
  function recheckIfChanged() {
    clearTimeout(recheck);
    const { applied, checking } = state.get();
    if (!applied || checking !== null || isStillValid(applied.checked, selection)) return;
    const { name } = applied.coupon;
    if (name && selection.numProducts && !checksOnce) recheck = setTimeout(() => apply(name, false), RECHECK_AFTER_MS);
    else resetDiscountState();
  }

  async function apply(code: string, isChosen = true) {
    const isNewest = beginCheck();
    clearTimeout(recheck);
    change({ checking: code });
    const outcome = await check(code, selection).catch((error: unknown) => ({ message: reasonOf(error), applied: null }));
    if (!isNewest()) return;
    const { message, applied } = outcome;
    if (message) showAlert(message, !!applied);
    const before = state.get();
    change({
      applied: applied ?? (checksOnce ? before.applied : null),
      checking: null,
      acceptedCount: before.acceptedCount + (applied && isChosen ? 1 : 0),
    });
    recheckIfChanged();
  }

  return {
    state,
    apply,
    resetDiscountState,
    calculateCouponOffers,

    /** To be called with the selected lines whenever they change. */
    follow(payload: DiscountPayload) {
      selection = payload;
      calculateCouponOffers();
      recheckIfChanged();
    },

    /** To be called when the cart is no longer visible. Its offers are loaded again on the next visit, as somebody else may be signed in then. */
    pause() {
      requestedOffers = '';
      clearTimeout(recheck);
    },
  };
}
