import { useEffect, useState } from 'react';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { useCode } from '@/components/async';
import { useOpenedCode } from '@/components/async/useOpenedCode';
import { whenIdle } from '@/utils/afterPaint';
import { showAlert } from '@/utils/toast';
import { CANCEL, eventOf, getBlockCancellation, type CurrentAction } from './actions';
import { useCancellation } from './cancel/useCancellation';
import { useEstimate } from './gold/useEstimate';
import type { ShownOrder } from './loadOrder';

export type Sheet = 'cancel' | 'return' | 'warranty' | 'replating' | 'repair' | 'estimate';

const SHEETS: Partial<Record<CurrentAction, Sheet>> = {
  'Return Order': 'return',
  'Claim Warranty': 'warranty',
  'Claim Lifetime Replating': 'replating',
};

/** The claim that a sheet is for. After a reload the order may allow another one. */
export const claimOf = (sheet?: Sheet) => (Object.keys(SHEETS) as CurrentAction[]).find((action) => SHEETS[action] === sheet);

const CLAIMS: (Sheet | undefined)[] = [...Object.values(SHEETS), 'repair'];

const loadClaimSheets = () => import('@/features/claims/sheets');

/** The code of the claim sheets is loaded once the order has been rendered, and at the latest when a sheet is opened. */
function useClaimSheets(isLikely: boolean, isOpen: boolean, close: () => void) {
  const [isIdle, setIdle] = useState(false);
  useEffect(() => whenIdle(() => setIdle(true)), []);
  const preloaded = useCode(loadClaimSheets, isLikely && isIdle);
  const opened = useOpenedCode(loadClaimSheets, isOpen && !preloaded, close);
  return preloaded ?? opened;
}

/** The handlers of the action buttons, and which sheet is open. */
export function useOrderActions(shown: ShownOrder, reload: () => void) {
  const { order, action, itemId } = shown;
  const [sheet, open] = useState<Sheet>();
  // A late estimate doesn't replace a sheet that was opened in the meantime.
  const gold = useEstimate(order.id, itemId, () => open((now) => now ?? 'estimate'));
  const cancellation = useCancellation(shown, reload);
  const close = () => open(undefined);
  const isClaiming = CLAIMS.includes(sheet);
  const claimSheets = useClaimSheets(!!SHEETS[action], isClaiming, close);
  // The order was shipped while the shopper was choosing a reason.
  if (sheet === 'cancel' && action !== CANCEL && !cancellation.isDone) open(undefined);

  const handleOption = (isRepair = false, isExchangeOrSell = false) => {
    const values = { order_id: order.id, order_name: order.name, order_status: order.status };
    sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], eventOf(action), values);
    if (isRepair) open('repair');
    else if (isExchangeOrSell) gold.getExchangeAndBuyBackData();
    else open(SHEETS[action]);
  };
  const handleCancel = () => {
    // The time for cancelling can end while the screen is open.
    if (getBlockCancellation(order, Date.now())) showAlert('Sorry, cancellation period for this order has already crossed.');
    else open('cancel');
  };

  return {
    sheet,
    claimSheets,
    /** A claim sheet was opened and its code hasn't arrived yet. */
    isSheetLoading: isClaiming && !claimSheets,
    gold,
    cancellation,
    handleOption,
    handleCancel,
    handleInfo: () => open('estimate'),
    close,
  };
}

export type OrderActions = ReturnType<typeof useOrderActions>;
