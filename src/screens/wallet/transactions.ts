import { dataOf } from '@/api/answers';
import { UserApi, type WalletTransaction } from '@/api/user';
import { getReadableDate } from '@/utils/format';

const PAGE_SIZE = 20;
const ORDER_PREFIX = 'ZX';

export async function fetchTransactions({ promoMode }: { promoMode: boolean }, page: number) {
  const rows = await dataOf((promoMode ? UserApi.promoWalletTransactions : UserApi.primaryWalletTransactions)({ page }), []);
  // The list tells rows apart by their ids, and would drop one that has none.
  return { items: rows.filter(Boolean).map((row) => ({ ...row, id: `row ${row.id ?? ''}` })), isLast: rows.length < PAGE_SIZE };
}

/** Less than a rupee isn't worth a row. */
export const isListed = ({ amount }: WalletTransaction) => !(parseInt(String(amount ?? 0), 10) <= 0);

export const dayOf = (time: WalletTransaction['timestamp']) => (time ? getReadableDate(new Date(Number(time))) : '');

/** A refund has its order's name for a title. */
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
