import { dataOf } from '@/api/answers';
import { UserApi, type WalletTransaction } from '@/api/user';
import { getReadableDate } from '@/utils/format';

const PAGE_SIZE = 20;
const ORDER_PREFIX = 'ZX';

export async function fetchTransactions({ promoMode }: { promoMode: boolean }, page: number) {
  const rows = await dataOf((promoMode ? UserApi.promoWalletTransactions : UserApi.primaryWalletTransactions)({ page }), []);
  // The list identifies rows by their ids, and would drop one without an id.
  return { items: rows.filter(Boolean).map((row) => ({ ...row, id: `row ${row.id ?? ''}` })), isLast: rows.length < PAGE_SIZE };
}

/** Amounts of less than a rupee aren't listed. */
export const isListed = ({ amount }: WalletTransaction) => !(parseInt(String(amount ?? 0), 10) <= 0);

export const dayOf = (time: WalletTransaction['timestamp']) => (time ? getReadableDate(new Date(Number(time))) : '');

/** The title of a refund is its order's name. */
const isRefund = ({ title }: WalletTransaction) => String(title).startsWith(ORDER_PREFIX);

export const getTitle = (row: WalletTransaction) => (isRefund(row) ? 'Order refund' : (row.title ?? ''));

export function getLeftText(row: WalletTransaction, promoMode: boolean): string {
  if (row.subtitle) return row.subtitle;
  if (promoMode && row.is_expired) return '';
  if (!row.is_credited) return row.order_id ? (promoMode ? `ORDER ID: ${row.order_id}` : `Order ID: ${row.order_id} `) : '';
  if (promoMode) return 'Earned on';
  return isRefund(row) ? `Order ID: ${row.title}` : '';
}

export const getBottomLeftText = (row: WalletTransaction, promoMode: boolean) =>
  promoMode && row.is_credited ? `Valid till ${dayOf(row.expiry_date)} ` : '';
