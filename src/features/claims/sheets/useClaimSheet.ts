import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { sameLogin } from '@/api/identity';
import { animateNextLayout } from '@/platform/motion';
import type { OrderDetail, OrderLineItem, OrderMini } from '@/records/orders';
import { showNativeAlert } from '@/utils/toast';
import { refreshOldAddresses } from '../../addresses/refreshAddresses';
import {
  CANNOT_SEND,
  FAILED,
  NOT_PLACED,
  OPEN_PAYMENT,
  showLateResult,
  type Claim,
  type ClaimLine,
  type ClaimMode,
  type Outcome,
  type Progress,
} from '../claim';
import { areClaimed } from '../lineRules';
import { FLOWS, newDraft, withoutClaimed, withOrder, type Draft } from './flows';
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

/** The state of a claim sheet. `firstMode` is its kind of claim until the shopper chooses another. */
export function useClaimSheet(firstMode: ClaimMode, { items, orderMini, orderDetails, onOutdated }: ClaimSheetProps) {
  const [draft, setDraft] = useState(() => newDraft(firstMode, items));
  const [ending, setEnding] = useState<Outcome['status']>();
  const running = useRunningClaim(orderMini.id);
  const isOpen = useRef(true);

  // `items` is a new array in each render.
  const statuses = statusesOf(items);
  const [known, setKnown] = useState(statuses);
  if (known !== statuses) {
    setKnown(statuses);
    const next = draft.step === 'done' ? draft : withOrder(draft, items);
    setDraft(next);
    if (next.step !== draft.step) setEnding(undefined);
  }
  const offered = items.filter(({ blackListed }) => !blackListed);

  const change = (next: (now: Draft) => Draft) => {
    animateNextLayout();
    setDraft(next);
  };

  const show = (outcome: Outcome, mode: ClaimMode) => {
    setEnding(outcome.status);
    // An earlier payment may turn up while she is choosing pieces. Its request is complete, so nothing of hers may be mixed into it.
    if (outcome.status === 'owed' || outcome.status === 'awaited')
      change((now) => (now.step === 'terms' ? now : { ...newDraft(now.mode, now.items), step: 'terms' }));
    if (outcome.status === 'filed') change((now) => ({ ...now, mode, step: 'done' }));
    if (outcome.status === 'refused') change((now) => ({ ...now, step: 'done', refusal: outcome.message }));
  };

  /** Names the pieces, as the shopper may be filling in a claim for others by now. */
  const showLate = (outcome: Outcome, mode: ClaimMode, lines: ClaimLine[]) => {
    const names = lines.flatMap((line) => line.title || []).join(', ');
    const forThem = names && ` for ${names}`;
    if (outcome.status === 'filed') {
      const { title, subText } = FLOWS[mode].done;
      showNativeAlert(`${title}${forThem}. ${subText}`);
      onOutdated?.();
    } else if (outcome.status === 'failed' && outcome.refusal) showNativeAlert(`${NOT_PLACED}${forThem}: ${outcome.refusal}`);
    else if (outcome.status === 'refused') showNativeAlert(`${NOT_PLACED}${forThem}: ${outcome.message}`);
    else if (outcome.status !== 'paused') showLateResult(showNativeAlert, outcome);
  };

  const open = useEffectEvent(() => {
    refreshOldAddresses();
    return runningClaim(orderMini.id);
  });
  /** The sheet that sent the claim tells her of its end. Here the last step shows only if no piece is left to claim. */
  const endEarlier = useEffectEvent((outcome: Outcome, mode: ClaimMode, lines: ClaimLine[]) => {
    if (outcome.status !== 'filed') return;
    const filed = outcome.lines ?? lines;
    if (areClaimed(offered, filed)) return show(outcome, mode);
    // The order may take long to load, and until then the button works again.
    setDraft((now) => withoutClaimed(now, filed));
    onOutdated?.();
  });
  useEffect(() => {
    isOpen.current = true;
    const earlier = open();
    earlier?.result.then((outcome) => isOpen.current && endEarlier(outcome, earlier.mode, earlier.lines));
    return () => void (isOpen.current = false);
  }, []);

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
      const isSameLogin = sameLogin();
      const { mode, lines } = draft;
      runClaim(orderMini.id, { mode, lines }, (progress) => task(progress).catch(showError))?.then((outcome) => {
        const filed = outcome.status === 'filed' ? outcome.lines : undefined;
        const isForOthers = !!filed && !areClaimed(lines.length ? lines : offered, filed);
        if (isOpen.current && !isForOthers) show(outcome, mode);
        else if (isSameLogin()) showLate(outcome, mode, filed ?? lines);
        if (isForOthers) {
          setEnding(undefined);
          setDraft((now) => withoutClaimed(now, filed));
        }
        if (outcome.status === 'refused' || ('refusal' in outcome && outcome.refusal)) onOutdated?.();
      });
    },
  };
}

export type ClaimSheetState = ReturnType<typeof useClaimSheet>;
