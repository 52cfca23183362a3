import { accepted, dataOf, Refusal, TRY_AGAIN } from '@/api/answers';
import { ProductApi, type DiscountPayload } from '@/api/products';
import { holder } from '@/utils/holder';
import type { ProductMini } from '@/records';
import type { CouponEntry, DiscountData } from '@/records/purchase';
import { newestOnly } from '@/utils/newest';
import { showAlert } from '@/utils/toast';
import { getPriceVariables, handleDiscountProduct } from './cartRequests';
import { couponPayload, stillHolds } from './couponRules';

/** Several presses on "+" lead to one check. */
const RECHECK_AFTER_MS = 500;

export type CouponState = {
  offered: CouponEntry[];
  /** With the lines that it was accepted for. */
  applied: { coupon: DiscountData; checked: DiscountPayload; freeProduct: ProductMini | null } | null;
  /** The code whose check is out. */
  checking: string | null;
  /** How often a code of the shopper's own choice was accepted. */
  wins: number;
};

async function check(name: string, checked: DiscountPayload) {
  const { data, message } = await accepted(ProductApi.checkDiscount({ name, ...checked }));
  if (!data) throw new Refusal();
  const pieces = checked.products_with_price.flatMap(({ id, variant_id, price }) => (variant_id ? [{ product_id: id, variant_id, price }] : []));
  const [price_variable_data, freeProduct] = await Promise.all([getPriceVariables(pieces), handleDiscountProduct(data)]);
  return { message, applied: { coupon: { ...data, price_variable_data }, checked, freeProduct } };
}

const reasonOf = (error: unknown) =>
  error instanceof Refusal ? error.message || TRY_AGAIN : 'Oops! Something went wrong';

/**
 * A cart's one coupon and its offers. Whatever order the answers come in, what the shopper did last holds. Where it
 * `checksOnce`, a coupon lasts exactly as long as its lines: it goes when they change, and a refused code leaves it alone.
 */
export function createCouponActions({ checksOnce = false } = {}) {
  const state = holder<CouponState>({ offered: [], applied: null, checking: null, wins: 0 });
  const change = (fields: Partial<CouponState>) => state.set({ ...state.get(), ...fields });

  let selection = couponPayload([]);
  let offersAskedFor = '';
  const askOffers = newestOnly();
  const beginCheck = newestOnly();
  let recheck: ReturnType<typeof setTimeout> | undefined;

  async function calculateCouponOffers() {
    const body = JSON.stringify(selection);
    if (body === offersAskedFor || !selection.numProducts) return;
    offersAskedFor = body;
    const isNewest = askOffers();
    const answer = await dataOf(ProductApi.getCartCoupons(selection)).catch(() => null);
    if (!isNewest()) return;
    if (answer) change({ offered: answer.coupons ?? [] });
    else offersAskedFor = '';
  }

  function resetDiscountState() {
    beginCheck();
    clearTimeout(recheck);
    change({ applied: null, checking: null });
  }

  /** While a check is out nothing is planned: its answer comes back here. */
  function keepInDate() {
    clearTimeout(recheck);
    const { applied, checking } = state.get();
    if (!applied || checking !== null || stillHolds(applied.checked, selection)) return;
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
    change({ applied: applied ?? (checksOnce ? before.applied : null), checking: null, wins: before.wins + (applied && isChosen ? 1 : 0) });
    keepInDate();
  }

  return {
    state,
    apply,
    resetDiscountState,

    /** Told the selected lines whenever they change. */
    follow(payload: DiscountPayload) {
      selection = payload;
      calculateCouponOffers();
      keepInDate();
    },

    /** The cart is out of view. On her return the shopper may be another, so the offers are asked again. */
    rest() {
      offersAskedFor = '';
      clearTimeout(recheck);
    },
  };
}
