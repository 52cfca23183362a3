import type { Id } from '@/records';
import type { OrderMini } from '@/records/orders';

/** `pending`: its payment isn't confirmed yet. `mto`: gold that is being made to order. `placed`: any other, also one fetched by its name. */
export type OrderKind = 'placed' | 'pending' | 'mto';

const PROMO_TAG = 'promo_wallet_used_amount_';

/** The coins that a paid order used. */
export function getPromo({ payment_status, tags }: Pick<OrderMini, 'payment_status' | 'tags'>): number {
  if (payment_status !== 'paid') return 0;
  const parts = String(tags ?? '')
    .replaceAll(' ', '')
    .split(',');
  const tag = parts.find((part) => part.includes(PROMO_TAG)) ?? '';
  return parseInt(tag.replace(PROMO_TAG, ''), 10) || 0;
}

const readTags = (tags: string) => ({
  /** A box that the shopper filled herself, whose lines belong together. */
  isBox: tags.includes('BYOB_Order'),
  /** Allows neither claims nor cancelling. */
  isNonActionable: tags.includes('non_actionable'),
  /** Can be cancelled in its first hour only. */
  isPersonalised: tags.includes('personalised_app_order'),
  hasMembership: tags.includes('Membership_Added'),
  isFromStore: tags.includes('POS'),
  hasInvoice: tags.includes('POS_Order') && !tags.includes('POS App'),
  isGold: tags.includes('Gold_Gold'),
});

export type Order = ReturnType<typeof readTags> & {
  kind: OrderKind;
  id: Id;
  /** With the "#"; empty while the payment is pending. */
  name: string;
  /** The name without the "#", as requests need it. */
  number: string;
  /** Of the whole order. */
  status: string;
  /** Paid online. Any other order counts as cash on delivery. */
  isPaid: boolean;
  /** In epoch milliseconds; 0 when unknown. */
  placedAt: number;
  total: number;
  cashback: number;
  promoCoins: number;
  /** The line that this row shows. An order without lines yet shows the first piece of its payload. */
  line: { id?: Id; productId?: Id; title: string; picture: string; status: string };
  /** The backend's record as it was received. */
  row: OrderMini;
};

function kindOf(row: OrderMini): OrderKind {
  if (row.isPending || row.transaction_type === 'order') return 'pending';
  return row.isMto || row.order_data?.isMtoOrder === true ? 'mto' : 'placed';
}

function lineOf({ item, order_data, first_item_image }: OrderMini, kind: OrderKind): Order['line'] {
  const shown = kind === 'placed' ? { title: item?.title, src: item?.src || first_item_image } : order_data?.line_items?.[0];
  return { id: item?.id, productId: item?.product_id, title: shown?.title ?? '', picture: shown?.src ?? '', status: item?.item_status ?? '' };
}

/** Reads an order from any of the backend's lists and fills in what is missing. */
export function readOrder(row: OrderMini): Order {
  const kind = kindOf(row);
  const name = row.name ?? '';
  return {
    ...readTags(String(row.tags ?? '')),
    kind,
    id: row.id,
    name,
    number: name.replace('#', ''),
    status: row.order_status || 'received',
    isPaid: row.payment_status === 'paid',
    placedAt: Number(row.created_at) || 0,
    total: Number(row.total_amount) || 0,
    cashback: Number(row.cashback_amount) || 0,
    promoCoins: getPromo(row),
    line: lineOf(row, kind),
    row,
  };
}

/** By these the details page knows which kind of order it opens. */
const FLAGS: Record<OrderKind, Pick<OrderMini, 'isPending' | 'isMto'>> = { placed: {}, pending: { isPending: true }, mto: { isMto: true } };

export const orderDetailsParams = ({ kind, row }: Order): OrderMini => ({ ...row, ...FLAGS[kind] });
