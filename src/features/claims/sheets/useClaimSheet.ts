import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { sameLogin } from '@/api/identity';
import { animateNextLayout } from '@/platform/motion';
import type { OrderDetail, OrderLineItem, OrderMini } from '@/records/orders';
import { showNativeAlert } from '@/utils/toast';
import { refreshOldAddresses } from '../../addresses/refreshAddresses';
import {
  CANNOT_SEND,
  FAILED,
  OPEN_PAYMENT,
  showLateResult,
  type Claim,
  type ClaimMode,
  type ClaimResult,
  type PaymentOutcome,
  type Progress,
} from '../claim';
import { FLOWS, newDraft, type Draft } from './flows';
import { runClaim, runningClaim, useRunningClaim } from './runningClaims';

/** Render a sheet only while it is open: it then starts at its first step each time. */
export type ClaimSheetProps = {
  visible?: boolean;
  /** The order's lines. Those with `blackListed` can't be chosen. */
  items: OrderLineItem[];
  orderMini: OrderMini;
  orderDetails?: OrderDetail | null;
  onClose: () => void;
  /** Called when the shopper leaves the last step. */
  onFinish: () => void;
  /** Called when the claim was filed after the sheet was closed. The parent then reloads the order. */
  onFiledLate?: () => void;
};

/** The result of a claim, or "paused": nothing was sent, and the shopper can press the button again. */
export type Outcome = ClaimResult | PaymentOutcome | { status: 'paused' };

const NEXT_TRY: Partial<Record<Outcome['status'], string>> = { failed: 'Retry', owed: 'Retry', awaited: 'Check again' };

const statusesOf = (items: OrderLineItem[]) => JSON.stringify(items.map((item) => [item.order_item_id, item.item_status, !!item.blackListed]));

function showError() {
  showNativeAlert(CANNOT_SEND);
  return FAILED;
}

/** The state of a claim sheet. `firstMode` is its kind of claim until the shopper chooses another. */
export function useClaimSheet(firstMode: ClaimMode, { items, orderMini, orderDetails, onFiledLate }: ClaimSheetProps) {
  const [draft, setDraft] = useState(() => newDraft(firstMode, items));
  const [ending, setEnding] = useState<Outcome['status']>();
  const running = useRunningClaim(orderMini.id);
  const isOpen = useRef(true);

  // `items` is a new array in each render. The draft is reset only when the status of a line has changed.
  const statuses = statusesOf(items);
  const [known, setKnown] = useState(statuses);
  if (known !== statuses) {
    setKnown(statuses);
    if (draft.step !== 'done') setDraft(newDraft(draft.mode, items));
  }

  const change = (next: (now: Draft) => Draft) => {
    animateNextLayout();
    setDraft(next);
  };

  const show = (outcome: Outcome, mode: ClaimMode) => {
    setEnding(outcome.status);
    if (outcome.status === 'owed' || outcome.status === 'awaited') change((now) => ({ ...now, step: 'terms' }));
    if (outcome.status === 'filed') change((now) => ({ ...now, mode, step: 'done' }));
    if (outcome.status === 'refused') change((now) => ({ ...now, step: 'done', refusal: outcome.message }));
  };

  const showLate = (outcome: Outcome, mode: ClaimMode) => {
    if (outcome.status === 'filed') {
      const { title, subText } = FLOWS[mode].done;
      showNativeAlert(`${title}. ${subText}`);
      onFiledLate?.();
    } else if (outcome.status !== 'paused') showLateResult(showNativeAlert, outcome);
  };

  const open = useEffectEvent(() => {
    refreshOldAddresses();
    const earlier = runningClaim(orderMini.id);
    earlier?.result.then(({ status }) => status === 'filed' && isOpen.current && show({ status }, earlier.mode));
  });
  useEffect(() => {
    isOpen.current = true;
    open();
    return () => void (isOpen.current = false);
  }, []);

  // The button of a return keeps its title after a failure.
  const nextTry = ending && !(ending === 'failed' && draft.mode === 'Return') ? NEXT_TRY[ending] : undefined;
  const claim: Claim = { lines: draft.lines, pickup: draft.pickup, delivery: draft.delivery, order: orderMini, details: orderDetails };

  return {
    draft,
    change,
    claim,
    isBusy: !!running,
    actionText: running?.title ?? nextTry ?? FLOWS[draft.mode].action,
    /** Explains why the button's title is no longer "Pay". */
    note: ending === 'owed' || ending === 'awaited' ? OPEN_PAYMENT[ending] : undefined,
    /** Runs the task and shows its result. Only one runs at a time for each order. */
    send: (task: (progress: Progress) => Promise<Outcome>) => {
      const isSameLogin = sameLogin();
      runClaim(orderMini.id, draft.mode, (progress) => task(progress).catch(showError))?.then((outcome) => {
        if (isOpen.current) show(outcome, draft.mode);
        else if (isSameLogin()) showLate(outcome, draft.mode);
      });
    },
  };
}

export type ClaimSheetState = ReturnType<typeof useClaimSheet>;
