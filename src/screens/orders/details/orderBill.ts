import type { Bill } from '@/features/bill';
import type { Order } from '@/features/orders/order';
import type { ProductMini } from '@/records';
import type { OrderData, OrderLineItem } from '@/records/orders';

const MEMBERSHIP_PRICE = 50;
/** For a product without an MRP, its price times this is used. */
const MRP_FACTOR = 1.7;

const amount = (value: unknown) => Number(value) || 0;
const whole = (value: unknown) => Math.trunc(amount(value));
const piecesOf = (line: OrderLineItem) => amount(line.quantity) || 1;

export function computedTotal(order: Order, lines: OrderLineItem[]): number {
  const goods = lines.reduce((sum, line) => sum + amount(line.price) * piecesOf(line), 0);
  return goods - order.promoCoins + (order.hasMembership ? MEMBERSHIP_PRICE : 0);
}

/** Each line counts once, whatever its quantity. */
export const mrpOf = (products: (ProductMini | null | undefined)[]): number =>
  products.reduce((sum, product) => sum + (whole(product?.compare_at_price) || MRP_FACTOR * whole(product?.price)), 0);

/** The bill that the checkout showed. For a placed order the total comes from the order itself. */
export function handleTempOrderRes(order: Order, data: OrderData | null | undefined): Bill | undefined {
  const values = data?.user_values;
  if (!values) return undefined;
  const total = values.total_amount ?? data.checkoutFinalAmount;
  const ending = {
    shipping: amount(values.shipping),
    giftCardAmount: amount(data.giftCardAmount),
    totalAmount: amount(order.kind === 'placed' ? (order.row.total_amount ?? total) : total),
  };
  const older = values.billData as Bill | undefined;
  if (older && !order.isFromStore) return { ...older, discounts: amount(older.discounts), ...ending };
  return {
    ...(values.bill_data as Bill | undefined),
    items: amount(values.items),
    mrp: amount(values.total_mrp),
    discountMrp: amount(values.discount_on_mrp),
    zennoClubDiscount: amount(values.zenno_club_discount),
    usedPromoBalance: amount(values.used_promo_balance),
    usedWalletAmount: amount(values.used_wallet_amount),
    discounts: amount(values.coupon_discount),
    ...ending,
  };
}

/** The stored bill, or one calculated from the lines. An MRP that is unknown (0) or below the total gives no discount. */
export function billOf(order: Order, lines: OrderLineItem[], stored: Bill | undefined, mrp: number): Bill {
  const items = lines.reduce((sum, line) => sum + piecesOf(line), 0);
  if (stored) return { ...stored, items: stored.items || items };
  const totalAmount = whole(order.kind === 'placed' ? computedTotal(order, lines) : order.row.order_data?.checkoutFinalAmount);
  const shownMrp = Math.max(Math.round(mrp), totalAmount);
  return { items, mrp: shownMrp, discountMrp: shownMrp - totalAmount, shipping: 0, totalAmount };
}

/** What the bill shows as "Discount on MRP". */
export const savingOf = (bill: Bill): number => Math.round(Math.abs(amount(bill.discountMrp)));
