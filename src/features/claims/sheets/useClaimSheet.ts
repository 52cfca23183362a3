import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { animateNextLayout } from '@/platform/motion';
import type { OrderDetail, OrderLineItem, OrderMini } from '@/records/orders';
import { showNativeAlert } from '@/utils/toast';
import { refreshOldAddresses } from '../../addresses/refreshAddresses';
import { CANNOT_SEND, FAILED, OPEN_PAYMENT, type Claim, type ClaimLine, type ClaimMode, type Outcome, type Progress } from '../claim';
import { afterClaim, FLOWS, isAbout, newDraft, withOrder, type Draft } from './flows';
import { runClaim, runningClaim, useRunningClaim } from './runningClaims';
import { tellUnseen } from './tellUnseen';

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
  /** Called when the order is no longer as shown: a claim was refused, or filed without the last step of this sheet. The parent loads it anew. */
  onOutdated?: () => void;
};

const NEXT_TRY: Partial<Record<Outcome['status'], string>> = { failed: 'Retry', owed: 'Retry', awaited: 'Check again' };

const statusesOf = (items: OrderLineItem[]) =>
  JSON.stringify(items.map((item) => [item.order_item_id, item.item_status, !!item.blackListed, item.quantity]));

function showError() {
  showNativeAlert(CANNOT_SEND);
  return FAILED;
}

/** The shop has given a reason, so the order may no longer be as shown. */
const isRefused = (outcome: Outcome) => outcome.status === 'refused' || ('refusal' in outcome && !!outcome.refusal);

/** The state of a claim sheet. `firstMode` is its kind of claim until the shopper chooses another. */
export function useClaimSheet(firstMode: ClaimMode, { items, orderMini, orderDetails, onOutdated }: ClaimSheetProps) {
  const [draft, setDraft] = useState(() => newDraft(firstMode, items));
  const running = useRunningClaim(orderMini.id);
  const isOpen = useRef(true);

  // `items` is a new array in each render.
  const statuses = statusesOf(items);
  const [known, setKnown] = useState(statuses);
  if (known !== statuses) {
    setKnown(statuses);
    setDraft(withOrder(draft, items));
  }
  const offered = items.filter(({ blackListed }) => !blackListed);

  const change = (next: (now: Draft) => Draft) => {
    animateNextLayout();
    setDraft(next);
  };

  /** Returns whether this sheet shows the result. */
  const end = (outcome: Outcome, mode: ClaimMode, wanted: ClaimLine[]) => {
    const isShown = isOpen.current && isAbout(outcome, wanted);
    if (isOpen.current) change((now) => afterClaim(now, outcome, mode, wanted));
    if (outcome.status === 'filed' ? !isShown : isRefused(outcome)) onOutdated?.();
    return isShown;
  };

  const open = useEffectEvent(() => {
    refreshOldAddresses();
    return runningClaim(orderMini.id);
  });
  /** The sheet that sent the claim tells her of its end. Here the last step shows only if no piece is left to claim. */
  const endEarlier = useEffectEvent((outcome: Outcome, mode: ClaimMode, lines: ClaimLine[]) => {
    if (outcome.status === 'filed') end({ ...outcome, lines: outcome.lines ?? lines }, mode, offered);
  });
  useEffect(() => {
    isOpen.current = true;
    const earlier = open();
    earlier?.result.then((outcome) => isOpen.current && endEarlier(outcome, earlier.mode, earlier.lines));
    return () => void (isOpen.current = false);
  }, []);

  const ending = draft.ending?.status;
  // The button of a return keeps its title after a failure.
  const nextTry = ending && !(ending === 'failed' && draft.mode === 'Return') ? NEXT_TRY[ending] : undefined;
  const claim: Claim = { lines: draft.lines, pickup: draft.pickup, delivery: draft.delivery, order: orderMini, details: orderDetails };

  return {
    draft,
    change,
    claim,
    /** Like `claim`, for every piece that can be claimed here, chosen or not. */
    wholeClaim: { ...claim, lines: offered },
    isBusy: !!running,
    actionText: running?.title ?? nextTry ?? FLOWS[draft.mode].action,
    /** Explains why the button's title is no longer "Pay". */
    note: ending === 'owed' || ending === 'awaited' ? OPEN_PAYMENT[ending] : undefined,
    /** Runs the task and shows its result. Only one runs at a time for each order. */
    send: (task: (progress: Progress) => Promise<Outcome>) => {
      const { mode, lines } = draft;
      const tell = tellUnseen(mode, lines);
      runClaim(orderMini.id, { mode, lines }, (progress) => task(progress).catch(showError))?.then(
        (outcome) => end(outcome, mode, lines.length ? lines : offered) || tell(outcome),
      );
    },
  };
}

export type ClaimSheetState = ReturnType<typeof useClaimSheet>;
