/*
 * Decides how a line's progress is shown: as the coloured steps of a refund, or as a single word
 * made from the status.
 */
import type { RefundEntry, StatusTimeline } from '@/records/orders';
import { GREEN, LINE } from '@/utils/colors';
import { capitalizeWords } from '@/utils/format';

const REFUND_STEPS = ['Return Initiated', 'Picked', 'Refund Initiated', 'Refund complete'];
/**
 * A refund status that isn't a key here gets no timeline.
 */
const STEPS_REACHED: Record<string, number> = { 'Refund Initiated': 3, 'Refund Completed': 4 };

const painted = (count: number, reached: number) => Array.from({ length: count }, (_, place) => (place < reached ? GREEN : LINE));

/** After a return, the steps of the refund are shown instead of the delivery steps. */
export const followsReturn = (refund: RefundEntry | undefined, status: string): refund is RefundEntry =>
  !!refund && status !== 'cancelled' && refund.type !== 'partial';

export function refundTimeline({ status = '' }: RefundEntry): StatusTimeline | undefined {
  const reached = STEPS_REACHED[status];
  // For 'Refund Initiated', `reached` is 3: 3 of the 4 check boxes and (3 - 1) * 2 = 4 of the 6
  // boxes are green.
  return reached ? { statuses: REFUND_STEPS, boxColors: painted(6, (reached - 1) * 2), checkBoxColors: painted(4, reached) } : undefined;
}

/** Shown when a line has no timeline. */
export function statusWord(status: string): string {
  if (/^(archived|closed)$/i.test(status)) return 'Delivered';
  return status === 'received' ? 'Order Placed' : capitalizeWords(status);
}
